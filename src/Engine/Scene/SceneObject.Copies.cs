using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Making copies of live objects and of templates, which are objects that never entered the world.</summary>
public sealed partial class SceneObject
{
    private const string CopySuffix = "(Clone)";

    /// <summary>
    /// Puts a copy below <paramref name="parent"/>, as its last child. Its components are created and enabled when this
    /// returns, and started before their first frame step.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null, bool keepWorldPlacement = false)
    {
        var copy = Copier.Copy(this);
        copy.Name = Name + CopySuffix;
        if (keepWorldPlacement)
        {
            var placement = WorldPlacement.Of(this);
            copy.LinkParent(parent);
            placement.ApplyTo(copy);
        }

        World.Place(copy, parent);
        return copy;
    }

    public SceneObject Copy(Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        var copy = Copier.Copy(this);
        copy.Name = Name + CopySuffix;
        copy.LinkParent(parent);
        copy.Position = position;
        copy.Rotation = rotation;
        World.Place(copy, parent);
        return copy;
    }

    internal void SetDepth(float z)
    {
        localPosition.Z = z;
        MarkMoved();
    }
}
