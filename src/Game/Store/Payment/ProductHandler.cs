namespace Brenvale.Game.Store;

/// <summary>Who grants a product: the column Handler of the product table.</summary>
public enum ProductHandler
{
    /// <summary>Only the steps that follow every purchase.</summary>
    None,

    /// <summary>Never sold: its price is shown struck out.</summary>
    PriceOnly,

    /// <summary>The goods team of its row. The selling screen only shows the goods: what it added could be lost by a kill.</summary>
    ScreenGoods,

    /// <summary>Claimed from the server with its receipt.</summary>
    SaleGift,
    Diamonds,
    FullAccess,
    RemoveAds,
    LimitedRemoveAds,
    Props,
    AutoFinish,
    Materials,
    AdTickets,
    Fund,
    MonthCard,
    Subscription,
    Kit,
    CoinKit,
    HuntOrCoinKit,
    SkyDropGift,
    StarterPack,
    ReturnPack,
    ValuePack,
    PuzzleModelBooster,
    RaceTowerBooster,
    TowerBooster,
    TowerVouchers,
    FragmentTowerKit,
    DiversifiedTowerKit,
    WorldTourKit,
    WorldTourBooster,
    WorldTourVouchers,
    FortuneBooster,
    WorkshopBooster,
    WorkshopCoins,
    WorkshopKit,
    ComboKit,
    TreasureHunt,
    TravelDiaryKit,
    ChampionshipKit,
    ChampionshipGift,
    StarChallengeKit,
    StarChallengeProps,
    GraffitiPaint,
    AdventureDice,
    DailyGachaPack,
    GachaPet,
    CharacterGift,
    Pet,
    PetPass,
    AnniversaryTime,
    AnniversaryKit,
}
