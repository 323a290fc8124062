namespace Brenvale.Engine;

/// <summary>Takes touches in its rectangle and shows nothing.</summary>
public sealed class TouchArea : Graphic
{
    protected override void Build(UiMesh mesh) { }
}
