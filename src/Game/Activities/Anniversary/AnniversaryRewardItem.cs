/*
 * Fills one reward's picture and name from the data given to Init, which can be called again to
 * show another reward.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>One reward with its name.</summary>
public sealed class AnniversaryRewardItem : Component
{
    public RewardPicture IconImage = null!;
    public Text NameText = null!;

    public void Init(AnniverReward reward)
    {
        IconImage.ShowReward(reward.Type, reward.Item);
        NameText.Text = reward.Name;
    }
}
