/*
 * Takes the items on the screen once, in drawing order, and tests the centres of letters against
 * the pictures and texts around them. The constructor keeps the clearly visible items and, for
 * each text, its letters with its index in that array; a higher index lies further in front. Find
 * then looks forward from a text for covers, backward for pictures it runs onto, and compares it
 * with the texts in front. The array is never renewed, so each look needs a new instance.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Finds texts that lie over each other, those that a picture of the same panel covers in part, and those that run onto the picture beside
/// them.
/// </summary>
internal sealed class UnreadableTexts
{
    // A fainter thing is not seen as lying over another.
    private const float Visible = 0.5f;

    // The share of the smaller text's letters that lies on the other's.
    private const float FairPart = 0.2f;

    private readonly ScreenItem[] items;
    private readonly List<Letters> texts = [];

    public UnreadableTexts(App app)
    {
        items = [.. app.Get<ScreenOrder>().Items.ToArray().Where(item => item is { Alpha: > Visible, Source.IsRunning: true })];
        var screen = new Box2(0, 0, app.Screen.Width, app.Screen.Height);
        foreach (var (index, item) in items.Index())
        {
            if (item.Source is not Text { Alpha: > Visible, Text.Length: > 0 } text) continue;
            // Letters beyond the clip or the screen are dropped here, so they count neither as
            // hidden nor as readable.
            var letters = LettersOf(text, item.Clip.And(screen));
            // Later steps rely on at least one box: Area can't be joined from none, and the shares
            // divide by the count.
            if (letters.Count > 0) texts.Add(new Letters(index, text, letters));
        }
    }

    public IEnumerable<(Text Text, string Fault)> Find()
    {
        foreach (var text in texts)
        {
            var hidden = text.Boxes.Where(box => IsHidden(box.Centre, text.Index, items.Length)).ToList();
            // A text hidden altogether confuses nobody, such as one behind an open window.
            if (hidden.Count == text.Boxes.Count) continue;
            // The first hidden letter stands for all. Two layers of opacity 0.4 leave 0.36 of the
            // light and hide it, yet neither is a cover by itself, so nothing is reported.
            if (hidden.Count > 0 && FindCover(text, hidden[0].Centre) is { } cover && !cover.IsBelow(text.Text.Owner)
                && PanelOf(cover) == PanelOf(text.Text.Owner))
            {
                yield return (text.Text, $"\"{text.Text.Text}\" is covered in part by {cover.Name}");
            }

            if (FindPictureBehind(text) is { } picture)
            {
                yield return (text.Text, $"\"{text.Text.Text}\" runs onto the picture {picture.Name}");
            }

            foreach (var other in texts)
            {
                // Only texts further in front are compared, so a pair comes up once and the upper
                // text gets the fault.
                if (other.Index <= text.Index || !Overlap(text, other)) continue;
                yield return (other.Text, $"\"{other.Text.Text}\" lies over \"{text.Text.Text}\"");
            }
        }
    }

    /// <summary>
    /// Climbs to the object just below the root canvas or the top of the scene: for
    /// Canvas/Shop/Row/Label it is Shop.
    /// </summary>
    private static SceneObject PanelOf(SceneObject item)
    {
        var top = item;
        while (top.Parent is { Parent: not null } parent && parent.Get<Canvas>() is not { IsRoot: true }) top = parent;
        return top;
    }

    private bool Overlap(Letters lower, Letters upper)
    {
        if (!lower.Area.Overlaps(upper.Area)) return false;
        var common = CountOn(lower, upper) / (float)lower.Boxes.Count;
        // The larger share decides: one letter of a five-letter label on a long text gives 0.2 and
        // counts, however little of the long text is touched.
        return MathF.Max(common, CountOn(upper, lower) / (float)upper.Boxes.Count) >= FairPart;

        // Letters with a picture between the two texts don't count, as the lower text doesn't show
        // through there.
        int CountOn(Letters some, Letters others) => some.Boxes.Count(box => others.Boxes.Exists(other => other.Contains(box.Centre))
            && !IsHidden(box.Centre, lower.Index, upper.Index));
    }

    private bool IsHidden(Vector2 point, int from, int to)
    {
        var light = 1f;
        // Both ends are left out, and the loop stops once too little light is left.
        for (var i = from + 1; i < to && light > Visible; i++) light *= 1 - OpacityAt(items[i], point);
        return light <= Visible;
    }

    /// <summary>A picture that begins under the end of the words. Words in its middle, or below it, belong there.</summary>
    private SceneObject? FindPictureBehind(Letters text)
    {
        if (!text.Text.Text.Any(char.IsLetter)) return null;
        var behind = text.Boxes.Select(box => FindBehind(text, box.Centre)).OfType<SceneObject>().Distinct();
        // Only a sibling of the text counts. For a picture from x 100 to 140, words from 40 to 120
        // have their centre at 80 and are reported; words from 90 to 150 are centred on it and are
        // not.
        return behind.FirstOrDefault(item => item.Parent == text.Text.Owner.Parent
            && item.Get<Image>() is { Kind: ImageKind.Simple, Sprite: not null }
            && item.Rect!.ScreenArea is var area && (text.Area.Centre.X < area.Min.X || text.Area.Centre.X > area.Max.X));
    }

    private SceneObject? FindBehind(Letters text, Vector2 point)
    {
        // Goes from front to back, so a solid panel right behind the words shields a picture
        // further back.
        for (var i = text.Index - 1; i >= 0; i--)
        {
            if (OpacityAt(items[i], point) > Visible) return items[i].Source.Owner;
        }

        return null;
    }

    private SceneObject? FindCover(Letters text, Vector2 point) =>
        items.Skip(text.Index + 1).FirstOrDefault(item => OpacityAt(item, point) > Visible).Source?.Owner;

    private static float OpacityAt(ScreenItem item, Vector2 point)
    {
        if (item.Source is not (Image or RawImage) || !item.Clip.Contains(point)) return 0;
        var graphic = (Graphic)item.Source;
        if (graphic.Alpha == 0 || !graphic.Rect!.ScreenArea.Contains(point)) return 0;
        if (!graphic.Rect.TryScreenToLocal(point, out var local)) return 0;
        var mesh = graphic.CurrentMesh();
        if (!mesh.TryFindUv(local, out var uv)) return 0;
        // The three opacities multiply: 1 for the item, 0.8 for the graphic and 0.5 in the texture
        // give 0.4. Without a texture the last factor is 1.
        return item.Alpha * graphic.Alpha * (mesh.Parts[0].Texture?.AlphaAt(uv) ?? 1);
    }

    /// <summary>The boxes of the letters that are seen, in pixels.</summary>
    private static List<Box2> LettersOf(Text text, Box2 clip)
    {
        if (text.Rect!.Canvas?.Camera is not { } camera) return [];
        var map = new ScreenMap(camera);
        return [.. text.LetterBoxes.Select(box => map.AreaOf(text.Owner.ToWorld, box)).Where(box => clip.Contains(box.Centre))];
    }

    private sealed record Letters(int Index, Text Text, List<Box2> Boxes)
    {
        public Box2 Area { get; } = Boxes.Aggregate((area, box) => area.Join(box));
    }
}
