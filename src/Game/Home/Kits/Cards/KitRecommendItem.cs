using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>A small card that recommends one kit. A tap opens the kit detail screen.</summary>
public sealed class KitRecommendItem : Component
{
    public Image KitRecommendBg = null!;
    public Image KitRatiryOutImg = null!;
    public Image KitRarityIconImg = null!;
    public Text KitNameText = null!;
    public Sprite? neutralPicture;

    private Kit curKit;
    private BundlePicture? picture;

    public void InitKitRecommendInfo(Kit kit)
    {
        curKit = kit;
        if (kit == Kit.None) return;
        (picture ??= new BundlePicture(KitRecommendBg, neutralPicture))
            .ShowKit(kit, PlayerDataManager.Instance.IsAllLevelFinishedInKit(kit));
        KitLook.ShowRarity(kit, KitRatiryOutImg, KitRarityIconImg);
        KitNameText.Text = KitLook.NameOf(kit);
    }

    public void OnRecommendClickBack()
    {
        if (curKit == Kit.None) return;
        PlayerDataManager.Instance.currentKit = curKit;
        UIManager.Instance.ShowUI(GameState.KitInfoPanel);
    }

    protected override void OnDestroyed() => picture?.Release();
}
