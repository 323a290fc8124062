using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// A vertical list that has objects only for the rows in sight and reuses them while it scrolls. The first ones are made in the late steps
/// of the frame in which it gets its rows, when the screen has chosen the place at which the list opens.
/// </summary>
public sealed class RecyclingList : Component
{
    // Rows are made a little before they are seen, so that their pictures have time to load.
    private const float Margin = 160;

    public UiRect Viewport = null!;
    public UiRect Content = null!;

    private readonly List<float> tops = [0];
    private readonly List<Row> shown = [];
    private readonly List<Row> spare = [];
    private IListRows? rows;
    private (int First, int Last) range;
    private Motion? scroll;
    private float width;
    private bool hasOpened;

    /// <summary>How far the list is scrolled from its top, in canvas units.</summary>
    [NotStored]
    public float Offset
    {
        get => Content.AnchoredPosition.Y;
        set
        {
            View.Stop();
            Content.AnchoredPosition = new Vector2(0, Math.Clamp(value, 0, MaxOffset));
            UpdateRows(isRebuilt: false);
        }
    }

    public float MaxOffset => Math.Max(0, tops[^1] - Viewport.Height);

    private ScrollView View => Get<ScrollView>()!;

    /// <summary>Shows these rows, or the same ones after they have changed. The list stays where it is scrolled to.</summary>
    public void Show(IListRows source)
    {
        (rows, width) = (source, Viewport.Width);
        tops.RemoveRange(1, tops.Count - 1);
        for (var i = 0; i < source.Count; i++) tops.Add(tops[i] + source.TemplateOf(i).Rect!.Height);
        Content.Height = tops[^1];
        Content.AnchoredPosition = new Vector2(0, Math.Clamp(Offset, 0, MaxOffset));
        UpdateRows(isRebuilt: true);
    }

    /// <summary>The wide template where the list has room for it. All rows are shown again when the list changes its width.</summary>
    public SceneObject FittingRow(SceneObject usual, SceneObject wide) => wide.Rect!.Width > Viewport.Width ? usual : wide;

    /// <summary>Fills the rows in sight again, when only their contents have changed.</summary>
    public void Redraw() => UpdateRows(isRebuilt: true);

    /// <summary>Jumps to where a row lies <paramref name="offset"/> below the upper edge, or as near as the list can.</summary>
    public void MoveTo(int index, float offset = 0)
    {
        scroll?.Kill();
        Offset = tops[Math.Clamp(index, 0, tops.Count - 1)] - offset;
    }

    /// <summary>The distance of a row's upper edge from the top of the list; that of the row after the last is the list's height.</summary>
    public float TopOf(int index) => tops[index];

    /// <summary>The object of a row, while it is in sight.</summary>
    public SceneObject? ObjectOf(int index)
    {
        if (!hasOpened) ShowFirstRows();
        return FindShown(index)?.Object;
    }

    public void ScrollTo(float offset, float seconds, Action? done = null)
    {
        scroll?.Kill();
        scroll = Animate.Float(this, () => Offset, value => Offset = value, Math.Clamp(offset, 0, MaxOffset), seconds).Ease(Ease.OutQuint);
        if (done is not null) scroll.OnDone(done);
    }

    protected internal override void OnLateFrame()
    {
        if (!hasOpened) ShowFirstRows();
        else if (rows is not null && Viewport.Width != width) Show(rows);
        else UpdateRows(isRebuilt: false);
    }

    /// <summary>Only those in sight; the others follow in the next frame.</summary>
    private void ShowFirstRows()
    {
        if (rows is null) return;
        hasOpened = true;
        UpdateRows(isRebuilt: true, margin: 0);
    }

    private int IndexAt(float offset)
    {
        var found = tops.BinarySearch(offset);
        return Math.Max(0, found >= 0 ? found : ~found - 1);
    }

    private void UpdateRows(bool isRebuilt, float margin = Margin)
    {
        if (rows is null || !hasOpened) return;
        var wanted = (IndexAt(Offset - margin), Math.Min(tops.Count - 2, IndexAt(Offset + Viewport.Height + margin)));
        if (wanted == range && !isRebuilt) return;

        range = wanted;
        ReleaseRowsOutOfSight(rows);
        for (var index = range.First; index <= range.Last; index++)
        {
            var row = FindShown(index);
            if (row is null || isRebuilt) Place(row ?? Take(rows.TemplateOf(index)), rows, index);
        }
    }

    private void ReleaseRowsOutOfSight(IListRows source)
    {
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            var row = shown[i];
            row.Index = range.First;
            while (row.Index <= range.Last && source.KeyOf(row.Index) != row.Key) row.Index++;
            if (row.Index <= range.Last && source.TemplateOf(row.Index) == row.Template) continue;

            row.Object.SetActive(false);
            shown.RemoveAt(i);
            spare.Add(row);
        }
    }

    private Row? FindShown(int index)
    {
        foreach (var row in shown)
        {
            if (row.Index == index) return row;
        }

        return null;
    }

    private Row Take(SceneObject template)
    {
        var row = TakeSpare(template) ?? new Row(template, template.Copy(Content.Owner));
        shown.Add(row);
        row.Object.SetActive(true);
        return row;
    }

    private Row? TakeSpare(SceneObject template)
    {
        for (var i = spare.Count - 1; i >= 0; i--)
        {
            var row = spare[i];
            if (row.Template != template) continue;
            spare.RemoveAt(i);
            return row;
        }

        return null;
    }

    private void Place(Row row, IListRows source, int index)
    {
        (row.Index, row.Key) = (index, source.KeyOf(index));
        row.Object.Rect!.AnchoredPosition = new Vector2(0, -tops[index]);
        source.Bind(row.Object, index);
    }

    private sealed class Row(SceneObject template, SceneObject item)
    {
        public SceneObject Template => template;

        public SceneObject Object => item;

        public int Index { get; set; }

        public long Key { get; set; }
    }
}
