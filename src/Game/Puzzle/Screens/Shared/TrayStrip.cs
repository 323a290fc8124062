using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The pieces of one group, side by side. It does not scroll on a diagonal drag, which picks up a piece instead.</summary>
public sealed class TrayStrip : ScrollView
{
    public override void OnBeginDrag(PointerEvent e)
    {
        if (!PickUpArea.IsPull(e.Position - e.StartPosition)) base.OnBeginDrag(e);
    }
}
