/*
 * Shows one cell for each entry of Data, which GachaGiftClaim fills when booking a gift yields no
 * prizes, and plays the gift sound.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Lists the goods of a claimed gift.</summary>
public sealed class GachaGiftGotRewardDialogPanel : DrawPanel<List<CommonRewardInfoData>>
{
    public CommonRewardInfoItem Reward = null!;

    protected override void OnStart()
    {
        Reward.ShowCopies(Data, (cell, reward) => cell.Init(reward));
        HomeUi.PlaySound("gift");
    }
}
