/*
 * Compares each calendar event's phase with the one remembered from the last call and visits those
 * whose phase is new. A visit opens the event's page by one of several routes, reads its pages and
 * kit, lets the greetings run, and stores the results in visits under the event's name and phase.
 * The events list is shared with the rest of the story, so it is cleared before each visit and
 * after the last. ClickModelOf stands apart and plays a click on a model in an event's kit.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Records;

/// <summary>Visits every event that has begun, ends today or is over since the last time.</summary>
internal sealed partial class Story
{
    /// <summary>The ways to those that have no tab among the events.</summary>
    private static readonly Dictionary<ActivityOpenStateType, string> ways = new()
    {
        [ActivityOpenStateType.Anniversary] = "open ArenaPanel",
        [ActivityOpenStateType.AnniversarySign] = "click AnniversarySignEnter",
        [ActivityOpenStateType.ChangAn] = "open FlourishChangAnChallengePanel",
        [ActivityOpenStateType.DailyGacha] = "click dailyGachaBtnObj",
        [ActivityOpenStateType.Festival] = "click FestivalEnter",
        [ActivityOpenStateType.Gacha] = "click GachaEnter",
        [ActivityOpenStateType.Invite] = "click InviteEnter",
        [ActivityOpenStateType.Tower] = "open TowerSelectPanel",
        [ActivityOpenStateType.WishTree] = "click WishTreeEnter",
    };

    /// <summary>Stands in the log between a step and one of its visits.</summary>
    private const string VisitMark = " / ";

    /// <summary>
    /// Keeps the last seen phase of each event for the life of the story, also for events that were
    /// not visited.
    /// </summary>
    private readonly Dictionary<ActivityOpenStateType, (string Name, int Round)> phases = [];
    private readonly List<(string Name, string Text)> visits = [];

    /// <summary>
    /// The round is part of the phase, so a new round counts as a change even under the same name.
    /// Exactly one day left is still "runs"; an event that is over has round 0.
    /// </summary>
    private static (string Name, int Round) PhaseOf(CalendarActivity activity) =>
        !activity.IsActivated() ? ("is over", 0)
        : activity.LeftTime() < TimeSpan.FromDays(1) ? ("ends today", activity.Round)
        : ("runs", activity.Round);

    /// <param name="only">Their names; all when it is empty.</param>
    private void VisitEvents(string[] only)
    {
        var comings = PlayerKeys.MyWorldVisits.Value;
        var activities = ActivityManagers.All<CalendarActivity>().OrderBy(activity => $"{activity.OpenStateType}");
        foreach (var activity in activities.Where(activity => only is [] || only.Contains($"{activity.OpenStateType}")))
        {
            var (type, phase) = (activity.OpenStateType, PhaseOf(activity));
            var isKnown = phases.TryGetValue(type, out var last);
            phases[type] = phase;
            // An event seen for the first time is visited only if its round is above 0, so one
            // already over is just remembered. From there, "runs" in round 3, then "ends today" in
            // round 3, then "is over" each bring one visit; an unchanged phase brings none.
            if (isKnown ? phase != last : phase.Round > 0) Visit(activity, $"{type} {phase.Name}");
        }

        // Drops what the visits left behind, so that it is not counted to the step that goes on
        // afterwards.
        GoHome();
        events.Clear();
        ReadMoments();

        // The number of events must not decide what the player meets at home later.
        PlayerKeys.MyWorldVisits.Value = comings;
    }

    private void Visit(CalendarActivity activity, string visit)
    {
        // Most pages have this music, which then goes on at home.
        GameManager.Instance!.SoundManager!.PlaySoundBg("overallactivity_track");
        GoHome();
        // What the event log receives from here on belongs to this visit, until the next Begin.
        StepLog.Begin(Game.App, logged + VisitMark + visit);
        events.Clear();
        ReadMoments();
        // Taken before the page opens, so that the comparison below finds what the visit gave or
        // took.
        var before = new GameView(Game, GameState.NONE);
        try
        {
            // An event that is over can show only its kit. Otherwise its kind decides, and the
            // table of ways serves those without one; an event with neither opens nothing, but is
            // still read and noted.
            if (!activity.IsActivated()) ShowKitOf(activity);
            else if (activity.Kind != OverallActivityType.None) OverallActivityManager.Instance.OpenOverallActivityUI(activity.Kind);
            else if (ways.TryGetValue(activity.OpenStateType, out var way)) Play(way);
        }
        catch (Exception problem) when (problem is InvalidOperationException or TimeoutException)
        {
            // A page that cannot be reached is noted and the visit goes on; other exceptions end
            // the story's step.
            NoteFailure(problem);
        }

        Game.Settle(1);
        // Pages and kit are read before Greet can change what is open.
        List<(string Page, string Text)> read = [.. ReadPages(PagesOfEvent(), $"{activity.OpenStateType} "), .. ReadBoxOf(activity)];
        Greet();
        // Gains and losses go in front of what the visit has noted so far.
        events.InsertRange(0, WithoutPieces(new GameView(Game, GameState.NONE).BelongingsSince(before)));
        visits.Add((visit, string.Join(Separator, events.DefaultIfEmpty("nothing"))));
        foreach (var (part, text) in read.Concat(ReadMoments())) visits.Add((visit + Comma + part, text));
    }

    /// <summary>Without the strip of tabs, which changes with other events.</summary>
    private static Dictionary<string, SceneObject?> PagesOfEvent()
    {
        // Home screens are taken out, and the bar is replaced by three of its parts under names of
        // their own. Without an open bar, the remaining pages are returned as they are.
        var pages = OpenPages();
        foreach (var screen in homeScreens) pages.Remove($"{screen}");
        if (!pages.Remove($"{GameState.OverallActivtyBar}", out var panel) || panel?.Get<OverallActivityBar>() is not { } bar) return pages;

        pages["page"] = bar.TabPanelRoot;
        pages["top"] = bar.TopInfoRoot;
        pages["finished"] = bar.CompleteMask.Owner;
        return pages;
    }

    /// <summary>What the kit catalogue says of the event's kit.</summary>
    private List<(string Page, string Text)> ReadBoxOf(CalendarActivity activity)
    {
        // An id of 0 or less means that the event has no kit. The entry is filled in on a
        // temporary copy below the current screen, which is destroyed once it has been read.
        if (activity.GetLevelKitId() <= 0) return [];
        var box = KitItem.TemplateOf(isActivity: true).Copy(Ui.GetObjByGameState(Ui.CurrentScreen)!);
        box.Get<KitItem>()!.SetKitName((Kit)activity.GetLevelKitId());
        var read = ReadPages(new() { ["kit"] = box }, $"{activity.OpenStateType} ");
        box.Destroy();
        return read;
    }

    /// <summary>Clicks the first locked model in an event's kit.</summary>
    private void ClickModelOf(string name)
    {
        // First throws InvalidOperationException if no event has this name, and so does the search
        // below if every model is unlocked.
        var activity = ActivityManagers.All<CalendarActivity>().First(activity => $"{activity.OpenStateType}" == name);
        ShowKitOf(activity);
        var levels = PlayerDataManager.Instance.LevelsOf((Kit)activity.GetLevelKitId());
        var locked = levels.First(level => !PlayerDataManager.Instance.GetIsUnlocked(level));
        Play($"wait 1; drag 270,800 270,400; click {locked}; wait 2");
    }

    /// <summary>
    /// Does nothing for an event without a kit; otherwise the current kit is set before the panel
    /// is shown.
    /// </summary>
    private static void ShowKitOf(CalendarActivity activity)
    {
        if (activity.GetLevelKitId() <= 0) return;
        PlayerDataManager.Instance.CurrentKit = (Kit)activity.GetLevelKitId();
        UIManager.Instance.ShowUI(GameState.KitInfoPanel);
    }
}
