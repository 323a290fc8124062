using System.Numerics;
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Tests.Pages;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// Presses buttons that ask something, and leaves the question by a tap beside it, by the back key, and by its No or cross.
/// Nothing may come of that, and the same question must come again.
/// </summary>
internal sealed partial class DeclineWalk : IDisposable
{
    private const float Answering = 0.8f;

    /// <summary>Long pages get one row a frame.</summary>
    private const int MostRows = 20;
    private const string Yes = "CommonDialog/YesBtnObj", DontPay = "PaymentSheet/CancelBtn", Payment = "payment";

    private readonly TestGame game;
    private readonly PageHand hand;
    private readonly List<string> requests = [];
    private readonly Action<GameState>[] exits;

    /// <param name="game">The game that is played.</param>
    /// <param name="open">Opens a panel.</param>
    public DeclineWalk(TestGame game, Action<GameState> open)
    {
        (this.game, hand) = (game, new(game, open));
        exits = [TapBeside, _ => game.Hand.Key(Key.Back), SayNo];
        NetWorkManager.OnReplied.Add((request, _) =>
        {
            // Without data it can only ask for some.
            if (request is not null) requests.Add($"sends {request.GetType().Name}");
        });
    }

    private static UIManager Ui => UIManager.Instance;

    public void Dispose() => hand.Dispose();

    public void SkipWeek() => hand.SkipWeek();

    /// <summary>What came of leaving the question that a button asks; empty for nothing.</summary>
    /// <param name="name">The name of the page; one panel may hold several.</param>
    /// <param name="panel">The panel.</param>
    /// <param name="way">The steps up to the button.</param>
    /// <param name="isDeal">Whether a yes gains or spends something.</param>
    /// <param name="saysYesFirst">Declines only what follows a yes, such as the offer of money to whoever lacks it.</param>
    public string Decline(string name, GameState panel, string[] way, bool isDeal = false, bool saysYesFirst = false)
    {
        if (!hand.TryFollow(panel, way[..^1])) return "";
        var button = way[^1];
        game.App.Frames(MostRows);
        var (before, page) = (new GameView(game, panel), PageState.Of(panel));
        var question = Ask(panel, button, saysYesFirst);
        if (question == "" || !Ui.IsShown(panel) || new GameView(game, panel).BelongingsSince(before).Any()) return "";

        List<string> deeds = [];
        foreach (var leave in exits)
        {
            if (QuestionOver(panel) == "" && Ask(panel, button, saysYesFirst) is var again && again != question)
                deeds.Add($"then asks \"{again}\"");
            requests.Clear();
            leave(panel);
            game.Settle(Answering);
            if (QuestionOver(panel) == question) continue;

            var after = new GameView(game, panel);
            deeds.AddRange([.. requests, .. after.BelongingsSince(before), .. after.PanelsSince(before, PageView.SubjectOf)]);
            if (!FaultWalk.Restless.Contains(panel)) deeds.AddRange(TextsSince(page, name, panel));
            if (Ui.GetCurrentStateWithoutNotices() != panel) break;
        }

        hand.ReturnTo(panel);
        if (isDeal && IsDialog(question) && !GainsOrSpends(panel, button)) deeds.Add("then a yes does nothing");
        return string.Join("; ", deeds.Distinct());
    }

    /// <summary>Presses a button; the result is what it asks, or empty.</summary>
    private string Ask(GameState panel, string button, bool saysYesFirst)
    {
        if (PageView.Of(game, panel).FindButton(button) is not { } item) return "";
        game.Hand.Click(item);
        game.Settle(Answering);
        if (!saysYesFirst) return QuestionOver(panel);
        if (!game.Hand.Sight.CanTouch(Yes)) return "";
        game.Hand.Click(Yes);
        game.Settle(Answering);
        return QuestionOver(panel);
    }

    /// <summary>Whether the button and a yes do so.</summary>
    private bool GainsOrSpends(GameState panel, string button) =>
        PageView.Of(game, panel).FindButton(button) is { } item && hand.Press(panel, item).ChangesBelongings;

    /// <summary>Other panels have a yes of their own.</summary>
    private static bool IsDialog(string question) =>
        question == Payment || question.StartsWith($"{GameState.CommonDialog}", StringComparison.Ordinal);

    /// <summary>The changed texts. Signs differ, since a look at what opened may clear a dot.</summary>
    private IEnumerable<string> TextsSince(PageState before, string name, GameState panel) =>
        before.ChangesTo(name, PageState.Of(panel)).Where(change => change.Name[0] != '(').Select(change => change.Change);

    /// <summary>What lies over the page and waits for an answer.</summary>
    private string QuestionOver(GameState panel)
    {
        if (game.Hand.Sight.CanTouch(DontPay)) return Payment;
        var front = Ui.GetCurrentStateWithoutNotices();
        return front == panel ? "" : $"{front}: {PageView.SubjectOf(front)}";
    }

    private void TapBeside(GameState panel)
    {
        var point = new Vector2(4, game.App.Screen.Height * 0.5f);
        var front = Ui.GetObjByGameState(Ui.GetCurrentStateWithoutNotices());
        if (front is not null && PointerEvents.Current.FrontHit(point)?.IsBelow(front) == true) game.Hand.Click(point);
    }

    private void SayNo(GameState panel)
    {
        var front = Ui.GetCurrentStateWithoutNotices();
        if (game.Hand.Sight.CanTouch(DontPay)) game.Hand.Click(DontPay);
        else if (front != panel && PageView.Of(game, front).Buttons.Find(button => No().IsMatch(button.Name)) is { } no)
            game.Hand.Click(no);
    }

    [GeneratedRegex("^(Cancel|Close|No|GiveUp|Back)(Btn|Button|Obj)*$", RegexOptions.IgnoreCase)]
    private static partial Regex No();
}
