using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Makes an object a little smaller while it is pressed. Others may scale the object meanwhile: what they set is kept, and it
/// ends exactly as it would have been.
/// </summary>
internal sealed class PressScale
{
    private float aim = 1;
    private float from = 1;
    private float part = 1;
    private Vector3 rest;
    private Vector3 shown;

    // A quick tap is still seen: the way back waits until the object was squeezed all the way.
    private float next = 1;

    public float Scale { get; private set; } = 1;

    public bool IsAtRest => Scale == 1 && next == 1 && part >= 1;

    public void Aim(float scale) => next = scale;

    /// <summary>Moves on by a part of the whole way.</summary>
    public void Step(SceneObject item, float way)
    {
        if (part >= 1 && next != aim) (from, aim, part) = (Scale, next, 0);
        part = MathF.Min(part + way, 1);
        Show(item, from + (aim - from) * part * (2 - part));
    }

    public void End(SceneObject item)
    {
        if (Scale != 1) Show(item, 1);
        next = 1;
        aim = 1;
        from = 1;
        part = 1;
    }

    private void Show(SceneObject item, float scale)
    {
        if (Scale == 1 || item.LocalScale != shown) rest = item.LocalScale;
        Scale = scale;
        shown = scale == 1 ? rest : rest * scale;
        item.LocalScale = shown;
    }
}
