using Brenvale.Desktop;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// Presses the buttons that send something to the server once more: first it refuses that, then it can't be reached and the player gives
/// up, and at last its reply is lost and the player tries again. Tells only where that brings something else than a notice on a page that
/// stays as it was, and with the next try what the button usually does.
/// </summary>
internal sealed class FaultWalk(TestGame game, Action<GameState>? open = null) : IDisposable
{
    private const string Usual = "as usual";

    /// <summary>What was paid for arrives a moment later, between other things.</summary>
    private const string LostPurchase = "asks \"#228 #3541 | #43\"";

    /// <summary>What most buttons do, and so is left out.</summary>
    private static readonly Dictionary<LineFault, string[]> rules = new()
    {
        [LineFault.Refusal] = ["asks \"#1479(0) | #43\"", "asks \"#228 | #43\"", "asks \"#323 | #229 | #41\"; as usual"],
        [LineFault.NoServer] = ["asks \"#323 | #229 | #41\"", LostPurchase],
        [LineFault.LostReply] = ["asks \"#323 | #229 | #41\"; as usual"],
    };

    /// <summary>They bring another saved game, with which the next buttons would differ.</summary>
    private static readonly GameState[] ofAccounts = [GameState.TwoDataUpdatePanel, GameState.NetErrorDialog];

    private readonly PageHand hand = new(game, open ?? PreparedPlayers.Open);
    private readonly BadLine line = new(game.App);
    private int week;

    public void Dispose() => line.Dispose();

    public IEnumerable<(GameState Panel, string Name, string Text)> Visit(IEnumerable<Sending> sendings)
    {
        var known = new HashSet<string>();
        foreach (var sending in sendings.Where(sending => !sending.Press.IsRefused && IsNew(sending, known)))
        {
            for (; week < sending.Week; week++) hand.SkipWeek();
            var name = PanelWalk.NameOf(sending.Panel, sending.Way);
            if (TryPress(sending, LineFault.Refusal) is not { } refused) continue;
            if (!IsOrdinary(sending, LineFault.Refusal, refused)) yield return (sending.Panel, $"{name} refused", refused);
            var failed = TryPress(sending, LineFault.NoServer) ?? "is gone";
            if (!IsOrdinary(sending, LineFault.NoServer, failed)) yield return (sending.Panel, $"{name} given up", failed);

            // Where nothing is gained, a lost reply is the same as a refusal after which the player tries again.
            if (!sending.Press.ChangesBelongings && refused.EndsWith(Usual, StringComparison.Ordinal)) continue;
            var lost = TryPress(sending, LineFault.LostReply) ?? "is gone";
            if (!IsOrdinary(sending, LineFault.LostReply, lost)) yield return (sending.Panel, $"{name} unanswered", lost);
        }
    }

    /// <summary>A page may open without an answer, but nothing may be gained or spent.</summary>
    private static bool IsOrdinary(Sending sending, LineFault fault, string text) => rules[fault].Contains(text)
        || (fault == LineFault.LostReply && text.StartsWith(LostPurchase, StringComparison.Ordinal))
        || (text == Usual && (fault == LineFault.LostReply || !sending.Press.ChangesBelongings));

    /// <summary>Other buttons that load the same page would tell the same.</summary>
    private static bool IsNew(Sending sending, HashSet<string> known) => !ofAccounts.Contains(sending.Panel)
        && (known.Add($"{sending.Press.Requests} {sending.Press.Way}") || sending.Press.ChangesBelongings);

    private string? TryPress(Sending sending, LineFault fault)
    {
        if (!hand.TryFollow(sending.Panel, sending.Way[..^1])) return null;
        if (PageView.Of(game, sending.Panel).FindButton(sending.Way[^1]) is not { } button) return null;
        var press = hand.Press(sending.Panel, button, line, fault);

        // Where other rows are in sight than before, another button may have its place.
        if (fault == LineFault.Refusal && !line.HasFailed) return null;
        var text = press.DifferenceTo(sending.Press);
        if (UIManager.Instance.GetCurrentStateWithoutNotices() != sending.Panel) return text;

        hand.ReturnTo(sending.Panel);
        var same = PageView.Of(game, sending.Panel).FindButton(sending.Way[^1]);
        if (fault == LineFault.LostReply) return same is not null && hand.Press(sending.Panel, same) is { IsRefused: true } again
            ? $"{text}; then {again.Deeds}"
            : text;
        return same is not null || text.EndsWith(Usual, StringComparison.Ordinal) ? text : $"{text}; the button is dead";
    }
}
