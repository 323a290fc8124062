using System.Text.RegularExpressions;
using Brenvale.Desktop;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// Presses the buttons that send something to the server once more, each time with another <see cref="LineFault"/>. Tells only where that
/// brings something else than a notice on a page that stays as it was, and with the next try what the button usually does.
/// </summary>
internal sealed partial class FaultWalk(TestGame game, Action<GameState>? open = null) : IDisposable
{
    private const string Usual = "as usual";

    /// <summary>What was paid for arrives a moment later, between other things.</summary>
    private const string LostPurchase = "asks \"#228 #3541 | #43\"";

    private const string Failure = "asks \"#1479(0) | #43\"";

    private const string Unreached = "asks \"#323 | #229 | #41\"", Unpaid = "asks \"#1080 | #44 | #41\"";

    /// <summary>What most buttons do, and so is left out.</summary>
    private static readonly Dictionary<LineFault, string[]> rules = new()
    {
        [LineFault.NoServer] = [Unreached, Unpaid, LostPurchase],
        [LineFault.Offline] = ["asks \"#446 | #229 | #41\"", "asks \"#446 | #43\""],
        [LineFault.Refusal] = [Failure, Unreached, Unpaid, "asks \"#228 | #43\""],
        [LineFault.LostReply] = [$"{Unreached}; {Usual}", $"{Unpaid}; {Usual}"],
        [LineFault.DoneBefore] = [Failure],
    };

    /// <summary>What they show takes turns or grows, so that a later press would seem to change it.</summary>
    public static IReadOnlyList<GameState> Restless { get; } =
        [GameState.DailyGachaPanel, GameState.DailyTimeGachaPanel, GameState.CivilizationTreePanel];

    /// <summary>They bring another saved game, with which the next buttons would differ.</summary>
    private static readonly GameState[] ofAccounts = [GameState.TwoDataUpdatePanel, GameState.NetErrorDialog];

    private readonly PageHand hand = new(game, open ?? PreparedPlayers.Open);
    private readonly HashSet<string> answered = [];
    private int week;

    /// <summary>Whether the page of the last button is still open and as it was before the press.</summary>
    private bool isOpen;

    public void Dispose() => hand.Dispose();

    /// <summary>The player gives up, or tries again.</summary>
    public IEnumerable<(GameState Panel, string Name, string Text)> Visit(IEnumerable<Sending> sendings) => Visit(sendings, Fail);

    /// <summary>The player has just done the same on another device.</summary>
    public IEnumerable<(GameState Panel, string Name, string Text)> VisitLate(IEnumerable<Sending> sendings) =>
        Visit(sendings.Where(sending => sending.Press.ChangesBelongings), ComeLate);

    private IEnumerable<(GameState Panel, string Name, string Text)> Visit(
        IEnumerable<Sending> sendings, Func<Sending, IEnumerable<(string State, string Text)>> meet)
    {
        var known = new HashSet<string>();
        foreach (var sending in sendings.Where(sending => !sending.Press.IsRefused && IsNew(sending, known)))
        {
            for (; week < sending.Week; week++) hand.SkipWeek();
            isOpen = false;
            foreach (var (state, text) in meet(sending))
                yield return (sending.Panel, $"{PanelWalk.NameOf(sending.Panel, sending.Way)} {state}", text);
        }
    }

    private IEnumerable<(string State, string Text)> Fail(Sending sending)
    {
        // Where other rows are in sight than before, another button may have its place.
        if (TryPress(sending, LineFault.NoServer) is not { } failed) yield break;
        var path = hand.Message;
        if (!IsOrdinary(sending, LineFault.NoServer, failed)) yield return ("given up", failed);
        var offline = TryPress(sending, LineFault.Offline) ?? "is gone";
        if (!IsOrdinary(sending, LineFault.Offline, offline) && WithoutWords(offline) != WithoutWords(failed))
            yield return ("offline", offline);

        var known = KnownRefusals.Of(path).Where(code => answered.Add($"{sending.Panel} {path} {code}")).ToList()
            .ConvertAll(code => (Code: code, Text: TryPress(sending, LineFault.Refusal, code) ?? "is gone"));
        var refused = TryPress(sending, LineFault.Refusal) ?? "is gone";
        foreach (var (code, text) in known.Where(answer => !IsOrdinary(sending, LineFault.Refusal, answer.Text) && answer.Text != refused))
            yield return ($"refused {code}", text);
        if (!IsOrdinary(sending, LineFault.Refusal, refused)) yield return ("refused", refused);

        var lost = TryPress(sending, LineFault.LostReply) ?? "is gone";
        if (!IsOrdinary(sending, LineFault.LostReply, lost)) yield return ("unanswered", lost);
    }

