using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.SecondWorld;

/// <summary>The praise text in a level of the second world.</summary>
public sealed class TextMovePanel : PoolObject
{
    [Pending("second world")]
    public void SetData(BroadCastCombosData data, BroadCastPanel panel) => CallLater(panel.FinishBroad, data.DurationTime);

    [Pending("second world")]
    public override void Reset()
    {
    }
}
