/*
 * Loads the season and then the shop list, and shows the tab when the list has arrived. InitData
 * starts the chain once the player is online; Load fetches the season data if it is missing, and
 * the ShopAnswered signal leads to OnList, which builds the cards. A failure at either request
 * asks the player to try again from Load or to leave the store. A new day renews the season and
 * asks for the list again, which runs through the same OnList.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Arena;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The store's arena tab: the season's kit, the way to the kits of past seasons, and the rows of the token shop.</summary>
public sealed class ArenaStorePanel : Component
{
    public ArenaSeasonKit Season = null!;

    /// <summary>Holds the cards, one a line.</summary>
    public SceneObject Lines = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void InitData() => RequestDialogs.WhenOnline(Load, Leave);

    protected override void OnCreated()
    {
        this.Listen(Arena.ShopAnswered, (state, _) => OnList(state));
        // The banner is asked for again when the player comes back from one of the two screens
        // that this tab leads to.
        this.Listen(UIManager.PanelHidden, (_, closed) =>
        {
            if (closed is GameState.KitInfoPanel or GameState.ArenaLastSeasonsStorePanel) ShowAdBanner();
        });

        // A new week brings new limits, and a new season other prices.
        NewDayReload.Add(this, () => Arena.RenewSeason(Arena.RequestArenaShopList));
        // Hidden until OnList succeeds, so an empty tab is not seen while the requests run.
        Owner.SetActive(false);
    }

    private static void ShowAdBanner()
    {
        if (AdUserManager.Instance.GetIsShowAdBanner(IaaConfigType.BannerStore)) AdsMgr.Instance.ShowBannerAd();
    }

    /// <summary>The list's prices depend on the season, so that comes first.</summary>
    private void Load()
    {
        if (Arena.ArenaData is not null) Arena.RequestArenaShopList();
        else Arena.RequestBattleAreaGlobalData(OnArenaData, new() { AlertOnFailure = false, AlertWithoutNetwork = true });
    }

    private void OnArenaData(ArenaGloableMessageParse? season)
    {
        // The answer may arrive after the tab was closed; there is then nothing to fill and nobody
        // to ask.
        if (IsDestroyed) return;
        if (season is not null) Arena.RequestArenaShopList();
        else RequestDialogs.AskToRetry(TextId.RequestFailed, Load, Leave);
    }

    private void OnList(RemoteCallBackState state)
    {
        if (state != RemoteCallBackState.SUCCESS)
        {
            RequestDialogs.AskToRetry(TextId.RequestFailed, Load, Leave);
            return;
        }

        Owner.SetActive(true);
        Season.Show();
        // The cards are built after the tab is active and the season's kit is in place.
        this.OpenInSteps(ShowLines);
        if (Arena.CanShowDownGradeExchangePanel(out var group)) Arena.ShowDownGradeExchangePanel(group);
    }

    private void ShowLines()
    {
        var cards = Arena.GetArenaShopList().ConvertAll(row => new ArenaShopItemDataParam(row));
        // The way to past seasons comes first and has no row of its own; without past kits it is
        // left out.
        if (Arena.GetLastSeasonKitIds().Count > 0) cards.Insert(0, new(null, IsLastSeasonsKit: true));

        // Old cards go first, since the list can arrive more than once. The copy is needed because
        // destroying a card changes the children being walked.
        foreach (var line in Lines.Children.ToList()) line.DestroyNow();
        foreach (var card in cards)
            Resources.Load<SceneObject>("prefab/UI/Store/ArenaShopItem")!.Copy(Lines).Get<ArenaShopItem>()!.Init(card);
    }

    private void Leave()
    {
        // A guide that is open is hidden as well, as it would otherwise outlast the store it
        // points into.
        HideIfOpen(GameState.GuideForcePanel);
        Owner.GetAbove<StorePanel>()!.TopBar.CloseStore();
    }
}
