using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>
/// The player's progress while the game runs: its tables, counters and events. The operations on them are extension members,
/// one class for each subject; the README in this folder lists them.
/// </summary>
public sealed class PlayerDataManager : InnerSingleton<PlayerDataManager>
{
    /// <summary>The tips of a new player.</summary>
    public const int TipsDefulatValue = 1;

    /// <summary>The diamond price of the first plane ticket of a day.</summary>
    public const int TickInitialCrystalCount = 20;

    /// <summary>After so many days away a player counts as returning.</summary>
    public const int ReturnPlayerMaxDays = 14;

    /// <summary>From so many finished levels on, activities may open their panels over every main screen.</summary>
    public const int Show_Activity_Need_Level_Num = 40;

    public const int helpMeMaxNum = 5;

    private static readonly AppLocal<Signal<City>> cityFinished = new(() => new());
    private static readonly AppLocal<Signal> dataRefreshed = new(() => new());

    // Tables, in the order in which the game shows them.
    public readonly Dictionary<PuzzleName, LevelData> levelDataDic = [];
    public readonly Dictionary<City, LevelCityData> cityDataDic = [];
    public readonly Dictionary<City, LevelCityData> secondCityDataDic = [];
    public readonly Dictionary<Kit, LevelKitData> kitDataDic = [];
    public readonly Dictionary<int, ThemeData> themeDataDic = [];
    public readonly Dictionary<int, MusicData> music_Map = [];
    public readonly Dictionary<GoodsType, int> goodsItems = [];
    public readonly Dictionary<City, int> firstWorldCityNoDic = [];
    public readonly Dictionary<City, LevelCityDataLockState> cityLockState = [];
    public readonly List<City> cityOrder = [];
    public readonly List<int> cityOrderList = [];
    public readonly List<int> themeOrderList = [];
    public readonly List<ThemeData> m_RecommandTheme = [];
    public readonly PlayerRecentRecordKitData m_RecentRecordKitData = new();

    /// <summary>The kits of running activities.</summary>
    public readonly List<int> activityKitList = [];

    /// <summary>Filled by the home screens: false while they show a city as locked.</summary>
    public readonly Dictionary<City, bool> cityLockState_map = [];

    /// <summary>Whether a level was unfinished when the player entered it.</summary>
    public readonly Dictionary<int, bool> onEnterNotComplete = [];

    /// <summary>The account has never logged in before.</summary>
    public bool isFirstLogin;

    /// <summary>The account had no save before this login.</summary>
    public bool IsNewUser;

    /// <summary>The login load has run.</summary>
    public bool isInitSuccessData;

    public bool IsReturnPlayer;
    public bool IsRemovePhotoUser;

    // Finished levels; -1 for a world that has not been counted yet.
    public int finishLevelNum;
    public int firstWorldLevelCompleteCount = -1;
    public int secondWorldLevelCompleteCount = -1;

    // Coin rewards for ads on the result screen.
    public int AdGetCoinInitCount = 10;
    public int LotteryGetCoinInitCount = 3;
    public int AdGetCoinCount = 10;
    public int LotteryGetCoinCount = 3;
    public int showAdRewardCoinCount;
    public bool IsCrossDayForAdCoin;

    // Plane tickets: held, bought today, and the diamonds that each purchase adds to the price.
    public int CurrentTheTicketCount;
    public int MaxTheTicketCount = 2;
    public int currentBuyTickCount;
    public int MaxCanBuyTheTicketCount = 3;
    public int erveryTimeCountDianmd = 10;
    public DateTime? lastUseTickTime;
    public DateTime? lastBuyTickTime;

    /// <summary>How many cities at the start of the first world need no unlock.</summary>
    public int DefaulTheUnlockLevel = 2;

    /// <summary>The furthest city whose unlock conditions are met.</summary>
    public City CurrentLockCity;

    // Where the search for that city starts, and its answer when it finds none.
    public City RecordLockCity;
    public City RecordUnLastLockCity;

    // State that screens pass to each other.
    public Kit currentKit;
    public GuideIdType CurrentGuideIdType;
    public bool IsBottomUiFromGuide;
    public bool IsfirsTimeEnterUnlockAnimation = true;
    public bool onActivityLevelWatchVideoState;

    /// <summary>The second-world city of an ad flow that an earlier run left unfinished.</summary>
    public int World2ExceptionCityId;

    public AfData afData;

    // Login and profile.
    /// <summary>A count of goods was set.</summary>
    public Signal<GoodsType> GoodsChanged { get; } = new();

    /// <summary>The next city was unlocked and celebrated.</summary>
    public Signal NextCityOpened { get; } = new();

    public Signal TicketBought { get; } = new();

    public Signal OnPlayerDataLoadFinish { get; } = new();
    public Signal<bool> OnReturnPlayerAction { get; } = new();
    public Signal OnChangePlayerIconAtc { get; } = new();
    public Signal OnChangePlayerIconBgAtc { get; } = new();
    public Signal OnChangePlayerCardBgAtc { get; } = new();
    public Signal OnRefreshPlayerRedDot { get; } = new();

    // Progress. "OnlyOne" and "New" are raised the first time only.
    public Signal<PuzzleName> OnLevelFinish { get; } = new();
    public Signal<PuzzleName> OnLevelOnlyOneFinish { get; } = new();
    public Signal<PuzzleName> OnLevelUnlock { get; } = new();
    public Signal<PuzzleName> OnNewLevelUnlock { get; } = new();
    public Signal<Kit> OnKitUnlockAction { get; } = new();
    public Signal<City> OnCityUnlockAction { get; } = new();
    public Signal RefreshLevelLockState { get; } = new();

    // Goods with the amount spent or gained, and plane tickets with the new count.
    public Signal<GoodsType, int> OnGoodsConsumeAction { get; } = new();
    public Signal<GoodsType, int> OnGoodsProductionAction { get; } = new();
    public Signal<int> RefreshTicketCount { get; } = new();

    // Raised by other features.
    public Signal OnCivilizationTreeOpenPanelCloseAction { get; } = new();
    public Signal<int> OnCommonLevelRewardUiCloseAction { get; } = new();
    public Signal OnCommonLevelRewardClickInLevelAction { get; } = new();
    public Signal<ExchangeCodeRes> OnExchangeCodeAction { get; } = new();
    public Signal<GuideIdType> OnTriggerNewGuideAction { get; } = new();
    public Signal<string, int, int> OnPayFailedAction { get; } = new();

    /// <summary>Raised when every level of a city is finished.</summary>
    public static Signal<City> refreshFinishCity => cityFinished.Value;

    /// <summary>Raised during the login load and again at its end.</summary>
    public static Signal RefreshDataFinish => dataRefreshed.Value;

    public bool canShowAdOnActivityLevelExit
    {
        get => field && !onActivityLevelWatchVideoState;
        set;
    }

    /// <summary>Cached, so that asking for a level's state allocates nothing.</summary>
    internal Dictionary<PuzzleName, StoredInt> UnlockKeys { get; } = [];

    internal ChannelActivation Activation { get; } = new();
}
