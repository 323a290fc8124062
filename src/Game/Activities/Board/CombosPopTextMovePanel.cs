/*
 * Passes the panel's FinishBroad to CallLater with the combo data's DurationTime, so that delay
 * decides when the broadcast is finished.
 */
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>The praise text of a combo challenge.</summary>
public sealed class CombosPopTextMovePanel : PoolObject
{
    [Pending("combo challenge")]
    public void SetData(BroadCastCombosData data, BroadCastPanel panel) => CallLater(panel.FinishBroad, data.DurationTime);

    [Pending("combo challenge")]
    public override void Reset()
    {
    }
}