    private IEnumerable<(string State, string Text)> ComeLate(Sending sending)
    {
        if (sending.Press.Costs.Count > 0 && TryPress(sending, LineFault.SpentBefore) is { } poor
            && hand.IsRefused && !TooFew().IsMatch(poor)) yield return ("spent before", poor);

        // What can be bought twice brings nothing new.
        if (TryPress(sending, LineFault.DoneBefore) is { } late && hand.IsRefused && !IsOrdinary(sending, LineFault.DoneBefore, late))
            yield return ("done before", late);
    }

    /// <summary>A page may open without an answer, but nothing may be gained or spent.</summary>
    private static bool IsOrdinary(Sending sending, LineFault fault, string text) => rules[fault].Contains(text)
        || (fault == LineFault.LostReply && text.StartsWith(LostPurchase, StringComparison.Ordinal))
        || (text == Usual && fault is LineFault.LostReply or LineFault.DoneBefore)
        || (!sending.Press.ChangesBelongings && (text == Usual || text == sending.Press.Way));

    private static string WithoutWords(string text) =>
        string.Join("; ", text.Split("; ").Where(deed => !deed.StartsWith("asks \"", StringComparison.Ordinal)));

    /// <summary>Other buttons that load the same page would tell the same.</summary>
    private static bool IsNew(Sending sending, HashSet<string> known)
    {
        if (ofAccounts.Contains(sending.Panel)) return false;
        var place = sending.Press.Way is not "" and var way ? way : $"{sending.Panel} {PageView.PlaceIn(sending.Way[^1]).Name}";
        return known.Add($"{sending.Press.Requests} {place}") || sending.Press.ChangesBelongings;
    }

    /// <summary>Null where the button isn't there or sends nothing.</summary>
    private string? TryPress(Sending sending, LineFault fault, int code = NetWorkErrorCode.SERVER_ERROR)
    {
        var wasOpen = isOpen;
        if (PressOn(sending, fault, code) is { } text) return text;
        if (!wasOpen) return null;
        isOpen = false;
        return PressOn(sending, fault, code) is { } again ? $"{again}; only on a page that was opened anew" : null;
    }

    private string? PressOn(Sending sending, LineFault fault, int code)
    {
        if (!isOpen && !hand.TryFollow(sending.Panel, sending.Way[..^1])) return null;
        if (PageView.Of(game, sending.Panel).FindButton(sending.Way[^1]) is not { } button) return null;
        var press = hand.Press(sending.Panel, button, fault, code, sending.Press.Costs.Keys);
        isOpen = false;
        if (!hand.HasFailed) return null;
        var text = press.DifferenceTo(sending.Press);
        if (UIManager.Instance.GetCurrentStateWithoutNotices() != sending.Panel) return text;

        hand.ReturnTo(sending.Panel);
        isOpen = press.KeepsPage && fault != LineFault.SpentBefore && !Restless.Contains(sending.Panel);
        var same = PageView.Of(game, sending.Panel).FindButton(sending.Way[^1]);
        if (fault != LineFault.LostReply)
            return same is not null || text.EndsWith(Usual, StringComparison.Ordinal) ? text : $"{text}; the button is dead";
        isOpen = false;
        return same is not null && hand.Press(sending.Panel, same) is { IsRefused: true } again ? $"{text}; then {again.Deeds}" : text;
    }

    /// <summary>What most purchases say, with the count that is left.</summary>
    [GeneratedRegex(@"^asks ""#(2731\(#\d+\)|736|737) \|[^""]*""; -\d+ \w+(; \w+ reads [^;]*)?$")]
    private static partial Regex TooFew();
}
