using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>
/// The entrances of the city list. They stand on a shelf below it, which takes room only while one of them is shown, and move together
/// when there are many.
/// </summary>
public sealed class MainPanelActivityEnter : EntranceColumn
{
    private const float WidestGap = 48;

    public UiRect Cities = null!;
    public SceneObject Shelf = null!;

    // Entrances also show and hide themselves, when a countdown ends or a reply comes.
    protected override void OnLateFrame()
    {
        var (count, width) = MeasureEntrances();
        Get<RowLayout>()!.Spacing = Math.Min(WidestGap, (Owner.Rect!.Width - width) / Math.Max(count - 1, 1));
        if (count > 0 == Shelf.ActiveSelf) return;
        Shelf.SetActive(count > 0);
        Cities.OffsetMin = Cities.OffsetMin with { Y = count > 0 ? Shelf.Rect!.Height : 0 };
    }

    private (int Count, float Width) MeasureEntrances()
    {
        var (count, width) = (0, 0f);
        for (var i = 0; i < Owner.Children.Count; i++)
        {
            if (!Owner.Children[i].ActiveSelf) continue;
            count++;
            width += Owner.Children[i].Rect!.Width;
        }

        return (count, width);
    }
}
