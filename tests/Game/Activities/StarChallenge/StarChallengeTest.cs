using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>A player in the first hour of a round of the star challenge.</summary>
public abstract class StarChallengeTest : ActivityTest
{
    /// <summary>The seconds that a player may build a day.</summary>
    protected const int DayTime = 240;

    protected StarChallengeTest()
    {
        Unlock();
        StartRound(ActivityOpenStateType.ChallengeStar);
    }

    protected static ChallengeStarManager Challenge => ChallengeStarManager.Instance;

    protected void Open()
    {
        Unlock();
        Settle();
        Hub.OpenOverallActivityUI(OverallActivityType.ChallengeStar);
        Settle(1.5f);
    }

    protected void StartLevel()
    {
        Click("StartBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        Settle(4);
    }

    /// <summary>Lets the last seconds of a level pass.</summary>
    protected void RunOutOfTime()
    {
        BattlePanel.Current!.Clock.CurrentTime = 2;
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.ChallengeStarResultFailurePanel));
        Settle();
    }

    private static void Unlock() =>
        Player.FirstWorldLevelCompleteCount = GuideHelper.Instance.GetUnlockNeedNum(FunctionIdType.ChallengeStar);
}
