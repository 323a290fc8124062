using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>
/// The timed gifts that the game offers by itself. <see cref="SaleGiftRecords"/> keeps their showings and purchases,
/// <see cref="SaleGiftTriggers"/> and <see cref="RoleGiftTriggers"/> open them.
/// </summary>
public sealed class SaleGiftManager : InnerSingleton<SaleGiftManager>
{
    /// <summary>The ids under which the screens of all gifts list the sky-drop offer and the anniversary gift.</summary>
    public const int SkyDialogConfigId = 1001;
    public const int AnniverGiftDialogConfigId = 1002;

    /// <summary>Added to a gift's id, it is the analytics scene of its goods.</summary>
    public const int BaseThinkingValue = 10000;
    private const int CityTickets = 1;

    private static readonly StoredText cache = new("SaleGiftConfigDataKey", KeyStore.Account);

    public Signal<RemoteCallBackState, SaleGiftResData?> GiftsAnswered { get; } = new();
    public Signal<RemoteCallBackState, SaleGiftRewardResData?> RewardAnswered { get; } = new();
    public Signal<int> DialogClosed { get; } = new();
    public Signal GiftBought { get; } = new();
    private bool isInited;

    /// <summary>Highest priority first.</summary>
    public List<SaleGiftData> Gifts { get; private set; } = [];

    public void Init()
    {
        if (isInited) return;
        isInited = true;
        Adopt(GetLastStoreConfigData()?.data?.configList is { Count: > 0 } cached
            ? cached
            : Tables.GiftBagSales_GiftBagSale.GetAllBeans().Select(SaleGiftData.Of));
        PopupWindowManager.Instance.Offer(GameState.SaleGiftDialog, this.TryShowPopUp, true);
    }

    public void LoadDataFromServer() => RequestSaleGiftConfigData();

    public SaleGiftResData? GetLastStoreConfigData() => cache.ReadRecord<SaleGiftResData>();

    public SaleGiftData? GetSaleGiftDataById(int configId) => Gifts.Find(gift => gift.id == configId);

    public void RequestSaleGiftConfigData() => StoreRequest.Send<SaleGiftResData, SaleGiftConfigData>(
        NetMessageId.SALE_GIFT_CONFIG_DATA, null, StoreRequest.Quiet with { ShowLoading = false }, reply =>
        {
            if (reply?.data is { configList.Count: > 0 } data)
            {
                cache.Value = Json.Write(reply);
                Adopt(data.configList);
            }

            GiftsAnswered.Announce(reply);
        });

    public void RequestSaleGiftRewardData(int configId) =>
        Claim(configId, StoreRequest.Chosen, reply =>
        {
            if (reply is { code: NetWorkErrorCode.OK } && GetSaleGiftDataById(configId) is { } gift)
            {
                // The payment has already given the city tickets of a gift for money.
                var isPaidWithMoney = (SaleGiftBuyType)gift.buyType is SaleGiftBuyType.Iap or SaleGiftBuyType.HierarchyIap;
                this.BuySuccessWithConfigIdAddToBuyList(configId, isPaidWithMoney ? "" : gift.clientRewards);
            }

            RewardAnswered.Announce(reply);
        });

    /// <summary>Whether a triggered gift opens, and which gift of its type is shown then.</summary>
    public bool CanShowSaleGiftById(int configId, out int needShowId)
    {
        needShowId = 0;
        var count = this.GetSaleGiftShownCount(configId);
        if (GetSaleGiftDataById(configId) is not { isRemove: not 1 } gift) return false;

        var other = GetHadShownAndActiveGiftWithSameGiftType(gift.giftType, configId);
        needShowId = other > 0 ? other : configId;
        return count < gift.cycleLimit && (other > 0 || count < 1 || !this.IsSaleGiftHaveTimeLeft(configId));
    }

    /// <summary>Another gift of the type that is on offer; -1 when there is none.</summary>
    public int GetHadShownAndActiveGiftWithSameGiftType(int giftType, int currentId) => Gifts.Find(gift =>
        gift.giftType == giftType && gift.id != currentId
        && this.GetSaleGiftShownCount(gift.id) > 0 && this.GetIsSaleGiftActivated(gift.id))
        ?.id ?? -1;

    /// <summary>Records the gifts that a product buys and grants their city tickets.</summary>
    public void HandleBuySuccessLogic(PayProductEnum productEnum, string productId)
    {
        foreach (var gift in BoughtWith(productEnum, productId)) this.BuySuccessWithConfigIdAddToBuyList(gift.id, gift.clientRewards);
    }

    /// <summary>Grants the city tickets of "type_count|type_count"; other types are only shown.</summary>
    public void HandleOnClientRewards(string? clientRewards)
    {
        foreach (var reward in (clientRewards ?? "").Split('|'))
        {
            if (IdList.Parse(reward) is not [CityTickets, var count, ..]) continue;
            PlayerData.CurrentTheTicketCount = PlayerKeys.Tickets.Value += count;
            PlayerData.TicketsChanged.Raise(PlayerData.CurrentTheTicketCount);
        }
    }

    public void ShowSaleGiftDialog(SaleGiftPanelData? panelData)
    {
        if (panelData is not null) TryShow(GameState.SaleGiftDialog)?.Get<SaleGiftDialog>()?.Init(panelData);
    }

    public Sprite? GetSpriteByIconNameFromIcon(string iconName) =>
        ResourcesManager.FindSprite("TextureUI/GiftPackage/GiftPackage1", iconName);

    /// <summary>Claims the goods of the gifts that a product buys, unless an open dialog waits to do that.</summary>
    internal void ClaimUnlessAwaited(PayProductEnum product, string productId)
    {
        if (RewardAnswered.HasListeners) return;
        foreach (var gift in BoughtWith(product, productId)) ClaimPaid(gift.id);
    }

    internal static void ClaimPaid(int configId) => Claim(configId, SendOptions.Silent, _ => { });

    private static void Claim(int configId, SendOptions options, Action<SaleGiftRewardResData?> onReply)
    {
        var scene = BaseThinkingValue + configId;
        StoreRequest.Send<SaleGiftRewardResData, SaleGiftRewardData>(
            NetMessageId.SALE_GIFT_REWARD_DATA, new SaleGiftRewardReqData { id = configId },
            options with { Scenes = new(scene, scene, scene) }, onReply);
    }

    /// <summary>Every gift whose place pushes the product, up to the first gift that has it as its own.</summary>
    private IEnumerable<SaleGiftData> BoughtWith(PayProductEnum product, string productId)
    {
        foreach (var gift in Gifts)
        {
            var isOwnProduct = (SaleGiftBuyType)gift.buyType == SaleGiftBuyType.Iap && gift.buyVar == (int)product;
            var isPushed = (SaleGiftBuyType)gift.buyType == SaleGiftBuyType.HierarchyIap
                && PlayerHierarchyHelper.GetPushProducts((PushScene)gift.buyVar).Exists(offer => offer.ProductId == productId);
            if (isOwnProduct || isPushed) yield return gift;
            if (isOwnProduct) yield break;
        }
    }

    private void Adopt(IEnumerable<SaleGiftData> gifts)
    {
        Gifts = [.. gifts.OrderByDescending(gift => gift.priority)];
        if (!Channel.IsHardCodeChannel()) return;
        foreach (var gift in Gifts.Where(gift => (SaleGiftBuyType)gift.buyType == SaleGiftBuyType.Ad)) gift.isRemove = 1;
    }
}
