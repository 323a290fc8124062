/*
 * Gives testers direct ways to the anniversary's panels, to reported arena battles and to the
 * arena track. The panels open through the managers, with the marks taken from the anniversary's
 * current data. The track is no managed panel: ShowParadeTrack copies it from its prefab and must
 * remember the copy to remove it again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Opens the celebration's screens, to which only the arena leads.</summary>
public sealed class AnniversaryDebugOptions : IDebugOptions
{
    private readonly AppLocal<SceneObject?> track = new();

    private static AnniversaryManager Anniversary => AnniversaryManager.Instance;

    public void OpenParade() => Anniversary.ShowAnniversaryUIByType(AnniversaryUIType.Anniversary);

    public void ShowParadePoster() => UIManager.Instance.ShowUI(GameState.AnniversaryPopPanel, UIGroup.SECOND);

    public void ShowParadePrizes() =>
        UIManager.Instance.ShowUIWithInputData(GameState.AnniversaryAllRewardPanel, UIGroup.SECOND, Anniversary.Data.arenaTokenTasks);

    /// <summary>Reports as many lost battles as the first prizes need.</summary>
    public void FightForParade()
    {
        TaskDebugOptions.Report(DailyTaskNewType.JoinAreanTimes, 6);
        // Asked for after the report, so that the new state can include the battles.
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
    }

    /// <summary>Shows the arena's track over everything, and hides it again.</summary>
    public void ShowParadeTrack()
    {
        // The field works as a switch: the first call shows a copy, the second destroys it and
        // clears the field, and the third makes a new one with the points of that moment.
        if (track.Value != null)
        {
            track.Value.Destroy();
            track.Value = null;
            return;
        }

        // The copy goes beside the current state's panel, under the same parent, so a panel must
        // be open when this is called.
        track.Value = Resources.Load<SceneObject>("prefab/UI/Activity/Anniversary/ArenaTrack")!
            .Copy(UIManager.Instance.GetObjByGameState(UIManager.Instance.GetCurrentState())!.Parent);
        track.Value.Get<Anniversary2ArenaTrack>()!.Show(Anniversary.Data.arenaTokenTasks, Anniversary.Data.arenaScoreTotal);
    }
}
