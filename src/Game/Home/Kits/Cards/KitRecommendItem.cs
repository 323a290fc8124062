/*
 * Keeps the kit of a recommendation card, paints its picture, rarity and name, and on a tap makes
 * it the player's current kit before opening the detail screen.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>A small card that recommends one kit. A tap opens the kit detail screen.</summary>
public sealed class KitRecommendItem : Component
{
    public Image KitRecommendBg = null!;
    public Image KitRarityOutImg = null!;
    public Image KitRarityIconImg = null!;
    public Text KitNameText = null!;
    public Sprite? NeutralPicture;

    private Kit curKit;
    private BundlePicture? picture;

    public void InitKitRecommendInfo(Kit kit)
    {
        curKit = kit;
        // None is stored but not painted, so the card keeps its old look while taps do nothing.
        if (kit == Kit.None) return;
        (picture ??= new BundlePicture(KitRecommendBg, NeutralPicture))
            .ShowKit(kit, PlayerDataManager.Instance.IsAllLevelFinishedInKit(kit));
        KitLook.ShowRarity(kit, KitRarityOutImg, KitRarityIconImg);
        KitNameText.Text = KitLook.NameOf(kit);
    }

    public void OnRecommendClickBack()
    {
        if (curKit == Kit.None) return;
        // Set first, because the detail screen reads its kit from here.
        PlayerDataManager.Instance.CurrentKit = curKit;
        UIManager.Instance.ShowUI(GameState.KitInfoPanel);
    }

    protected override void OnDestroyed() => picture?.Release();
}
