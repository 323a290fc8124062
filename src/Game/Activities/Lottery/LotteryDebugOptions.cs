using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The debug tab of the character lottery.</summary>
public sealed class LotteryDebugOptions : IDebugOptions
{
    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenLottery()
    {
        if (!CharacterLotteryManager.Instance.IsActivated()) new ActivityDebugOptions().UnlockCollection();
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.CharacterLottery);
    }

    /// <summary>Brings back the announcement, the guide and the questions before paying.</summary>
    public void ResetLotteryHints()
    {
        new DailyFlag(LotteryKeys.Announced).SetUntil(TimeManager.Now.AddDays(-1));
        GuideHelper.Instance.ForceFinishModule(GuideIdType.CharacterLottery, false);
        LotteryKeys.SingleNoMoreTip.Value = LotteryKeys.AllOpenNoMoreTip.Value = false;
    }
}
