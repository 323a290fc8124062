/*
 * Brings a prepared player's star challenge into the state that a stage calls for, and opens two
 * of its dialogs on request. Advance silences the pop-ups and may finish the guide or win stars;
 * TryOpen returns false for a state that it does not handle.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>Spares prepared players the star challenge's announcement and guide, and opens its dialogs with something to show.</summary>
public sealed class StarPlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        var endReminder = OverallActivityManager.Instance.GetActPopCountdownTimeKey(OverallActivityType.ChallengeStar);
        // A flag set for a century counts as already shown, for the announcement and the end
        // reminder alike.
        foreach (var key in new[] { StarKeys.Announced, endReminder }) new DailyFlag(key).SetUntil(TimeManager.Now.AddYears(100));
        if (stage == PlayerStage.Rich) GuideHelper.Instance.ForceFinishModule(GuideIdType.ChallengeStar, true);
        if (stage == PlayerStage.Veteran && ChallengeStarManager.Instance.IsActivated()) WinStars(3);
    }

    private static void WinStars(int count)
    {
        // The manager is queried first, and the wait ends with its reply, so the wins start from
        // loaded data.
        IPlayerSetup.Wait(done => ChallengeStarManager.Instance.Query(_ => done()));
        for (; count > 0; count--)
        {
            new StarDebugOptions().WinStar();
            // Lets the work of one win run out before the next one begins.
            App.Current.RunUntilIdle();
        }
    }

    public bool TryOpen(GameState state)
    {
        if (state == GameState.ChallengeStarGiveUpPanel)
        {
            UIManager.Instance.ShowUIWithInputData(state, UIGroup.FIRST, ChallengeStarGiveUpPanel.OwnChoice);
            return true;
        }

        if (state != GameState.ChallengeStarTaskPanel) return false;

        ChallengeStarManager.Instance.RequestTaskList(reply => UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, reply.Data));
        // The panel opens only in the reply to the request, so the app has to run until it is
        // there.
        App.Current.RunUntil(() => UIManager.Instance.IsOpenPanel(state));
        return true;
    }
}
