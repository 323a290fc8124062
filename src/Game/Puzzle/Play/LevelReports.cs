/*
 * Sends a level's events through two analytics managers: numbered scenes with an action and
 * seconds to OstrelMgr, gameplay and best-time events to ThinkingMgr. Start sets two clocks, from
 * which the later reports measure. CompleteStage moves only the stage clock on, so Finish and
 * Replay give the time of the whole level and Leave that of the open stage.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>The analytics of a level, from its start to its end.</summary>
internal sealed class LevelReports(PuzzleManager play)
{
    private const int FirstStageScene = 11;
    private const int ReplayScene = 1;
    private const int FinishScene = 2;

    // Whole seconds since the game started.
    private int levelStart;
    private int stageStart;

    /// <summary>
    /// The numbers go out as they stand, so changing one changes what the reported data says.
    /// </summary>
    private enum LevelAction
    {
        Prompt = 0,
        Start = 1,
        ReplayFinished = 2,
        Complete = 3,
        Leave = 4,
        ReplayUnfinished = 5,
    }

    private enum Gameplay
    {
        Start = 1,
        Replay = 2,
        Finish = 3,
        Tip = 4,
    }

    /// <summary>
    /// The cast drops the fraction, so a duration can be off by almost a second: from 10.9 to 12.1
    /// counts as 2.
    /// </summary>
    private static int Now => (int)App.Current.Clock.RealTime;

    /// <summary>
    /// Stage 0 is reported as scene 11, stage 2 as scene 13.
    /// </summary>
    private int StageScene => FirstStageScene + play.Stage;

    /// <summary>The level screen has opened on the current stage.</summary>
    public void Start()
    {
        levelStart = stageStart = Now;
        if (!play.IsKitPuzzle) Send(Gameplay.Start, 0);
        if (!play.ShowsFinish() && !play.IsReplay) Send(StageScene, LevelAction.Start, 0);
    }

    /// <summary>Adds 100 to the code of a time that was not made in one go.</summary>
    public void BestTime(float before, float time, bool hasAddedTime)
    {
        // Where the kind resumes after a video, only added time counts as help; elsewhere a stored
        // record with pieces does, so this has to run before that record is cleared.
        var isHelped = play.Kind.ResumesAfterVideo ? hasAddedTime : play.Progress.Exists;
        var code = play.Kind.ReportCode;
        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.level_besttime, type: play.UsedTips, state: isHelped ? code + 100 : code, mode: (int)play.CurrentLevel,
            number: (int)before, f_number: time);
    }

    public void Prompt() => Send(StageScene, LevelAction.Prompt, 0);

    public void Tip(float leftTime)
    {
        Prompt();
        // Rounded up, so 12.2 seconds left are sent as 13.
        Send(Gameplay.Tip, (int)MathF.Ceiling(leftTime));
    }

    /// <param name="isRestored">It was complete before: only the time of the next one begins.</param>
    public void CompleteStage(bool isRestored)
    {
        // The scene comes from play.Stage, so the call has to come before the stage moves on.
        if (!isRestored) Send(StageScene, LevelAction.Complete, Now - stageStart);
        stageStart = Now;
    }

    public void Finish()
    {
        Send(FinishScene, LevelAction.Complete, Now - levelStart);
        Send(Gameplay.Finish, Now - levelStart, UserDataManager.Instance.GetFloat(play.CurrentLevelTimeKey));
        OstrelMgr.Instance.SendAfData("af_game_playing", "1");
    }

    public void Replay()
    {
        Send(Gameplay.Replay, Now - levelStart);
        Send(ReplayScene, play.IsFinished ? LevelAction.ReplayFinished : LevelAction.ReplayUnfinished, 0);
    }

    public void Leave() => Send(StageScene, LevelAction.Leave, Now - stageStart);

    public void Reset() => levelStart = stageStart = 0;

    private static void Send(int scene, LevelAction action, int seconds) =>
        OstrelMgr.Instance.SendGamesLevelReport(scene, (int)action, seconds, action == LevelAction.Prompt ? 1 : 0);

    private void Send(Gameplay type, int number, float bestTime = 0)
    {
        // Without level data nothing is sent. The name is the English one, or the simplified
        // Chinese one where that is empty.
        if (play.Data is not { } level) return;
        var name = LanguageManager.Instance.GetInfoByLevelNameID((int)LanguageType.English, level.NameID);
        var code = play.Kind.ReportCode;
        if (name == "") name = LanguageManager.Instance.GetInfoByLevelNameID((int)LanguageType.ChineseSimplified, level.NameID);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.level_gameplay, name, (int)type, number, code, (int)play.CurrentLevel, bestTime);
    }
}
