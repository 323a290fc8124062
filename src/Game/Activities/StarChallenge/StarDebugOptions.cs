using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The debug tab of the star challenge.</summary>
public sealed class StarDebugOptions : IDebugOptions
{
    private static ChallengeStarManager Manager => ChallengeStarManager.Instance;

    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenStarChallenge()
    {
        ActivityDebugOptions.Unlock(FunctionIdType.ChallengeStar);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.ChallengeStar);
    }

    /// <summary>Lights the open star as if its level was won; the tab shows it when it is opened next.</summary>
    public void WinStar()
    {
        Manager.OnLevelStarted();
        Manager.UpdateChallengeLevelRequest(ChallengeStarCloseType.Won, _ => { });
    }

    /// <summary>The running level has two seconds left.</summary>
    public void EndStarTime() => BattlePanel.Current.OrNone()?.Clock.CurrentTime = 2;

    public void ResetStarGuide() => GuideHelper.Instance.ForceFinishModule(GuideIdType.ChallengeStar, false);
}
