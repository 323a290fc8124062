/*
 * Writes one card's daily diamonds as a count; FestivalReceivedDiamondPanel makes a copy for each
 * card.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Today's diamonds of one card.</summary>
public sealed class FestivalReceiveDiamondItem : Component
{
    public Text RewardNumText = null!;

    public void Init(int goodsNum) => RewardNumText.Text = Texts.Times(goodsNum);
}
