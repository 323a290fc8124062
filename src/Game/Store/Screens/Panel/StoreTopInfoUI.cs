/*
 * Keeps the store's top bar up to date and tells flying goods where to land. StorePanel calls
 * ShowCounters on each tab change, which picks the visible counters and then fills them through
 * Refresh. Refresh also runs when the player's goods or the arena data change. When goods arrive,
 * PlayAssetAnimation turns each kind into an end point by way of CounterOf and hands the data to
 * the panels.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Arena;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The store's top bar: the counters of the shown tab, and the way back.</summary>
public sealed class StoreTopInfoUI : Component
{
    public Text GoldNum = null!;
    public Text DiamondNum = null!;
    public Text GoodsNum = null!;
    public Text ArenaTokenNumText = null!;
    public Text ArenaToken2NumText = null!;
    public Text TierNameTxt = null!;
    public Image TierImg = null!;
    public Image TierStarNumImg = null!;
    public SceneObject GoldPlacer = null!;
    public SceneObject DiamondImg = null!;
    public SceneObject BackBtn = null!;
    public SceneObject GoldParent = null!;
    public SceneObject DiamondParent = null!;
    public SceneObject TopSecretInfo = null!;
    public SceneObject ArenaInfo = null!;

    /// <summary>
    /// Goods without a visible counter end at the back button. That includes MysteryToken while
    /// TopSecretInfo is inactive.
    /// </summary>
    public Vector3 CounterOf(GoodsType goods) => goods switch
    {
        GoodsType.Diamond => DiamondImg.Rect!.WorldCentre,
        GoodsType.Coin => GoldPlacer.Rect!.WorldCentre,
        GoodsType.MysteryToken when TopSecretInfo.IsActive => TopSecretInfo.Rect!.WorldCentre,
        _ => BackBtn.Rect!.WorldCentre,
    };

    public void ShowCounters(TabType tab)
    {
        // The arena tab alone is not enough: while the arena is closed, the bar keeps the gold
        // and, with payment enabled, the diamond counter.
        var isArena = tab == TabType.Arena && ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN;
        GoldParent.SetActive(!isArena);
        DiamondParent.SetActive(!isArena && IsPaymentEnabled);
        TopSecretInfo.SetActive(tab == TabType.Secret);
        ArenaInfo.SetActive(isArena);
        // Has to follow the switches above, because Refresh fills the arena part only if ArenaInfo
        // is active.
        Refresh();
    }

    public void Refresh()
    {
        GoldNum.Text = Texts.Number(PlayerData.GetGoods(GoodsType.Coin));
        DiamondNum.Text = Texts.Number(PlayerData.GetGoods(GoodsType.Diamond));
        GoodsNum.Text = Texts.Number(PlayerData.GetGoods(GoodsType.MysteryToken));
        if (ArenaInfo.ActiveSelf) RefreshArena(ArenaManager.Instance);
    }

    public void OnClickDiamondAddCallBack() => PlayerData.OnGoToShopStore(GoodsType.Diamond);

    public void OnClickGoldAddCallBack() => PlayerData.OnGoToShopStore(GoodsType.Coin);

    public void CloseStore()
    {
        Panels.Back(GameState.StorePanel);
        TravelDiaryManager.Instance.Refresh();
    }

    protected override void OnCreated()
    {
        // Without payment the gold counter stays but loses its add button, while ShowCounters
        // hides the diamond counter entirely.
        GoldParent.FindDeep("AddBtn")!.SetActive(IsPaymentEnabled);
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => Refresh());
        this.Listen(UIManager.Instance.GoodsArrived, PlayAssetAnimation);
        this.Listen(ArenaManager.Instance.DataRefreshed, Refresh);
    }

    private void RefreshArena(ArenaManager arena)
    {
        // A tier without a table row counts as 0 stars, which hides the star image below instead
        // of asking for a sprite.
        var stars = Tables.BattleArea_ArenaPlayerTier.GetBeanById(arena.FrontSeasonArenaLevel)?.StartLevel ?? 0;
        TierImg.Sprite = arena.GetSpriteByTierId(arena.FrontSeasonArenaLevel);
        TierImg.Owner.SetActive(TierImg.Sprite != null);
        TierNameTxt.Text = arena.GetTierNameById(arena.FrontSeasonArenaLevel);
        TierStarNumImg.Owner.SetActive(stars > 0);
        if (stars > 0) TierStarNumImg.Sprite = arena.GetTierSpriteByStar(stars);
        ArenaTokenNumText.Text = Texts.Number(arena.GetCurrentTokens());
        ArenaToken2NumText.Text = Texts.Number(arena.GetToken2());
    }

    private void PlayAssetAnimation(UIManager.ShowAnimationData data)
    {
        // ConvertAll keeps order and count, so each end point stays at the index of its animation
        // type. Types other than Diamond and Coin are mapped to Tip, for which CounterOf gives the
        // back button.
        data.EndPos = data.CommonAnimationTypes.ConvertAll(type => CounterOf(type switch
        {
            CommonAnimationType.Diamond => GoodsType.Diamond,
            CommonAnimationType.Coin => GoodsType.Coin,
            _ => GoodsType.Tip,
        }));
        Panels.ShowAnimation(data);
    }
}
