using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Pets;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Gives a product to the player, or hands it to the feature that sold it: for purchases and restores alike.</summary>
internal static class ProductGrants
{
    private const int PurchaseScene = 4;
    private const int PropsScene = 1;

    private static Dictionary<ProductHandler, Action<Purchase>> Handlers => new()
    {
        [ProductHandler.ScreenGoods] = bought => GrantTeam(bought),
        [ProductHandler.FullAccess] = GrantFullAccess,
        [ProductHandler.RemoveAds] = GrantRemoveAds,
        [ProductHandler.LimitedRemoveAds] = bought => StoreManager.Instance.PurchaseLimitBuySuccess(bought.Product),
        [ProductHandler.Props] = GrantProps,
        [ProductHandler.AutoFinish] = GrantAutoFinish,
        [ProductHandler.Materials] = GrantMaterials,
        [ProductHandler.AdTickets] = bought => GrantTeam(bought),
        [ProductHandler.Fund] = bought => SecretDataManager.Instance.BuySuccessCallBack(bought.Product),
        [ProductHandler.MonthCard] = _ => VipDataManager.Instance.BuyMonthCardSuccess(),
        [ProductHandler.Subscription] = GrantSubscription,
        [ProductHandler.Kit] = bought => PlayerData.UnLockKitLevelByKit((Kit)bought.Row.KitId),
        [ProductHandler.CoinKit] = CoinKitGrant.Grant,
        [ProductHandler.HuntOrCoinKit] = GrantHuntOrCoinKit,
        [ProductHandler.SkyDropGift] = bought => PushGiftManager.Instance.BuySkyDropGiftSuccess(bought.Id),
        [ProductHandler.StarterPack] = _ => GiftMananer.Instance.OnBuyGiftSuccess(ReturnGiftType.OneYuanGifgPackage),
        [ProductHandler.ReturnPack] = _ => GiftMananer.Instance.OnBuyGiftSuccess(ReturnGiftType.ReturnValueGiftPackage),
        [ProductHandler.ValuePack] = GrantValuePack,
        [ProductHandler.PuzzleModelBooster] = _ => RunningActivities.PuzzleModelEvent?.BuySpeedUpPackageSuccess(),
        [ProductHandler.RaceTowerBooster] = _ => ClimbTowerFastFuriousActivityManager.Instance.BuySpeedUpPackageSuccess(),
        [ProductHandler.TowerBooster] = GrantTowerBooster,
        [ProductHandler.TowerVouchers] = _ => RunningActivities.Tower?.BuyCardVolumeTicketSuccess(),
        [ProductHandler.FragmentTowerKit] = bought =>
            ClimbTowerFragmentActivityManager.Instance.BuyGiftSuccess(bought.Id, bought.IsRestore),
        [ProductHandler.DiversifiedTowerKit] = bought =>
            ClimbTowerDiversifiedActivityManager.Instance.BuyGiftSuccess(bought.Id, bought.IsRestore),
        [ProductHandler.WorldTourKit] = bought => ClimbTowerAroundWorldActivityManager.Instance.BuyGiftSuccess(bought.Id),
        [ProductHandler.WorldTourBooster] = _ => ClimbTowerAroundWorldActivityManager.Instance.BuySpeedUpPackageSuccess(),
        [ProductHandler.WorldTourVouchers] = _ => ClimbTowerAroundWorldActivityManager.Instance.BuyCardVolumeTicketSuccess(),
        [ProductHandler.FortuneBooster] = _ => FortuneManager.Instance.RecieveSpeedUpPackage(),
        [ProductHandler.WorkshopBooster] = _ => WorkShopManager.Instance.RecieveSpeedUpPackage(),
        [ProductHandler.WorkshopCoins] = _ => WorkShopManager.Instance.RecieveCoinPackage(),
        [ProductHandler.WorkshopKit] = GrantWorkshopKit,
        [ProductHandler.ComboKit] = bought => CombosPopManager.Instance.BuyGiftSuccess(bought.Id, bought.IsRestore),
        [ProductHandler.TreasureHunt] = GrantHunt,
        [ProductHandler.TravelDiaryKit] = bought => TravelDiaryManager.Instance.BuyGiftSuccess(bought.Id),
        [ProductHandler.ChampionshipKit] = bought => ChampionshipsManager.Instance.BuyKitSuccess(bought.Id, bought.IsRestore),
        [ProductHandler.ChampionshipGift] = bought => ChampionshipsManager.Instance.BuyGiftSuccess(bought.Id),
        [ProductHandler.StarChallengeKit] = bought => ChallengeStarManager.Instance.BuyGiftSuccess(bought.Id, bought.IsRestore),
        [ProductHandler.StarChallengeProps] = bought => ChallengeStarManager.Instance.BuyOtherPropsGiftSuccess(bought.Product),
        [ProductHandler.GraffitiPaint] = GrantPaint,
        [ProductHandler.AdventureDice] = GrantAdventureDice,
        [ProductHandler.DailyGachaPack] = GrantDailyGachaPack,
        [ProductHandler.GachaPet] = bought => GachaPetPack.Grant(bought.Product),
        [ProductHandler.CharacterGift] = GrantCharacterGift,
        [ProductHandler.Pet] = bought => PetDataManager.Instance.HandleBuyPetPackageSuccess(bought.Product, bought.IsRestore),
        [ProductHandler.PetPass] = bought => PetHomeBattleManager.Instance.HandleBuyPetPassPackageSuccess(bought.Product, bought.IsRestore),
        [ProductHandler.AnniversaryTime] = bought => AnniversaryManager.Instance.PurchaseLimitBuySuccess(bought.Product),
        [ProductHandler.AnniversaryKit] = bought =>
            FestivalManager.Instance.HandleBuyAnniversaryGiftSuccess(bought.Product, bought.IsRestore),
    };

