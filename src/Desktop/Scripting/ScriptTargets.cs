using System.Globalization;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop.Scripting;

/// <summary>
/// What a script sees and points at. A target is an object's name (Panel/BuyBtn), a part of a shown text ("Buy") or pixels from the
/// upper left (270,800); "@2" after a name or text takes the second of several.
/// </summary>
internal sealed class ScriptTargets(App app, Sight sight)
{
    private const int LongestText = 110;

    /// <summary>Throws with the reason when the target can't be touched now.</summary>
    public Vector2 PointOf(string target)
    {
        if (target.Split(',') is [var x, var y] && int.TryParse(x, out var left) && int.TryParse(y, out var top))
        {
            return new Vector2(left, app.Screen.Height - top);
        }

        var at = target.LastIndexOf('@');
        var isNumbered = at > 0 && !target.EndsWith('"');
        var (name, number) = isNumbered ? (target[..at], int.Parse(target[(at + 1)..], CultureInfo.InvariantCulture)) : (target, 1);
        if (name[0] != '"' && !isNumbered) return sight.PointOf(sight.Find(name));

        var found = name[0] == '"' ? PointsOfText(name.Trim('"')) : sight.FindAll(name).Select(sight.PointOf).ToList();
        return number <= found.Count ? found[number - 1] : throw new InvalidOperationException($"{found.Count} of {name} can be touched.");
    }

    /// <summary>True for an open panel's state, a shown text or an object that can be touched.</summary>
    public bool IsThere(string target)
    {
        if (target[0] == '"') return ShownTexts().Any(text => WordsOf(text).Contains(target.Trim('"'), StringComparison.Ordinal));
        return Panels().Contains(target) || sight.CanTouch(target);
    }

    /// <summary>The open panels, the controls that can be touched with their places, and the texts of the panels that have such.</summary>
    public string Describe()
    {
        var controls = sight.FindTouchable();
        var front = controls.Select(PanelOf).ToHashSet();
        var texts = ShownTexts().Where(text => front.Contains(PanelOf(text.Owner))).ToList();
        var labels = controls.ToDictionary(control => control, control => texts.Where(text => IsLabel(text, control)).ToList());
        var lines = controls.Select(control => $"{control.Name} {PixelsOf(control)} {Quote(labels[control])}".TrimEnd());
        var others = texts.Except(labels.Values.SelectMany(label => label));
        return $"panels: {string.Join(' ', Panels())}\ncontrols: {string.Join(" | ", lines)}\ntexts: {Quote(others)}";
    }

    private static IEnumerable<string> Panels() => UIManager.Instance.OpenStates.Select(state => state.ToString());

    private static SceneObject PanelOf(SceneObject item) =>
        item.Parent is not { } parent || (parent.Get<Canvas>() is not null && parent.Parent?.GetAbove<Canvas>() is null)
            ? item
            : PanelOf(parent);

    private static bool IsLabel(Text text, SceneObject control) =>
        ReferenceEquals(PointerEvents.FindHandler<IPointerClick>(text.Owner), control);

    private static string Quote(IEnumerable<Text> texts) => string.Join(' ', texts
        .Select(WordsOf)
        .Select(words => $"\"{(words.Length > LongestText ? words[..LongestText] + "…" : words)}\""));

    /// <summary>On one line, as scripts write it.</summary>
    private static string WordsOf(Text text) => text.Text.ReplaceLineEndings(" ");

    private string PixelsOf(SceneObject control)
    {
        var point = sight.PointOf(control);
        return $"{point.X:0},{app.Screen.Height - point.Y:0}";
    }

    /// <summary>Whole matches first, and of equals the one in front.</summary>
    private List<Vector2> PointsOfText(string words) =>
    [
        .. ShownTexts().AsEnumerable().Reverse()
            .Where(text => WordsOf(text).Contains(words, StringComparison.Ordinal) && sight.CanTouch(text.Owner))
            .OrderBy(text => WordsOf(text) != words)
            .Select(text => sight.PointOf(text.Owner)),
    ];

    private List<Text> ShownTexts()
    {
        var window = new Box2(0, 0, app.Screen.Width, app.Screen.Height);
        return [.. app.Get<ScreenOrder>().Items.ToArray()
            .Where(item => item is { Alpha: > 0, Source: Text { IsRunning: true, Text.Length: > 0 } })
            .Where(item => window.And(item.Clip).Contains(item.Source.Rect!.ScreenArea.Centre))
            .Select(item => (Text)item.Source)];
    }
}
