using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>The word of praise in a combo challenge.</summary>
public sealed class CombosPopTextMovePanel : PoolObject
{
    [Pending("board and idle activities")]
    public void SetData(BroadCastCombosData data, BroadCastPanel panel) => CallLater(panel.FinishBroad, data.DurationTime);

    [Pending("board and idle activities")]
    public override void Reset()
    {
    }
}
