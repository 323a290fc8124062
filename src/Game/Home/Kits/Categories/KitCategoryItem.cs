/*
 * Fills one category card from the themes that the player data lists for the category, and opens
 * the kit list with that category on a tap. InitKitCategoryInfo takes progress, tag and red dot
 * from the same themes, so one matching kit is enough to light either mark. It can run again, as
 * CategoryItems calls it on each language change.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>The card of one kit category. A tap opens its kit list.</summary>
public sealed class KitCategoryItem : Component
{
    private const string IconFilePath = "TextureUI/KitCategoryPanel/KitCategoryPanel";

    public Image KitCategoryBg = null!;
    public Text KitCategoryName = null!;
    public Text CountText = null!;
    public Image Fill = null!;
    public SceneObject StatusObj = null!;
    public SceneObject RedObj = null!;

    private KitClassification curCategory;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void InitKitCategoryInfo(KitClassification categoryId)
    {
        if (categoryId == KitClassification.NONE) return;
        (curCategory, Name) = (categoryId, categoryId.ToString());
        var themes = Player.GetThemeDatasByKitClassification(categoryId).Values;
        var progress = KitProgress.Of(themes);
        // A category numbered 3 takes the sprite 3.png.
        KitCategoryBg.Sprite = KitLook.FindSprite(IconFilePath, $"{(int)categoryId}.png");
        KitCategoryName.Text = KitLook.NameOf(categoryId);
        (CountText.Text, Fill.FillAmount) = (progress.ToString(), progress.Ratio);
        StatusObj.SetActive(themes.Any(theme => HasActivityTag(theme.KitId)));
        RedObj.SetActive(themes.Any(theme => CharacterSublimationManager.Instance.IsRedDotByKitPanel(theme.KitId)));
    }

    public void OnKitCategoryClickBack() => UIManager.Instance.ShowUIWithInputData(GameState.KitUI, UIGroup.FIRST, curCategory);

    /// <summary>
    /// A kit in the daily gacha or the mystery store gets no activity tag, even when it is on the
    /// activity list.
    /// </summary>
    private static bool HasActivityTag(Kit kit) => Player.ActivityKitList.Contains((int)kit)
        && !DailyGachaManager.Instance.GetIsContainKit(kit) && !SecretDataManager.Instance.CurMysteryStoreKitId.Contains((int)kit);
}
