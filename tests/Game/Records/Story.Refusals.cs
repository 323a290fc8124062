/*
 * Plays a scene up to its last click, puts a fault on the line for that click, and adds to events
 * what changed for the player. One method tries a list of refusal codes, replaying the scene's
 * start for each; the other meets a single fault and then clicks again without it. Both call
 * Prepare first, which empties events, and compare a GameView from before the click with one from
 * after it. Another method changes the account within the running story.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Tests.KillPlay;

namespace Brenvale.Game.Tests.Records;

/// <summary>Gains and spends while something goes wrong at the server, and logs in another player.</summary>
internal sealed partial class Story
{
    private const string Dismiss = "try CommonDialog/CancelBtnObj; try CommonDialog/YesBtnObj; wait 1";

    /// <summary>The last thing that the scene clicks is refused with each of the <see cref="KnownRefusals"/>.</summary>
    private void RefuseWithReasons(string[] name)
    {
        var scene = KillScenes.Named(string.Join(' ', name));
        var steps = $"{scene.Page}; {scene.Script}".Split("; ");
        var last = LastClick(steps);
        // Cuts before the last click, so that waits after it stay with it: "click A; click B; wait
        // 1" ends with "click B; wait 1". A scene needs at least one click, as -1 cannot cut the
        // array.
        var (start, end) = (string.Join("; ", steps[..last]), string.Join("; ", steps[last..]));
        using var line = new BadLine(Game.App);
        Prepare(scene);
        Play(start);
        line.Fault = LineFault.NoServer;
        Play(end);
        var message = line.TakeMessages().Select(message => message.Path).FirstOrDefault("");
        foreach (var code in KnownRefusals.Of(message))
        {
            // The fault must be gone before the start is replayed, or its clicks would meet it
            // too.
            line.Fault = LineFault.None;
            Play(Dismiss);
            GoHome();
            Play(start);
            var (before, question) = (new GameView(Game, GameState.NONE), PageView.SubjectOf(GameState.CommonDialog));
            (line.Code, line.Fault) = (code, LineFault.Refusal);
            Play(end);
            var (after, answer) = (new GameView(Game, GameState.NONE), PageView.SubjectOf(GameState.CommonDialog));
            List<string> changes = [.. after.BelongingsSince(before), .. after.PanelsSince(before, PageView.SubjectOf)];
            if (question != "" && answer != "" && answer != question) changes.Add($"CommonDialog now says {answer}");
            events.Add($"{code}: {string.Join(", ", changes.DefaultIfEmpty("nothing"))}");
        }

        line.Fault = LineFault.None;
        Play(Dismiss);
        GoHome();
    }

    /// <summary>The last thing that the scene clicks meets a fault, the player gives up, and then clicks it again.</summary>
    private void RefuseScene(string[] name)
    {
        // "NoServer X" meets that fault in scene X; a first word that is no fault stays in the
        // scene's name, and the fault is Refusal.
        if (Enum.TryParse<LineFault>(name[0], out var fault)) name = name[1..];
        else fault = LineFault.Refusal;
        var scene = KillScenes.Named(string.Join(' ', name));
        Prepare(scene);
        var steps = scene.Script.Split("; ");
        var (last, first) = (LastClick(steps), LastClick(steps[..LastClick(steps)]));
        Play($"{scene.Page}; {string.Join("; ", steps[..last])}");
        var end = string.Join("; ", steps[last..]);
        var (before, question) = (new GameView(Game, GameState.NONE), PageView.SubjectOf(GameState.CommonDialog));
        // The line is disposed here, so the second try below does not meet the fault.
        using (var line = new BadLine(Game.App) { Fault = fault }) Play(end);
        var (refused, answer) = (new GameView(Game, GameState.NONE), PageView.SubjectOf(GameState.CommonDialog));
        events.AddRange([.. refused.BelongingsSince(before), .. refused.PanelsSince(before, PageView.SubjectOf)]);
        if (question != "" && answer != "" && answer != question) events.Add($"CommonDialog now says {answer}");
        events.Add("then");
        Play(Dismiss);

        // The question before it may have closed.
        var isOpen = Game.Hand.Sight.CanTouch(steps[last]["click ".Length..]);
        try
        {
            // If the last target is out of reach, playing resumes from the click before it, which
            // may open it again. With a single click, first is -1 and only the end is played.
            Play(isOpen || first < 0 ? end : string.Join("; ", steps[first..]));
        }
        catch (InvalidOperationException) when (fault == LineFault.DoneBefore)
        {
            // After another fault the exception goes on to Step, which notes it as a failure.
            events.Add("it is no longer offered");
        }
    }

    private static int LastClick(string[] steps) => Array.FindLastIndex(steps, step => step.StartsWith("click ", StringComparison.Ordinal));

    /// <summary>Goes on as another player, whose pages are read as if none had been seen before.</summary>
    private void LogInAnew(PlayerStage stage)
    {
        var accounts = KeepAccountSDKDataManagerNew.Instance!;
        (accounts.LoginKeepAccountType, accounts.GameCenterIdTK) = (LoginKeepAccountType.device, U2Utils.GetGuid());
        accounts.KeepAccountInit();
        Game.App.RunUntil(() => UserDataManager.Instance.FirstUpdate);
        PreparedPlayers.Advance(Game.App, stage);
        pages.Clear();
    }
}
