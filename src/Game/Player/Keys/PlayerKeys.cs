/*
 * Gives each stored value of the player one typed accessor that fixes its key name, its store and
 * the value read while nothing is stored. Values that exist once are static fields. Values that
 * exist per level, city, kit or tower come from methods that build the key from the argument and
 * return a new accessor on each call; accessors with the same name reach the same value, as
 * ScreenFlags shows by writing a guide flag through one and reading it through another. Most such
 * keys contain the name of an enum member, so renaming a member cuts players off from what they
 * have stored.
 */
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Player;

/// <summary>The stored keys of the player's data. Saved games depend on every name, spelling included.</summary>
internal static class PlayerKeys
{
    /// <summary>
    /// Short names for the table below; an accessor that names no store gets the default of its
    /// type.
    /// </summary>
    private const KeyStore Account = KeyStore.Account;
    private const KeyStore Device = KeyStore.Device;

    // Goods.
    public static readonly StoredInt Diamonds = new("bren_diamond");
    /// <summary>
    /// GoodsTable maps both Coin and CoinMul to this key, so saving a count of either kind replaces
    /// the same number.
    /// </summary>
    public static readonly StoredInt Coins = new("bren_coin");
    /// <summary>
    /// The fallback counts only while nothing is stored, so changing the constant does not alter
    /// the tips of players who have a saved count.
    /// </summary>
    public static readonly StoredInt Tips = new("TipsNum", fallback: PlayerDataManager.TipsDefaultValue);
    /// <summary>
    /// Like the other stored goods, a negative number is loaded as 0 by LoadStoredGoods.
    /// </summary>
    public static readonly StoredInt Delays = new("UpstairDelayGoods");
    public static readonly StoredInt DiamondsBought = new("PayBuyDiamond");
    public static readonly StoredText UnansweredRequests = new("UnansweredGoodsRequests");
    public static readonly StoredText DailySync = new("TodayRefreshGoodsDataTimeKey", Account);

    // Login.
    public static readonly StoredBool IsNewUser = new("isNewUserStr", fallback: true);
    public static readonly StoredInt HasLoggedIn = new("FirstLoginStatus");
    public static readonly StoredInt Channel = new("channel");
    public static readonly StoredInt LevelTotal = new("LevelAllCount");
    public static readonly StoredDate Installed = new("gameSetupTime", Device);
    public static readonly StoredDate LastStart = new("lastGameStartUpTime");
    public static readonly StoredInt StartsToday = new("gameStartUpTimes", Device);

    // Plane tickets and cities.
    public static readonly StoredInt Tickets = new("CurrentTheTicketCount", fallback: 2);
    public static readonly StoredInt TicketsBought = new("lastTimeBuyTicketCount");
    public static readonly StoredDate TicketsRefilled = new("lastGetTheTicketCountTime");
    public static readonly StoredDate TicketPurchasesReset = new("lastBuyTheTicketCountTime");
    public static readonly StoredBool TicketsOffered = new("IsFirstShowTicketsWindow");
    /// <summary>
    /// Reads true until false is stored, so a new player passes the first check.
    /// </summary>
    public static readonly StoredBool FirstUnlockAnimation = new("firsTimeEnterUnlockAnimation", fallback: true);
    /// <summary>
    /// The fallback of -1 keeps an empty key apart from a stored 0.
    /// </summary>
    public static readonly StoredInt NewestCity = new("newUnlockCityIndexKey", fallback: -1);

    // Counters of achievements.
    public static readonly StoredInt PropsUsed = new("usePropCountStr");
    public static readonly StoredInt LevelsComplete = new("levelCompleteStr");
    /// <summary>
    /// A key of its own beside LevelsComplete; writing one count leaves the other as it was.
    /// </summary>
    public static readonly StoredInt LevelsCompleteRecounted = new("levelCompleteNewStr");
    public static readonly StoredInt Characters = new("AchiBabyControlStateKey");
    public static readonly StoredInt SecondForms = new("AchiFashionPersonStateKey");
    public static readonly StoredInt KitsUnlocked = new("AchiThemeControlStateKey");
    public static readonly StoredInt SsrKitsUnlocked = new("AchiLoveSSRStateKey");
    public static readonly StoredInt KitsComplete = new("kitCompleteStr");
    public static readonly StoredInt CitiesComplete = new("cityCompleteStr");
    public static readonly StoredInt CitiesFinished = new("cityAllLevelCompleteStr");
    public static readonly StoredInt FirstWorldCitiesFinished = new("firstWorldCityCompleteStr");
    public static readonly StoredInt SecondWorldCitiesFinished = new("secondWorldCityCompleteStr");

