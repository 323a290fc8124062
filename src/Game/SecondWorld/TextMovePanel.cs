using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.SecondWorld;

/// <summary>The word of praise in a level of the second world.</summary>
[Pending("second world")]
public sealed class TextMovePanel : PoolObject
{
    public void SetData(BroadCastCombosData data, BroadCastPanel panel) => panel.FinishBroad();

    public override void Reset()
    {
    }
}
