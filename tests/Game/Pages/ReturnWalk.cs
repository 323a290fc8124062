using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>Comes back to pages and looks for what they had not told until then.</summary>
internal sealed class ReturnWalk(TestGame game, Action<GameState> open)
{
    private const float Answering = 0.8f, Resting = 1, Spinning = 8;
    private const int MostDialogs = 4, MostRows = 20;

    private PageHand hand = new(game, open);

    public List<string> Faults { get; } = [];

    private static UIManager Ui => UIManager.Instance;

    public void SkipWeek() => hand.SkipWeek();

    /// <summary>Presses a button and opens its page anew.</summary>
    /// <param name="name">The name of the page; one panel may hold several.</param>
    /// <param name="panel">The panel.</param>
    /// <param name="way">The steps up to the button.</param>
    /// <param name="offer">A button of the dialog that this opens, to be pressed before the player comes back to the page.</param>
    public void Press(string name, GameState panel, string[] way, RecordedButton? offer = null)
    {
        var outdated = FindOutdated(name, panel, way[..^1], () => offer is null
            ? TryPress(panel, way[^1])
            : hand.TryTake(panel, way[^1]) && TryPressIn(Enum.Parse<GameState>(offer.Page), offer.Way));
        var pressed = string.Join(", ", way.Concat(offer?.Way ?? []));
        Faults.AddRange(outdated.Select(text => $"{name} is outdated after a press of {pressed}: {text.Change}"));
    }

    /// <summary>
    /// Lets something happen on a page and opens that anew. A text was outdated if it stayed as it was, and is another one now.
    /// </summary>
    /// <param name="name">The name of the page; one panel may hold several.</param>
    /// <param name="panel">The panel.</param>
    /// <param name="way">The steps on the panel before it happens.</param>
    /// <param name="happen">False when it can't happen.</param>
    public IEnumerable<(string Name, string Change)> FindOutdated(string name, GameState panel, string[] way, Func<bool> happen)
    {
        if (PageState.IsChanging(name) || Reopen() is not { } before || !happen() || !TryGoBack(panel)) return [];
        var left = PageState.Of(panel);
        if (Reopen() is not { } fresh) return [];
        var outdated = left.ChangesTo(name, fresh).Where(text => left.TextOf(text.Name) == before.TextOf(text.Name)).ToList();
        if (outdated.Count == 0 || Reopen() is not { } again) return [];

        // What differs each time tells of something else.
        return outdated.Where(text => fresh.TextOf(text.Name) == again.TextOf(text.Name));

        PageState? Reopen()
        {
            if (!hand.TryFollow(panel, way)) return null;
            game.App.Frames(MostRows);
            return Ui.IsShown(panel) ? PageState.Of(panel) : null;
        }
    }

    /// <summary>Starts the game again at the same time, and compares the panels with what they showed until then.</summary>
    public void Restart(IEnumerable<GameState> panels)
    {
        // Otherwise the start would pay the levels whose results the test has left.
        LevelCoins.PayAllUnclaimed();
        game.Settle(Answering);
        var steady = panels.Where(panel => !PageState.IsChanging($"{panel}")).ToList();
        var (first, last) = (Read(steady), Read(steady));
        game.Restart(TimeManager.Now - game.App.Clock.Now.DateTime);
        hand = new(game, open);
        foreach (var (panel, now) in Read(steady))
        {
            if (!first.TryGetValue(panel, out var earlier) || !last.TryGetValue(panel, out var before)) continue;
            var changes = before.ChangesTo($"{panel}", now).Where(text => earlier.TextOf(text.Name) == before.TextOf(text.Name));
            Faults.AddRange(changes.Select(text => $"{panel} differs after a restart: {text.Change}"));
        }
    }

    private bool TryPressIn(GameState dialog, string[] way) =>
        way[..^1].All(step => hand.TryTake(dialog, step)) && TryPress(dialog, way[^1]);

    private bool TryPress(GameState panel, string name)
    {
        if (PageView.Of(game, panel).FindButton(name) is not { } button) return false;
        hand.Press(panel, button);
        return true;
    }

    private Dictionary<GameState, PageState> Read(IEnumerable<GameState> panels) =>
        panels.Where(hand.TryOpen).ToDictionary(panel => panel, Read);

    /// <summary>Long pages get one row a frame.</summary>
    private PageState Read(GameState panel)
    {
        game.App.Frames(MostRows);
        return PageState.Of(panel);
    }

    /// <summary>Closes what lies over a panel by the back key; false when that leads elsewhere.</summary>
    private bool TryGoBack(GameState panel)
    {
        // A lucky wheel shows its prize when it has stopped.
        game.Settle(TurnTableManager.Instance.IsRolling ? Spinning : Resting);
        for (var i = 0; i < MostDialogs && !IsInFront(panel) && Ui.IsShown(panel); i++)
        {
            game.Hand.Key(Key.Back);
            game.Settle(Answering);
        }

        return IsInFront(panel);
    }

    /// <summary>The entrances at home belong to my world.</summary>
    private static bool IsInFront(GameState panel) =>
        Ui.GetCurrentStateWithoutNotices() == panel || (panel == GameState.MyWorld && Ui.IsMyWorldOnTop());
}
