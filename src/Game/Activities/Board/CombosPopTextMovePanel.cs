using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>The word of praise in a combo challenge.</summary>
[Pending("board and idle activities")]
public sealed class CombosPopTextMovePanel : PoolObject
{
    public void SetData(BroadCastCombosData data, BroadCastPanel panel) => panel.FinishBroad();

    public override void Reset()
    {
    }
}
