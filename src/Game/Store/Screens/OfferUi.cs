/*
 * Wraps the managers for payment, goods, icons and panels in static helpers. Money goes through
 * Buy, which hands over to the payment manager; diamonds go through Exchange, which acts on the
 * result of the cost before it adds goods and calls back. Team and RewardOf turn ids into goods,
 * and Fly sends such goods to the places that CounterOf finds. Where a team id is not positive, or
 * a kit or level is unknown, the helpers give an empty list or text, so callers need no null
 * check.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The questions, purchases and reward flights that all store screens share.</summary>
internal static class OfferUi
{
    public static bool IsOnline => App.Current.Get<Device>().IsOnline;

    public static bool IsPaymentEnabled => ThirdPartDataManager.Instance.IsEnablePayInCN();

    public static Sprite? CityTicketIcon => IconManager.Instance.GetSpriteByIconName("icon_jipiao.png");

    /// <summary>The top bar of the home screen, if one is open.</summary>
    public static TopInfoUI? HomeBar => FindOpen<TopInfoUI>();

    /// <summary>
    /// Searches below the registered panels and returns the first match, or null if no panel holds
    /// one. Panels that are gone are skipped by OrNone.
    /// </summary>
    [ReturnsLive]
    public static T? FindOpen<T>()
        where T : Component =>
        Panels.PanelsByState.Values.Select(panel => panel.OrNone()?.GetBelow<T>()).FirstOrDefault(found => found != null);

    /// <summary>
    /// The confirmation is on by default; callers that have shown the price themselves can turn it
    /// off.
    /// </summary>
    public static void Buy(PayProductEnum product, PurchaseEnterType from = PurchaseEnterType.None, bool isNeedConfirm = true) =>
        PayMgr.Instance.BuyProduct(product, from, isNeedConfirm, true);

    public static string IdOf(PayProductEnum product) => PayMgr.Instance.GetProductIdByProductIdEnum(product);

    public static void Tell(string text, Action? onYes = null) =>
        RequestDialogs.Tell(text, onYes);

    public static void TellSuccess() => Tell(Texts.Get(TextId.PurchaseReady));

    public static void TellCode(int code, Action? onYes = null) => Tell(Texts.Failure(code), onYes);

    public static void Ask(string text, Action onYes) =>
        Panels.ShowDialog(new(text) { IsQuestion = true, OnYes = onYes });

    /// <summary>Offers the diamond pack that fits a price which the player cannot pay.</summary>
    public static void OfferDiamonds(int price) =>
        UserClassifyManager.Instance.ShowBuyDiamondDialog(price, pushScene: PushScene.Fortune_BuyDiamond, uiGroup: UIGroup.SECOND);

    /// <summary>Spends diamonds; the goods that they buy are booked by the server in the same request, and added here.</summary>
    public static void Exchange(int diamonds, int scene, GoodsItemData? goods, Action onPaid, Action? onRefused = null, int goodsScene = 1)
    {
        // Null tells that the diamonds buy no goods to be booked with the cost, and then none are
        // added in OnResult either.
        List<GoodsSynInitItem>? lines = goods is null ? null : [new() { type = (int)goods.Type, values = goods.Count }];
        PlayerData.CostGoods(GoodsType.Diamond, diamonds, OnResult, scene, lines);

        void OnResult(CostGoodsCallBackData result)
        {
            // A refused cost adds nothing and never reaches onPaid; a caller without onRefused
            // gets no word of it.
            if (!result.IsPaid)
            {
                onRefused?.Invoke();
                return;
            }

            // Added before onPaid, so that the callback already sees the new count.
            if (goods is not null) AddLocally(goods.Type, goods.Count, goodsScene);
            onPaid();
        }
    }

    public static Sprite? IconOf(GoodsType goods) => IconManager.Instance.GetSpriteByIconId(GoodItemsManager.Instance.GetIconId(goods));

    public static string NameOf(GoodsType goods) => GoodItemsManager.Instance.GetIconName(goods);

    public static List<GoodsItemData> Team(int teamId) => teamId > 0 ? GoodItemsManager.Instance.ParseGoodsTeamByIdToList(teamId) : [];

    /// <summary>
    /// A product without an entry for the player counts as reward 0, which Team turns into an empty
    /// list.
    /// </summary>
    public static List<GoodsItemData> RewardOf(PayProductEnum product) =>
        Team(PlayerData.GetPlayerHierarchyProduct(product)?.RewardID ?? 0);

    /// <summary>
    /// Null takes the gray material off again, so the same call serves both directions.
    /// </summary>
    public static void SetGray(Graphic graphic, bool isGray) => graphic.Material = isGray ? new Material("Custom/UI-Gray") : null;

    /// <summary>
    /// Stays silent when the game or its sound manager does not exist.
    /// </summary>
    public static void PlaySound(string name) => GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PlaySound(name);

    /// <summary>Lets goods fly to their counters in the top bar of the store or the home screen.</summary>
    public static void Fly(List<GoodsItemData> goods, Action? onArrived = null, int cityTickets = 0)
    {
        // ShowAnimation takes parallel lists. Building one list of flights first and splitting it
        // at the end keeps type, target, icon and count of an item at the same index.
        var flights = goods.ConvertAll(item =>
            (Type: Panels.GetAnimationTypeByGoodsType(item.Type), End: CounterOf(item.Type), Icon: IconOf(item.Type), Count: item.Count));
        // Tickets have no goods type here, so they fly to the counter for the default type and
        // bring their own icon.
        if (cityTickets > 0) flights.Add((CommonAnimationType.Air_Ticket, CounterOf(default), CityTicketIcon, cityTickets));
        Panels.ShowAnimation(
            flights.ConvertAll(flight => flight.Type), flights.ConvertAll(flight => flight.End), UIGroup.SECOND, onArrived,
            flights.ConvertAll(flight => flight.Icon!), flights.ConvertAll(flight => flight.Count));
    }

    /// <summary>
    /// Prefers the bar of the store, then that of the home screen. With neither open, the position
    /// of the first canvas serves, so a flight still has a target. On the home bar, goods other
    /// than diamonds and coins go to the player icon.
    /// </summary>
    public static Vector3 CounterOf(GoodsType goods)
    {
        if (FindOpen<StoreTopInfoUI>() is { } store) return store.CounterOf(goods);
        var bar = HomeBar;
        if (bar == null) return Panels.UiCanvasList[0].Owner.Position;
        return goods == GoodsType.Diamond ? bar.GetDiamondPos() : goods == GoodsType.Coin ? bar.GetCoinPos() : bar.GetPlayerIconPos();
    }

    /// <summary>Leaves the current screen for the page of a kit.</summary>
    public static void OpenKit(Kit kit)
    {
        // Set before the change of screen, so that the choice is in place when the page opens.
        PlayerData.CurrentKit = kit;
        Panels.GoTo(GameState.KitInfoPanel);
    }

    public static string KitName(Kit kit) => PlayerData.GetKitDataById(kit) is { } data ? Texts.Get(data.KitNameID) : "";

    public static string LevelName(PuzzleName level) =>
        PlayerData.GetLevelDataById(level) is { } data ? LanguageManager.Instance.GetInfoByLevelNameID(data.NameID) : "";
}
