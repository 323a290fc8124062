using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The entrance column of my world, a panel of its own behind that screen.</summary>
public sealed class FunctionEnterPanel : EntranceColumn
{
    private const float RowPitch = 114;
    private const float ScrollTime = 0.3f;

    // In a column narrower than this, the next model's card leaves no room for the last row's caption.
    private const float WidthForLastRow = 760;

    /// <summary>The height that the column may take.</summary>
    public UiRect Room = null!;
    public UiRect ActivitiesGiftBag = null!;
    public UiRect Content = null!;
    public UiRect MoreBtn = null!;
    public SceneObject MoreArrow = null!;

    /// <summary>Where the icon of a closed sale gift flies to.</summary>
    public SceneObject? SaleGiftObj;

    private float HiddenBelow => Content.Height - ActivitiesGiftBag.Height - Content.AnchoredPosition.Y;

    private bool IsAtEnd => IsEnd(HiddenBelow);

    protected override void OnStart()
    {
        base.OnStart();
        this.Listen(HomeEntrances.Instance.GiftsChanged, ResetChildPosition);
    }

    // Only as high as its entrances, so that the mouse reaches the landmark below them.
    protected override void OnLateFrame()
    {
        var room = Rect!.Width < WidthForLastRow ? Room.Height - RowPitch : Room.Height;
        var height = Content.Height <= room ? Content.Height : MathF.Floor(room / RowPitch) * RowPitch;
        if (ActivitiesGiftBag.Height != height)
        {
            ActivitiesGiftBag.Height = height;
            MoreBtn.AnchoredPosition = new Vector2(0, -height);
        }

        MoreBtn.Owner.SetActive(Content.Height > height);
        MoreArrow.LocalAngles = new Vector3(0, 0, IsAtEnd ? 90 : -90);
    }

    /// <summary>Shows the next page, and after the last one the first.</summary>
    private void OnMore()
    {
        var page = ActivitiesGiftBag.Height - RowPitch;
        if (IsAtEnd) page = -Content.AnchoredPosition.Y;
        else if (IsEnd(HiddenBelow - page)) page = HiddenBelow;
        Animate.Place(Content, Content.AnchoredPosition + new Vector2(0, page), ScrollTime);
    }

    /// <summary>Less than half a row is no page of its own.</summary>
    private static bool IsEnd(float hiddenBelow) => hiddenBelow < RowPitch / 2;
}