    /// <summary>Answers the diamonds that a diamond pack gave.</summary>
    public static int Grant(Purchase bought)
    {
        var handler = HandlerOf(bought.Row);
        if (handler == ProductHandler.Diamonds) return GrantDiamonds(bought);

        Handlers.GetValueOrDefault(handler)?.Invoke(bought);
        if (bought.Row.AfKey is { Length: > 0 } key && !bought.IsRestore) OstrelMgr.Instance.SendAfData(key, "1");
        return 0;
    }

    public static ProductHandler HandlerOf(PlayerHierarchy_Product row) =>
        Enum.TryParse<ProductHandler>(row.Handler, out var handler) ? handler : ProductHandler.None;

    private static int GrantDiamonds(Purchase bought)
    {
        var diamonds = bought.Row.DiamondNum;
        AddLocally(GoodsType.Diamond, diamonds, PurchaseScene);
        PlayerData.SaveBuyDiamondNum(diamonds);
        if (PlayerData.GetPurchaseVoucherNum() > 0) PlayerData.SetPurchaseVoucherNum(0);
        return diamonds;
    }

    private static void GrantTeam(Purchase bought, int scene = 0)
    {
        foreach (var (type, count) in GoodItemsManager.Instance.ParseGoodsTeamByIdToDic(bought.Row.RewardID))
            AddLocally(type, count, scene);
    }

    private static void GrantFullAccess(Purchase bought)
    {
        PlayerData.UpdateFullAccessData(bought.IsRestore);
        PayMgr.Instance.FullAccessBought.Raise(bought.IsRestore);
    }

    private static void GrantRemoveAds(Purchase bought)
    {
        PlayerData.UpdateRemoveAdData();
        PayMgr.Instance.AdsRemoved.Raise(bought.IsRestore);
    }

    private static void GrantProps(Purchase bought)
    {
        AddLocally(GoodsType.Tip, bought.Row.GoodsNum, PurchaseScene);
        AddLocally(GoodsType.Delay, bought.Row.GoodsNum, PropsScene);
        PayMgr.Instance.PropsBought.Raise();
    }

    private static void GrantAutoFinish(Purchase bought)
    {
        GrantTeam(bought, PropsScene);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.auto_num, 1, bought.Row.GoodsNum);
    }

    private static void GrantMaterials(Purchase bought)
    {
        GrantTeam(bought);
        if (bought.Product is PayProductEnum.Charactor_UpLevel_Material1 or PayProductEnum.Charactor_UpStar_Material1)
            SecretDataManager.Instance.BuySuccessCallBack(bought.Product);
    }

    private static void GrantSubscription(Purchase bought)
    {
        if (bought.IsRestore) SubscriptionDataManager.Instance.RecoverSuccess(bought.Answer);
        else SubscriptionDataManager.Instance.BuySuccess(bought.Answer);
    }

    private static void GrantHuntOrCoinKit(Purchase bought)
    {
        if (TreasureHuntManager.Instance.IsHuntProduct(bought.Id)) TreasureHuntManager.Instance.BuyGiftSuccess(bought.Id);
        else CoinKitGrant.Grant(bought);
    }

    private static void GrantHunt(Purchase bought)
    {
        GrantTeam(bought);
        TreasureHuntManager.Instance.BuyGiftSuccess(bought.Id);
    }

    private static void GrantPaint(Purchase bought)
    {
        GrantTeam(bought);
        GraffitiChamberManager.Instance.BuyRefuelBagSuccess();
    }

    private static void GrantAdventureDice(Purchase bought)
    {
        GrantTeam(bought);
        AdventureManager.Instance.BuyGiftSuccess();
    }

    private static void GrantDailyGachaPack(Purchase bought)
    {
        GrantTeam(bought);
        DailyGachaManager.Instance.BuySpecialPackageSuccess();
    }

    private static void GrantValuePack(Purchase bought)
    {
        if (bought.IsRestore) PlayerData.UnLockKitLevelByKit(GiftMananer.Instance.GetValueGifgPackageKit());
        else GiftMananer.Instance.OnBuyGiftSuccess(ReturnGiftType.ValueGifgPackage);
    }

    private static void GrantTowerBooster(Purchase bought)
    {
        var (delays, tickets, vouchers) = bought.Product switch
        {
            PayProductEnum.ClimbTowerCommonSpeedUpPackageId0 => (3, 2, 1),
            PayProductEnum.ClimbTowerCommonSpeedUpPackageId1 => (8, 2, 3),
            _ => (8, 4, 6),
        };
        RunningActivities.Tower?.BuySpeedUpPackageSuccess(delays, tickets, vouchers);
    }

    private static void GrantWorkshopKit(Purchase bought)
    {
        WorkShopManager.Instance.BuyWorkShopKitSuccess(bought.Id, bought.IsRestore);
        if (!bought.IsRestore) OstrelMgr.Instance.SendAfData($"theme_{WorkShopManager.Instance.GetReportUnLockKeyWords()}", "1");
    }

    private static void GrantCharacterGift(Purchase bought)
    {
        GrantTeam(bought);
        CharactorDataManager.Instance.ClearSsrCharactorGiftLeftTime();
    }
}