    // Allowances.
    public static readonly DailyCount NewLevelsToday = new("DailyAdLevelCompleteNumKey");
    /// <summary>
    /// DailyCount stores the day with the number, so this needs no reset at midnight.
    /// </summary>
    public static readonly DailyCount AdPanelsToday = new("DailyPopAdPanelNumKey");
    public static readonly StoredText FirstStartToday = new("firstTimeToday", Device);
    /// <summary>
    /// A plain number without a day, unlike the DailyCount fields: the 10 is read only while the
    /// key is empty, and a new date alone does not bring it back.
    /// </summary>
    public static readonly StoredInt AdCoinsLeft = new("AdGetCoinCountStr", Device, 10);
    /// <summary>
    /// Holds no day either, so a new date alone does not restore the 3.
    /// </summary>
    public static readonly StoredInt LotteriesLeft = new("LotteryGetCoinCountStr", Device, 3);
    public static readonly StoredInt AdCoinOffers = new("showAdRewardCoinCountStr", Device);
    /// <summary>
    /// Starts at the maximum for a player with nothing stored.
    /// </summary>
    public static readonly StoredInt HelpsLeft = new("helpMeMaxNumKey", fallback: PlayerDataManager.HelpMeMaxNum);
    public static readonly StoredInt Shares = new("NumberOfSharePuzzleResult");
    public static readonly StoredDate LastShare = new("LastTimeOfSharePuzzleResult");

    // Purchases and ads.
    public static readonly StoredInt BoughtRemoveAds = new("buyRemoveAdKey");
    public static readonly StoredInt BoughtFullAccess = new("buyGiftPackageKey");
    public static readonly StoredInt NoInterstitials = new("adInterstitialKey");
    public static readonly StoredInt NoRewardedVideos = new("adRewardVideoKey");
    public static readonly StoredInt Vouchers = new("purchaseVoucherNumKey");
    public static readonly StoredInt EuropeStreetUnlocked = new("isUnlockEuropeStreetKey");
    public static readonly StoredInt VipLevelsUnlocked = new("resetLevelByVipDataKey");
    public static readonly StoredInt WasVip = new("IsVipAndMonthCardPlayerKey");
    public static readonly StoredInt AdsSinceOffer = new("ShowInterstitialAdCountKey", Account);
    public static readonly StoredInt BannerShownToday = new("popStoreBannerKey", Device);

    /// <summary>
    /// Level ids joined by underscores, so "46_48_54" lists levels 46, 48 and 54. The fallback is
    /// not sorted (110, 113 and 114 follow 142), so code should not rely on the order. Once a list
    /// has been stored it replaces this one entirely, and later additions here do not reach that
    /// player.
    /// </summary>
    public static readonly StoredText FullAccessLevels = new(
        "unLockDiamondLevelIds",
        fallback: "46_48_54_57_64_75_76_77_81_93_109_117_118_119_121_122_123_129_130_134_135_136_140_141_142_110_113_114");

    // Climb-tower levels that were left during a video or a purchase.
    public static readonly StoredFloat TowerTimeLeft = new("climbTowerLeftTimeBase", Account);
    /// <summary>
    /// The keys of this group carry no level name, so they have room for one interrupted level at a
    /// time; a second one overwrites the first.
    /// </summary>
    public static readonly StoredInt TowerVideoType = new("climbTowerTypeBase", Account);
    public static readonly StoredInt TowerReviveVideo = new("ClimbTowerVideoRelieveKey", Account);
    public static readonly StoredText TowerPiecesLeft = new("ClimbTowerLevelLeftPieceKey", Account);

    // Screens.
    public static readonly StoredInt LastLevel = new("lastLevelStr", Account);
    public static readonly StoredInt MyWorldVisits = new("EnterMyWorldTimesKey", Account);
    public static readonly StoredInt KitInfoGuide = new("kitInfoGuide", Account);
    /// <summary>
    /// An integer used as a flag: ScreenFlags reads it through IsSet.
    /// </summary>
    public static readonly StoredInt PinchGuideDone = new("IsHandFinishScaleSceneGuild", Account);
    public static readonly StoredInt DragGuideDone = new("IsHandFinishDragSceneGuild", Account);
    public static readonly StoredInt ActivityFromLevel = new("IsActivityFromBattle", Device);
    /// <summary>
    /// ScreenFlags resets this by removing the key, not by storing an empty text.
    /// </summary>
    public static readonly StoredText ShownInCycle = new("showInCycleStr", Device);
    public static readonly StoredText RecentKits = new("PlayerRecentRecord", Account);

