using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>
/// Leaves the open pages as a player does, who looks at the other tabs, closes what lies over the screen and goes home. What is seen again
/// must show the same when it is opened anew.
/// </summary>
internal sealed class PageLeaving(TestGame game)
{
    private const float Showing = 2;
    private const int MostPages = 8;

    /// <summary>What differs by intention: a page, a part of one ("MyWorld tipText") or of all, also at one moment only.</summary>
    private static readonly ExpectedChanges expected = new("ReopenedPages.txt");

    private static UIManager Ui => UIManager.Instance;

    private static bool IsPageOpen => !PuzzleManager.Instance.IsEnterBattle
        && GameApp.State.CurrentState?.GetName() == (int)StateName.SelectLevelState && Ui.GetObjByGameState(Front) is not null;

    /// <summary>The panel in front; the entrances at home belong to my world.</summary>
    private static GameState Front =>
        Ui.GetCurrentStateWithoutNotices() is not GameState.FunctionEnterPanel and var front ? front : GameState.MyWorld;

    /// <summary>Leaves all pages until the player is at home.</summary>
    public IEnumerable<string> FindFaults()
    {
        game.Settle(Showing);
        if (!IsPageOpen) yield break;
        foreach (var fault in VisitTabs(Front)) yield return fault;
        List<OpenPage> dialogs = [];
        for (var i = 0; i < MostPages && IsPageOpen; i++)
        {
            var page = LookAt(Front);
            if (page.Panel != Ui.CurrentScreen) dialogs.Add(page);
            else foreach (var fault in OpenAnew(page)) yield return fault;
            if (page.Panel == GameState.MyWorld) break;
            game.Hand.Key(Key.Back);
            game.Settle(Showing);
            if (Front == page.Panel) break;
        }

        // The page below a dialog must be seen before that opens again. What was opened with data shows only that.
        if (Front != GameState.MyWorld) yield break;
        foreach (var fault in dialogs.Where(dialog => !dialog.HasData).SelectMany(OpenAnew)) yield return fault;
    }

    /// <summary>Starts the game again at the same time. Home and the events' red dots must be as before.</summary>
    /// <param name="goHome">Closes all but my world.</param>
    public IEnumerable<string> FindFaultsAfterRestart(Action goHome)
    {
        // At a start, days that the story has skipped count as days away, which bring gifts.
        if (TimeManager.Now - new AppOptions().StartTime.DateTime > TimeSpan.FromDays(1)) return [];

        var events = new WorldView();
        var before = ReadHome();
        events.Update();
        game.Restart(TimeManager.Now - game.App.Clock.Now.DateTime);
        var now = ReadHome();
        return Compare("MyWorld", "after a restart", before, now)
            .Concat(events.Update().Where(change => !expected.Contains(change)).Select(change => $"after a restart: {change}"));

        PageState ReadHome()
        {
            goHome();
            game.Settle(Showing);
            return Read(GameState.MyWorld);
        }
    }

    private IEnumerable<string> VisitTabs(GameState panel)
    {
        var before = Read(panel);
        return new PageTabs(game, panel).TryVisit() ? Compare($"{panel}", "after a look at its tabs", before, Read(panel)) : [];
    }

    private OpenPage LookAt(GameState panel)
    {
        var hasData = Ui.GetObjByGameState(panel)?.Get<DataPanelBase>() is not null;
        return new(panel, Read(panel), new PageTabs(game, panel).Chosen, Ui.ReopenerOf(panel), hasData);
    }

    private IEnumerable<string> OpenAnew(OpenPage page)
    {
        var name = $"{page.Panel}";
        if (Reopen() is not { } fresh || !Compare(name, "", page.State, fresh).Any() || Reopen() is not { } again) return [];

        // What differs each time tells of something else.
        return Compare(name, "opened anew", page.State, fresh, again);

        PageState? Reopen()
        {
            Ui.HideUI(page.Panel);
            if (!page.Reopen()) return null;
            game.Settle(Showing);
            if (Front != page.Panel) return null;
            new PageTabs(game, page.Panel).Choose(page.Tabs);
            return Read(page.Panel);
        }
    }

    private static IEnumerable<string> Compare(string page, string moment, PageState before, PageState now, PageState? again = null) =>
        from text in before.ChangesTo(now)
        where !expected.Covers(page, text.Name) && !expected.Contains($"{moment} {text.Name}")
            && (again is null || now.TextOf(text.Name) == again.TextOf(text.Name))
        select $"{page} {moment}: {text.Change}";

    private static PageState Read(GameState panel)
    {
        Dictionary<string, string> texts = [];
        Add(panel, "");
        if (panel == GameState.MyWorld) Add(GameState.FunctionEnterPanel, "entrances ");
        return new(texts);

        // Of signs and red dots, each counts alone.
        void Add(GameState part, string name)
        {
            if (Ui.GetObjByGameState(part) is not { } item) return;
            foreach (var (key, text) in PageView.Read(item))
            {
                if (key is not (SignView.Signs or SignView.Dots)) texts[name + key] = text;
                else foreach (var sign in text.Split(" | ")) texts[$"{name}{key} {sign.Split(' ')[0]}"] = sign;
            }
        }
    }

    /// <param name="Tabs">The places of the chosen ones.</param>
    private sealed record OpenPage(GameState Panel, PageState State, List<int> Tabs, Func<bool> Reopen, bool HasData);
}
