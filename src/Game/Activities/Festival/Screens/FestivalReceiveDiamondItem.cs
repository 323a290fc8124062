using Brenvale.Engine;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Today's diamonds of one card.</summary>
public sealed class FestivalReceiveDiamondItem : Component
{
    public Text rewardNumText = null!;

    public void Init(int goodsNum) => rewardNumText.Text = Texts.Times(goodsNum);
}
