using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>The pieces that do not lie on the board, in a row to scroll through.</summary>
public sealed class JigsawTray : Component
{
    private const float DimmedAlpha = 0.35f;

    public ScrollView Strip = null!;

    /// <summary>Says what the guide asks for.</summary>
    public SceneObject GuideText = null!;

    /// <summary>How large a piece is here.</summary>
    public float ScrollViewItemSize = 190;

    public IEnumerable<JigsawPuzzleItem> Items => Row.Children.Select(child => child.Get<JigsawPuzzleItem>()).OfType<JigsawPuzzleItem>();

    private SceneObject Row => Strip.Content!.Owner;

    public void Shuffle()
    {
        foreach (var item in Items.OrderBy(_ => App.Current.Rng.Range(0, int.MaxValue)).ToList()) item.Owner.MoveToFront();
    }

    /// <summary>Puts a piece into the row, where it was let go.</summary>
    /// <param name="place">A point in the world; without one the piece comes last.</param>
    public void Add(JigsawPuzzleItem item, Vector3? place = null)
    {
        var index = place is { } point ? IndexAt(point) : int.MaxValue;
        item.Owner.SetParent(Row);
        item.Owner.Index = index;
        item.Rect!.Size = new Vector2(ScrollViewItemSize);
        item.IconImage.HitThreshold = 0;
        item.Button.Enabled = true;
    }

    public void SetScrolling(bool isAllowed) => Strip.Enabled = isAllowed;

    /// <summary>For the guide: only this piece can be used, or all when it is null.</summary>
    public void Spotlight(JigsawPuzzleItem? lit)
    {
        foreach (var item in Items)
        {
            item.Hand.SetActive(item == lit);
            item.Get<PanelGroup>()!.Alpha = lit == null || item == lit ? 1 : DimmedAlpha;
        }

        GuideText.SetActive(lit != null);
        if (lit == null) return;
        lit.Owner.MoveToBack();
        Strip.HorizontalPosition = 0;
    }

    private int IndexAt(Vector3 point) => Items.Count(item => item.Owner.Position.X < point.X);
}
