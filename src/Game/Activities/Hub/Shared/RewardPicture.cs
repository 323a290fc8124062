using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Shows goods, a level or a kit in its image, and gives a loaded bundle back when it ends.</summary>
public sealed class RewardPicture : Component
{
    private const string Neutral = "icons/gift";

    private BundlePicture? picture;

    private BundlePicture Picture => picture ??= new(Owner.Get<Image>()!, Resources.Load<Sprite>(Neutral));

    public static Sprite? IconOf(GoodsType goods) =>
        GoodItemsManager.Instance.GetIconId(goods) is > 0 and var icon ? IconManager.Instance.GetSpriteByIconId(icon) : null;

    /// <summary>The neutral picture for none.</summary>
    public void Show(Sprite? sprite)
    {
        Picture.Release();
        var image = Owner.Get<Image>()!;
        image.Alpha = 1;
        if (sprite != null) image.Sprite = sprite;
    }

    public void ShowGoods(GoodsType goods)
    {
        var icon = IconOf(goods);
        if (icon == null && GoodsPictures.BundleOf(goods, GoodItemsManager.Instance.GetSubType(goods)) is { } bundle) Picture.Show(bundle);
        else Show(icon);
    }

    public void ShowLevel(PuzzleName level, bool isGray = false) =>
        Picture.Show(level.ToString().ToLowerInvariant() + (isGray ? "_gray" : ""));

    public void ShowJigsaw(JigsawPuzzleEnumName jigsaw, bool isGray) => Picture.Show(BundleNames.JigsawIcon(jigsaw, isGray));

    public void ShowKit(Kit kit) => ShowBundle($"kit_{kit}", $"{kit}");

    /// <summary>The kit that an activity is about, or the activity's own picture when it has none.</summary>
    public void ShowActivity(OverallActivityType kind, Kit kit)
    {
        if (kit > 0) ShowKit(kit);
        else Show(OverallActivityManager.Instance.GetActivity(kind)?.Picture);
    }

    public void ShowBundle(string bundle, string sprite) => Picture.Show(bundle, sprite);

    protected override void OnDestroyed() => picture?.Release();
}
