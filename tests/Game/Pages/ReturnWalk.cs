using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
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
    public void Press(string name, GameState panel, string[] way)
    {
        var outdated = FindOutdated(name, panel, way[..^1], () =>
        {
            if (PageView.Of(game, panel).FindButton(way[^1]) is not { } button) return false;
            hand.Press(panel, button);
            return true;
        });
        Faults.AddRange(outdated.Select(text => $"{name} is outdated after a press of {string.Join(", ", way)}: {text.Change}"));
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

        PageState? Reopen() => hand.TryFollow(panel, way) ? Read(panel) : null;
    }

    /// <summary>Starts the game again at the same time, and compares the panels with what they showed until then.</summary>
    public void Restart(IEnumerable<GameState> panels)
    {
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
        for (var i = 0; i < MostDialogs && Ui.GetCurrentStateWithoutNotices() != panel && Ui.IsShown(panel); i++)
        {
            game.Hand.Key(Key.Back);
            game.Settle(Answering);
        }

        return Ui.GetCurrentStateWithoutNotices() == panel;
    }
}
