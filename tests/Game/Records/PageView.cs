using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a player reads on an open panel and can press there.</summary>
internal sealed partial class PageView
{
    private const string Copy = "(Clone)";
    private const int MostOfAName = 6, LongestText = 60, MostChanges = 12, MostWords = 8;

    private PageView(Dictionary<string, string> texts, List<SceneObject> buttons) => (Texts, Buttons) = (texts, buttons);

    /// <summary>The texts by the names of their objects; those of rows with equal names follow each other.</summary>
    public Dictionary<string, string> Texts { get; }

    public List<SceneObject> Buttons { get; }

    public static PageView Of(TestGame game, GameState state) => Of(game, UIManager.Instance.GetObjByGameState(state).OrNone());

    /// <param name="game">The game that is played.</param>
    /// <param name="panel">The panel's object, or any other one that stands for what lies below it.</param>
    public static PageView Of(TestGame game, SceneObject? panel)
    {
        if (panel is null) return new([], []);
        var buttons = game.Hand.Sight.FindTouchable().FindAll(control => control.IsBelow(panel) && IsButton(control));
        return new(ReadParts(PageParts.WithoutOtherEvents(panel)), buttons);
    }

    /// <summary>What a page, or a part of one, says and shows, as <see cref="Texts"/>.</summary>
    public static Dictionary<string, string> Read(SceneObject part) => ReadParts(PageParts.Of(part));

    private static Dictionary<string, string> ReadParts(PageParts page)
    {
        var texts = page.All<Text>().Where(text => text.IsRunning && text.Alpha > 0 && Clean(text.Text) != "")
            .GroupBy(text => text.Owner.Name)
            .ToDictionary(
                texts => NameOf(texts.Key), texts => ShortList.Join([.. texts.Select(text => Clean(text.Text))], MostOfAName));
        SignView.AddTo(texts, page);
        return texts;
    }

    /// <summary>The button of that name; "BuyBtn 2" is the second of several.</summary>
    public SceneObject? FindButton(string name)
    {
        var (key, place) = PlaceIn(name);
        return Buttons.Where(button => NameOf(button.Name) == key).ElementAtOrDefault(place - 1);
    }

    /// <summary>The name without its place among equal ones, and that place.</summary>
    public static (string Name, int Place) PlaceIn(string name) =>
        name.LastIndexOf(' ') is > 0 and var end && int.TryParse(name.AsSpan(end), CultureInfo.InvariantCulture, out var place)
            ? (name[..end], place)
            : (name, 1);

    public static string NameOf(string name) => name.Replace(Copy, "", StringComparison.Ordinal);

    /// <summary>Objects without a name of their own have that of their kind, such as "image", so they go by their picture.</summary>
    public static string NameOf(SceneObject item) => item.Name.All(char.IsLower) && item.Get<Image>()?.Sprite.OrNone() is { } picture
        ? Path.GetFileNameWithoutExtension(picture.Name)
        : NameOf(item.Name);

    /// <summary>Rows that code has made from another one.</summary>
    public static bool IsCopy(SceneObject item) => item.Name.EndsWith(Copy, StringComparison.Ordinal);

    /// <summary>The words of an open panel that tell what it is about.</summary>
    public static string SubjectOf(GameState state)
    {
        const int texts = 4;
        if (UIManager.Instance.GetObjByGameState(state).OrNone() is not { } panel) return "";
        var words = PageParts.WithoutOtherEvents(panel).All<Text>().Where(text => text.IsRunning).Select(text => Clean(text.Text));
        return string.Join(" | ", words.Where(text => text != "").Distinct().Take(texts));
    }

    /// <summary>The first text of an open panel beside the player's purse.</summary>
    public static string TitleOf(GameState state) =>
        UIManager.Instance.GetObjByGameState(state).OrNone() is { } panel ? WordsOn(PageParts.Of(panel)).FirstOrDefault("") : "";

    /// <summary>All that an open panel says and shows beside the player's purse; most of a long one by a checksum.</summary>
    public static string ContentOf(GameState state)
    {
        if (UIManager.Instance.GetObjByGameState(state).OrNone() is not { } panel) return "";
        var page = PageParts.Of(panel);
        var (words, signs) = (WordsOn(page).Distinct(), new Dictionary<string, string>());
        SignView.AddTo(signs, page);
        var pictures = signs.OrderBy(sign => sign.Key[0] == '(').Select(sign => $"{sign.Key}: {sign.Value}");
        return ShortList.Join([.. words, .. pictures], MostWords);
    }

    /// <summary>The differences in words; none where another screen covers the page now.</summary>
    public IEnumerable<string> ChangesSince(PageView before)
    {
        if (Texts.Count == 0) return [];
        var (then, now) = (before.TextsWithoutSigns(), TextsWithoutSigns());
        var texts = now.Where(text => then.GetValueOrDefault(text.Key) != text.Value).Select(text => $"{text.Key} reads {text.Value}")
            .Concat(then.Keys.Except(now.Keys).Select(name => $"{name} goes"));
        var (hidden, shown) = (before.Signs(), Signs());
        var signs = shown.Except(hidden).Select(sign => $"shows {sign}");
        var lost = hidden.Select(FirstWord).Except(shown.Select(FirstWord)).Select(name => $"hides {name}");
        return [.. Shorten(texts), .. Shorten(signs), .. Shorten(lost)];

        static IEnumerable<string> Shorten(IEnumerable<string> changes) => ShortList.Shorten([.. changes], MostChanges);

        static string FirstWord(string sign) => sign.Split(' ')[0];
    }

    /// <summary>What only keeps touches from the things behind it gives neither way nor a sound.</summary>
    private static bool IsButton(SceneObject item) => PointerEvents.FindHandler<IPointerClick>(item) == item
        && PointerEvents.FindHandler<IDrag>(item) != item
        && item.Get<Control>() is not (Toggle { IsOn: true, Group: not null } or { Sound: "", PressedScale: 1 });

    private static IEnumerable<string> WordsOn(PageParts page) => page.All<Text>()
        .Where(text => text.IsRunning && text.Alpha > 0 && !IsPurse(text.Owner))
        .Select(text => Clean(text.Text)).Where(text => text != "");

    private static bool IsPurse(SceneObject text) => text.GetAbove<GoodsCounter>() is not null
        || text.GetAbove<TopInfoUI>() is not null || text.GetAbove<StoreTopInfoUI>() is not null;

    private Dictionary<string, string> TextsWithoutSigns() => Texts.Where(text => text.Key != SignView.Signs).ToDictionary();

    private string[] Signs() => Texts.GetValueOrDefault(SignView.Signs, "").Split(" | ", StringSplitOptions.RemoveEmptyEntries);

    private static string Clean(string text)
    {
        var steady = Markup().Replace(text, "").Replace("\u200B", "").Replace(App.Current.Files.Data, "");
        var words = Countdown().Replace(steady, Steadiness.Anything).ReplaceLineEndings(" ").Trim();
        return words.Length > LongestText ? words[..LongestText] + "…" : words;
    }

    [GeneratedRegex("<[^>]+>")]
    private static partial Regex Markup();

    /// <summary>A time that tells minutes or seconds changes with each frame that something takes. Gains, such as "+30 s", don't.</summary>
    [GeneratedRegex(@"(?<![+\d])\d{1,2}( h \d{1,2} m| m \d{1,2} s| s|(:\d\d){1,2}|(\.\d\d){2})\b")]
    private static partial Regex Countdown();
}
