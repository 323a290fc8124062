using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>All rewards of the celebration's points.</summary>
public sealed class AnniversaryAllRewardPanel : DataPanelBase
{
    /// <summary>Hidden; every reward is a copy of it.</summary>
    public AnniversaryRewardItem RewardItem = null!;

    /// <param name="data">The marks.</param>
    public override void Init(object? data)
    {
        if (data is List<AnniverTask> marks) RewardItem.ShowCopies(marks, (cell, mark) => cell.Init(AnniverReward.Parse(mark.rewardItem)));
    }

    public override void Reset()
    {
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.AnniversaryAllRewardPanel);
}
