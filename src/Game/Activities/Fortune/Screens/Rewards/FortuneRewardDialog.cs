using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Shows what a ride has brought. The player has it already.</summary>
public sealed class FortuneRewardDialog : Component
{
    public FortuneItemView Reward = null!;

    /// <param name="rewards">Fragment ids with their counts.</param>
    public void Show(IEnumerable<KeyValuePair<int, int>> rewards)
    {
        Reward.ShowAll(rewards.OrderByDescending(reward => reward.Key));
        HomeUi.PlaySound("reward");
    }

    private void OnRewardClick() => FortuneLotteryDrawPanel.Leave();
}
