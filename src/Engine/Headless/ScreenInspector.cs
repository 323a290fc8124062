using System.Text.RegularExpressions;

namespace Brenvale.Engine;

/// <summary>Watches what is on the screen while an application runs, and collects what a player would see as broken.</summary>
public sealed partial class ScreenInspector : AppPart
{
    private const int FramesBetweenLooks = 10;

    // Pictures load and controls slide in: those faults count only when they last this many checks.
    private const int LooksToLast = 9;
    private readonly SortedSet<string> faults = new(StringComparer.Ordinal);
    private readonly HashSet<Control> seenOnScreen = [];
    private Dictionary<(Component, string), int> suspects = [];
    private SidewaysMoves sidewaysMoves = null!;
    private int itemCount;

    public IReadOnlyCollection<string> Faults => faults;

    /// <summary>Also looks for texts that can't be read for what lies over them. Call it when nothing moves.</summary>
    public void LookForUnreadableTexts()
    {
        foreach (var (text, fault) in new UnreadableTexts(App).Find()) Report(text, fault);
    }

    /// <summary>Also looks for what is drawn as it was before its last change.</summary>
    public void LookForOutdatedDrawings()
    {
        foreach (var (source, fault) in new OutdatedDrawings(App).Find()) Report(source, fault);
    }

    protected override void OnStart()
    {
        sidewaysMoves = new(App);
        App.Each(FramePhase.End, Look);
    }

    private void Look()
    {
        var items = App.Get<ScreenOrder>().Items;
        var isDue = App.Clock.Frame % FramesBetweenLooks == 0;
        if (!isDue && items.Length == itemCount) return;

        itemCount = items.Length;
        var visible = items.ToArray().Where(item => item is { Alpha: > 0, Source.IsRunning: true }).ToList();
        foreach (var item in visible)
        {
            if (item.Source is Text { Alpha: > 0, Text.Length: > 0 } text && FindTextFault(text) is { } fault) Report(text, fault);
        }

        if (!isDue) return;
        FollowSuspects(visible);
        foreach (var mover in sidewaysMoves.Find()) Report(mover, "moves on, but looks another way");
    }

    private void FollowSuspects(List<ScreenItem> visible)
    {
        var earlier = suspects;
        suspects = [];
        seenOnScreen.RemoveWhere(control => control.IsDestroyed);
        if (App.Get<Web>().IsBusy) return;

        foreach (var item in visible.Where(item => LacksPicture(item.Source))) Suspect(item.Source, "the picture is missing");
        foreach (var control in App.World.FindComponents<Control>().Where(IsOutside))
        {
            Suspect(control, $"the control lies outside the screen, at {control.Rect!.ScreenArea.Centre:0}");
        }

        void Suspect(Component source, string fault)
        {
            var looks = suspects[(source, fault)] = earlier.GetValueOrDefault((source, fault)) + 1;
            if (looks == LooksToLast) Report(source, fault);
        }
    }

    private static string? FindTextFault(Text text)
    {
        if (text.Owner.GetAbove<InputField>() is not null) return null;
        if (Placeholder().IsMatch(text.Text)) return $"a placeholder is left in \"{text.Text}\"";
        if (NoWords().IsMatch(text.Text)) return $"\"{text.Text}\" is no text for players";

        var (layout, box) = (text.Layout, text.Rect!.Size);
        if (box.X <= 0 || box.Y <= 0) return null;
        if (layout.CutsWords) return $"a word of \"{text.Text}\" is cut in its box of {box:0}";

        // Lines carry some empty room above and below their letters.
        var isOver = layout.Width > box.X + 2 || (layout.Lines.Count > 1 && layout.Height > box.Y + layout.Size.Size / 2);
        return isOver ? $"\"{text.Text}\" needs {layout.Width:0} x {layout.Height:0} and runs over its box of {box:0}" : null;
    }

    private static bool LacksPicture(Component source) =>
        source is Image { Sprite: null, OverrideSprite: null, Material: null } or RawImage { Texture: null, Material: null }
        && ((Graphic)source).Color == Color.White;

    /// <summary>Controls of lists may lie outside, and so may those that were moved out on purpose.</summary>
    private bool IsOutside(Control control)
    {
        if (!control.IsRunning || seenOnScreen.Contains(control)) return false;

        var isInside = new Box2(0, 0, App.Screen.Width, App.Screen.Height).Contains(control.Rect!.ScreenArea.Centre);
        if (!isInside && control.Owner.GetAbove<RectMask>() is null) return true;
        seenOnScreen.Add(control);
        return false;
    }

    private void Report(Component source, string fault) => faults.Add($"{Sight.PathOf(source.Owner)}: {fault}");

    [GeneratedRegex(@"\{\d+(:\w+)?\}")]
    private static partial Regex Placeholder();

    /// <summary>A division by zero, or the name of a type.</summary>
    [GeneratedRegex(@"\bNaN\b|\bSystem\.[A-Z]")]
    private static partial Regex NoWords();
}
