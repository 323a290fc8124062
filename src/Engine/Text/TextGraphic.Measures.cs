using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The measurements of a text: computed on demand and cached until it changes.</summary>
public abstract partial class TextGraphic
{
    private const float CapitalHeight = 0.7f;
    private ShapedText? shaped;
    private TextLayout? shown;
    private TextLayout? wished;
    private TextLayout? fitted;
    private TextLayout? even;
    private Vector2 fittedBox;
    private int fontVersion;

    /// <summary>The width of the longest line when none is broken.</summary>
    public float PreferredWidth => MathF.Ceiling(Arrange(ref wished, Shaped, WishedSize, float.PositiveInfinity).Width);

    /// <summary>The height of all lines at the present width of the box.</summary>
    public float PreferredHeight => MathF.Ceiling(WishedLayout.Height);

    /// <summary>The size at which the text is shown; the font size, unless it is fitted.</summary>
    public float ShownSize => Layout.Size.Size;

    /// <summary>What the player reads, line by line.</summary>
    public IEnumerable<string> ShownLines => Layout.Lines.Select(line => Shaped.Characters[line.Start..line.End]);

    protected internal override Box2 DrawnArea
    {
        get
        {
            var (layout, area) = (Layout, Box);
            var size = Vector2.Max(area.Size, new Vector2(layout.Width, layout.Height));
            // Letters, edges and shadows reach a little beyond the lines.
            var margin = new Vector2(layout.Size.Size * (Outline is null ? 0.3f : 0.6f));
            return new Box2(area.Centre - size / 2 - margin, size + margin * 2);
        }
    }

    /// <summary>The place of each letter between the base line and the height of a capital, in the object's own space.</summary>
    internal IEnumerable<Box2> LetterBoxes =>
        from glyph in Glyphs
        where !char.IsWhiteSpace(Shaped.Characters[glyph.Glyph.Index])
        select new Box2(UpperLeft + glyph.Position, new Vector2(glyph.Width, glyph.Size * CapitalHeight));

    internal TextLayout Layout
    {
        get
        {
            if (!BestFit) return Arrange(ref shown, Shaped, new TextSize(FontSize), LineWidth);
            var own = Fit(Shaped);
            return LargestSizeInRow >= own.Size.Size ? own : Arrange(ref even, Shaped, ScaledSize(LargestSizeInRow), LineWidth);
        }
    }

    /// <summary>The largest size at which the text fits its box.</summary>
    internal float FittedSize => Fit(Shaped).Size.Size;

    /// <summary>The size that the texts of its row share; see <see cref="EvenTextSizes"/>.</summary>
    internal float LargestSizeInRow
    {
        get;
        set => Change(ref field, value);
    } = float.PositiveInfinity;

    /// <summary>Whether the words are read from the right.</summary>
    internal bool BeginsAtRight => Shaped.BeginsAtRight;

    /// <summary>The box that holds the text, in the object's own space.</summary>
    private protected virtual Box2 Box => Rect!.Area;

    private ShapedText Shaped
    {
        get
        {
            var version = App.Current.Get<FontBook>().Version;
            if (shaped is not null && fontVersion == version) return shaped;
            fontVersion = version;
            return shaped = Shape(Text);
        }
    }

    private TextLayout WishedLayout => Arrange(ref shown, Shaped, WishedSize, LineWidth);

    private TextSize WishedSize => BestFit ? ScaledSize(LargestSize) : new TextSize(FontSize);

    private bool HasEvenLines => IsBalanced || Alignment is Alignment.UpperCentre or Alignment.Centre or Alignment.LowerCentre;

    private float LineWidth => Wraps && Box.Width > 0 ? Box.Width : float.PositiveInfinity;

    /// <summary>
    /// How many characters of another text would be seen whole in this box, with these settings; its length when all of it fits.
    /// </summary>
    public int CountFitting(string text)
    {
        var candidate = Shape(text);
        var layout = BestFit ? FindFit(candidate, isBalanced: false) : ArrangeOther(candidate);
        var lines = layout.Lines;
        var last = lines.Count - 1;
        while (last > 0 && lines[last].Bottom > Box.Height) last--;
        var end = layout.FindCut(lines[last], Box.Width);
        return last == lines.Count - 1 && end == lines[last].End ? text.Length : candidate.Styled.SourceOf(end);
    }

    internal bool IsLike(TextGraphic other) => BestFit && other.BestFit && Font == other.Font && LargestSize == other.LargestSize;

    /// <summary>Where the lines of another text would begin in this box.</summary>
    internal List<int> FindLineStarts(string text) => [.. ArrangeOther(Shape(text)).Lines.Select(line => line.Start)];

    private TextLayout ArrangeOther(ShapedText text) => new(text, new LineSetting(new TextSize(FontSize), LineWidth, LineSpacing));

    private ShapedText Shape(string text) => App.Current.Get<TextShaper>().Shape(text, Font, FontStyle, HasTags);

    private TextLayout Arrange(ref TextLayout? latest, ShapedText text, TextSize size, float width)
    {
        var setting = new LineSetting(size, width, LineSpacing, HasEvenLines);
        if (latest is not null && ReferenceEquals(latest.Text, text) && latest.Setting == setting) return latest;
        return latest = new TextLayout(text, setting);
    }

    private TextLayout Fit(ShapedText text)
    {
        if (fitted is not null && ReferenceEquals(fitted.Text, text) && fittedBox == Box.Size) return fitted;
        fittedBox = Box.Size;
        App.Current.Get<EvenTextSizes>().Add(this);
        return fitted = FindFit(text, HasEvenLines);
    }

    private TextLayout FindFit(ShapedText text, bool isBalanced)
    {
        var (low, high) = ((int)SmallestSize, (int)MathF.Max(SmallestSize, LargestSize));
        var best = ArrangeAt(low);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            var layout = ArrangeAt(middle);
            if (Fits(layout)) (low, best) = (middle, layout);
            else high = middle - 1;
        }

        return best;

        TextLayout ArrangeAt(int size) => new(text, new LineSetting(ScaledSize(size), LineWidth, LineSpacing, isBalanced));
    }

    private bool Fits(TextLayout layout) =>
        !layout.CutsWords && layout.Height <= Box.Height + 0.01f && layout.Width <= Box.Width + 0.01f;

    private TextSize ScaledSize(float size) => new(size, size / MathF.Max(FontSize, 1));
}
