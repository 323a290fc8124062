/*
 * Switches the store between its tabs and loads the lists they need. ShowTabScrollView is the
 * centre: clicks, requests for goods, reopening and hidden tabs lead to it, and it shows one page,
 * sets the top bar and starts the load for that tab. List answers arrive through ShopAnswered and
 * go to the matching ShopList, or bring up the retry object on failure. Red dots are recomputed
 * whenever RedPointChanged is raised, which StoreFeatured does too.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Arena;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The store: its tabs. Every offer in it refreshes itself.</summary>
public sealed class StorePanel : Component, IReopens
{
    private const float TabDelay = 0.1f;

    /// <summary>
    /// Zero means that no goods were asked for. Nothing sets it back after a request, so
    /// WasSentToGoods stays true while this panel lives.
    /// </summary>
    private GoodsType wanted;

    public SceneObject ToggleRoot = null!;
    public SceneObject Pages = null!;
    public SceneObject RetryObj = null!;
    public SceneObject RedObj = null!;
    public SceneObject DiamondTabRedObj = null!;
    public SceneObject AutoFinishPropsPar = null!;
    public SceneObject DiamondPacks = null!;
    public StoreTopInfoUI TopBar = null!;
    public ShopList PropsShop = null!;
    public ShopList SecretContent = null!;
    public ArenaStorePanel ArenaShop = null!;
    public StoreEntityModelItem EntityModelItem = null!;
    public StoreTamberloItem TamberloItem = null!;

    public TabType CurrentTab { get; private set; } = TabType.None;

    /// <summary>Whether some feature asked for particular goods.</summary>
    public bool WasSentToGoods => wanted != 0;

    Func<bool> IReopens.Reopener
    {
        get
        {
            // Copied now, so the returned function reopens the tab that was current when it was
            // requested, even if CurrentTab changes afterwards.
            var tab = CurrentTab;
            return () =>
            {
                var panel = Panels.ShowUI(GameState.StorePanel);
                panel?.Get<StorePanel>()?.ShowTabScrollView(tab);
                // Reports false if the store could not be shown.
                return panel != null;
            };
        }
    }

    /// <summary>Turns to the tab that sells some goods, and scrolls to them once the list is laid out.</summary>
    public void OnProductTypeChanged(GoodsType goodsType)
    {
        wanted = goodsType;
        // Goods without a tab of their own fall to the last arm: Coin, for example, opens
        // CoinAndProp.
        var tab = goodsType switch
        {
            GoodsType.Diamond => TabType.Diamond,
            GoodsType.BattleAreaToken => TabType.Arena,
            GoodsType.MysteryToken => TabType.Secret,
            _ => TabType.CoinAndProp,
        };
        ShowTabScrollView(tab);
        // Drops a scroll still waiting from an earlier request, so two requests within the delay
        // give one scroll, to the later goods.
        CancelCalls(ScrollToWanted);
        CallLater(ScrollToWanted, TabDelay);
    }

    public void OnTypeBtnClick(TabType togType)
    {
        // Marked before the event is raised, since RefreshRedDots reads the state of the funds.
        SecretDataManager.Instance.MarkFundsSeen();
        StoreManager.Instance.RedPointChanged.Raise();
        ShowTabScrollView(togType);
    }

    public void ShowTabScrollView(TabType tab)
    {
        CurrentTab = tab;
        RetryObj.SetActive(false);
        // The values of TabType are child positions, so pages and toggles must keep the enum's
        // order, and each page needs a toggle with a Checkmark. Secret is 4, which shows the fifth
        // page; None is -1 and matches no page.
        for (var i = 0; i < Pages.Children.Count; i++)
        {
            Pages.Children[i].SetActive(i == (int)tab);
            ToggleRoot.Children[i].FindChild("Checkmark")!.SetActive(i == (int)tab);
        }

        TopBar.ShowCounters(tab);
        if (tab == TabType.Arena) OpenArenaShop();
        else if (tab == TabType.Secret) SendShopSelectReceiveRequest(SecretContent.Type);
        else if (tab == TabType.CoinAndProp && PropsShop.IsEmpty) SendShopSelectReceiveRequest(PropsShop.Type);
        else if (tab == TabType.Diamond) OpenDiamondTab();
    }

    public void SendShopSelectReceiveRequest(int type)
    {
        RetryObj.SetActive(false);
        // The second callback brings back the retry object that was hidden just above.
        RequestDialogs.WhenOnline(() => SecretDataManager.Instance.RequestSelectShopData(type), () => OfferReload(true));
    }

    public void HideTab(TabType tab)
    {
        ToggleRoot.Children[(int)tab].SetActive(false);
        // Hiding the tab in view would leave its page without a toggle, so the store moves to
        // Diamond.
        if (CurrentTab == tab) ShowTabScrollView(TabType.Diamond);
    }

    protected override void OnStart()
    {
        this.Listen(SecretDataManager.Instance.ShopAnswered, OnShopList);
        this.Listen(StoreManager.Instance.RedPointChanged, RefreshRedDots);
        this.Listen(PayMgr.Instance.ProductsReceived, () => HideIfOpen(GameState.Loading));
        // When the store was opened on CoinAndProp, ShowTabScrollView has already asked for this
        // list if it was empty.
        if (CurrentTab != TabType.CoinAndProp) SecretDataManager.Instance.RequestSelectShopData(PropsShop.Type);
        HideClosedOffers();
        // A tab chosen before the start, by the reopener or by a request for goods, is kept;
        // SubOrVip is only the default.
        if (CurrentTab == TabType.None) ShowTabScrollView(TabType.SubOrVip);
        StoreManager.Instance.RedPointChanged.Raise();
        NewDayReload.Add(this, Reload, () => !Panels.IsOpenPanel(GameState.Loading));
    }

    protected override void OnDestroyed() => StoreManager.Instance.RedPointChanged.Raise();

    private static bool HasList(TabType tab) => tab is TabType.SubOrVip or TabType.CoinAndProp or TabType.Secret;

    private void Reload()
    {
        SecretDataManager.Instance.RequestBuyShopGiftSelectData();
        SecretDataManager.Instance.RequestSelectShopData(PropsShop.Type);
        if (CurrentTab == TabType.Secret) SecretDataManager.Instance.RequestSelectShopData(SecretContent.Type);
    }

    private void OpenArenaShop()
    {
        var arena = ArenaManager.Instance;
        var state = arena.IsOpen();
        if (state == ArenaOpenState.OPEN)
        {
            ArenaShop.InitData();
            return;
        }

        // These two states also ask the server for a fresh one. The message still tells the state
        // read before that request.
        if (state is ArenaOpenState.CLIENT_VERSION_ISTOOLOW or ArenaOpenState.REMOTE_NOTOPNE) arena.RequestBattleAreaState();
        arena.ShowArenaUnlockMsg(state);
    }

    private void OpenDiamondTab()
    {
        FestivalManager.Instance.LoadDataFromServer();
        RefreshRedDots();
    }

    private void HideClosedOffers()
    {
        var (hasModel, hasTamberlo) = (EntityModelManager.Instance.IsOverAllActivated(), TamberloManager.Instance.IsOverAllActivated());
        EntityModelItem.Owner.SetActive(hasModel);
        TamberloItem.Owner.SetActive(hasTamberlo);
        // Both offers share this tab, so it stays while either of them is active.
        ToggleRoot.Children[(int)TabType.EntityModel].SetActive(hasModel || hasTamberlo);
        ToggleRoot.Children[(int)TabType.Arena].SetActive(ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN);
        // A city without an entry counts as locked.
        AutoFinishPropsPar.SetActive(PlayerData.CityLockState.TryGetValue(City.Swiss, out var city) && city.IsUnlocked);
        DiamondPacks.SetActive(IsPaymentEnabled);
    }

    private void RefreshRedDots()
    {
        RedObj.SetActive(SecretDataManager.Instance.HasRewardRedPoint() || SecretDataManager.Instance.HasNewSecretRed());
        DiamondTabRedObj.SetActive(FestivalManager.Instance.Data.giftType.Exists(card => card.type == GiftPackList.Claimable));
    }

    /// <summary>
    /// Tabs that HasList leaves out, such as Diamond, never show the retry object, even after a
    /// failure.
    /// </summary>
    private void OfferReload(bool hasFailed) => RetryObj.OrNone()?.SetActive(hasFailed && HasList(CurrentTab));

    private void OnShopList(RemoteCallBackState state, SelectShopResData? reply)
    {
        OfferReload(state != RemoteCallBackState.SUCCESS);
        if (reply?.data is not { } shop) return;
        if (shop.type == PropsShop.Type) PropsShop.Show(shop.itemList);
        else if (shop.type == SecretContent.Type && SecretContent.Show(shop.itemList) == 0) HideTab(TabType.Secret);
    }

    private void OnRetry()
    {
        if (CurrentTab == TabType.SubOrVip) SecretDataManager.Instance.RequestBuyShopGiftSelectData();
        SendShopSelectReceiveRequest(CurrentTab == TabType.Secret ? SecretContent.Type : PropsShop.Type);
    }

    private void ScrollToWanted()
    {
        // Other goods only get their tab opened; these two also bring the props list to its start.
        if (wanted is GoodsType.DailyGachaTimeTicket or GoodsType.LSKF_First_Piecev) PropsShop.ScrollToStart();
    }
}
