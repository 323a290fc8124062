/*
 * Gives testers direct ways to the celebration's screens and to its arena points. The screens are
 * opened with the data that AnniversaryManager holds at that moment. FightForParade plays battles
 * by sending the arena's messages without showing a fight, and ShowParadeTrack switches a track on
 * and off.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>Opens the celebration's screens, to which only the arena leads.</summary>
public sealed class AnniversaryDebugOptions : IDebugOptions
{
    /// <summary>
    /// The track now on screen, or null while none is shown; ShowParadeTrack decides by it.
    /// </summary>
    private readonly AppLocal<SceneObject?> track = new();

    private static AnniversaryManager Anniversary => AnniversaryManager.Instance;

    public void OpenParade() => Anniversary.ShowAnniversaryUIByType(AnniversaryUIType.Anniversary);

    public void ShowParadePoster() => UIManager.Instance.ShowUI(GameState.AnniversaryPopPanel, UIGroup.SECOND);

    public void ShowParadePrizes() =>
        UIManager.Instance.ShowUIWithInputData(GameState.AnniversaryAllRewardPanel, UIGroup.SECOND, Anniversary.Data.arenaTokenTasks);

    /// <summary>Fights some of the day's battles, whatever their results.</summary>
    public void FightForParade() => Fight(battles: 12);

    /// <summary>Shows the arena's track over everything, and hides it again.</summary>
    public void ShowParadeTrack()
    {
        if (track.Value != null)
        {
            // The reference is cleared after destroying, so that the next call builds a new track.
            track.Value.Destroy();
            track.Value = null;
            return;
        }

        // The copy hangs beside the current screen, under the same parent. The prefab and the
        // current screen's object must both exist.
        track.Value = Resources.Load<SceneObject>("prefab/UI/Activity/Anniversary/ArenaTrack")!
            .Copy(UIManager.Instance.GetObjByGameState(UIManager.Instance.GetCurrentState())!.Parent);
        track.Value.Get<Anniversary2ArenaTrack>()!.Show(Anniversary.Data.arenaTokenTasks, Anniversary.Data.arenaScoreTotal);
    }

    /// <summary>
    /// Each battle starts in the callback of the one before, so they run strictly in turn. Fight(2)
    /// sends match, result, match, result, and then reaches 0, where the activities' state is
    /// requested once to bring in the new points.
    /// </summary>
    private static void Fight(int battles)
    {
        if (battles == 0)
        {
            OverallActivityManager.Instance.RequestActivityOpenStateData(false);
            return;
        }

        var net = NetWorkManager.Instance;
        net.Send<ArenaMatchData>(
            NetMessageId.ARENA_MATCH_OPPONENT_MESSAGE, new ArenaMatchRequest(guide: false, vip: false),
            _ => net.Send<ArenaMatchResultData>(
                NetMessageId.ARENA_BATTLE_RESULT_MESSAGE, false, _ => Fight(battles - 1), SendOptions.Silent),
            SendOptions.Silent);
    }
}