    // The own world.
    public static readonly StoredText World = new("CurrentPlayerWorldDataKey", fallback: nameof(PuzzleName.Windmill));
    /// <summary>
    /// The field and its key name opposite states, so check how callers read the number before
    /// changing its sense.
    /// </summary>
    public static readonly StoredInt WorldStandsStill = new("QMS_AutoRotation", Account);
    public static readonly StoredText WorldView = new("QMS_Transform_1", Account);

    // The cheat flag.
    public static readonly StoredBool IsCheating = new("AC_ICP");
    /// <summary>
    /// With no reason stored this reads -1, which keeps it apart from a code of 0.
    /// </summary>
    public static readonly StoredInt CheatReason = new("Cheat_Reason_code", fallback: -1);

    /// <summary>
    /// The name of the level comes first with no separator: Windmill gives "WindmillFinishStatus".
    /// </summary>
    public static StoredInt LevelFinished(PuzzleName level) => new($"{level}FinishStatus");

    public static StoredInt LevelUnlocked(PuzzleName level) => new($"{level}unlockBase");

    public static StoredText LevelProgress(PuzzleName level) => new($"{level}Progress", Account);

    public static StoredText LevelTips(PuzzleName level) => new($"{level}tipCountBase", Account);

    /// <summary>
    /// This key has an underscore after the level, unlike LevelProgress and LevelTips:
    /// "Windmill_currentLevelTimeKey".
    /// </summary>
    public static StoredFloat LevelTime(PuzzleName level) => new($"{level}_currentLevelTimeKey");

    /// <summary>
    /// Built from the level's number, not its enum name: 46 gives "OneClickStitching_46". It
    /// outlasts a renamed level but not a renumbered one.
    /// </summary>
    public static StoredInt LevelStitched(int level) => new($"OneClickStitching_{level}");

    public static StoredInt LevelKitGuide(PuzzleName level) => new($"{level}kitGuideBase", Account);

    /// <summary>The levels of a climb tower that have a record.</summary>
    public static StoredText TowerLevels(PuzzleLevelEnterType tower) => new(tower switch
    {
        PuzzleLevelEnterType.ClimbTowerFragment => "climbTowerFragmentSaveLevelIdsKey",
        PuzzleLevelEnterType.ClimbTowerAroundWorld => "climbTowerAroundWorldSaveLevelIdsKey",
        _ => "climbTowerDiversifiedSaveLevelIdsKey",
    }, Account);

    /// <summary>
    /// Separate from LevelProgress, so playing a level in a tower leaves its normal progress alone.
    /// The key names the level but not the tower, so towers that share a level share this value,
    /// while TowerLevels keeps a list per tower.
    /// </summary>
    public static StoredText TowerProgress(PuzzleName level) => new($"{level}_climbTowerBase", Account);

    public static StoredFloat TowerTime(PuzzleName level) => new($"{level}_climbTowerTimeBase", Account);

    public static StoredBool CityUnlocked(City city) => new($"{city}UnlcokState");

    /// <summary>
    /// Independent of CityUnlocked: storing one flag does not set the other, which is why
    /// UnlockAllCity marks both.
    /// </summary>
    public static StoredBool CityUnlockable(City city) => new($"{city}CanUnlcokState");

    /// <summary>
    /// Takes the city as a number, where the two keys above use its enum name: 3 gives
    /// "cityCompleteIdsStr3".
    /// </summary>
    public static StoredText CityCompletion(int city) => new($"cityCompleteIdsStr{city}");

    public static StoredInt KitUnlocked(Kit kit) => new($"AchieveThemeUnLockKey_{kit}");

    /// <summary>
    /// Shares its prefix with the total in SsrKitsUnlocked; only the underscore and the kit's name
    /// keep this per-kit value from overwriting that count.
    /// </summary>
    public static StoredInt SsrKitUnlocked(Kit kit) => new($"AchiLoveSSRStateKey_{kit}");

    public static StoredInt KitReported(Kit kit) => new($"KitReportThinkDataKey_{kit}");
}
