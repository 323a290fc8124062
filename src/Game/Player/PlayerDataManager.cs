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
    public const int TipsDefaultValue = 1;

    /// <summary>The diamond price of the first plane ticket of a day.</summary>
    public const int TickInitialCrystalCount = 20;

    /// <summary>From so many finished levels on, activities may open their panels over every main screen.</summary>
    public const int Show_Activity_Need_Level_Num = 40;

    public const int HelpMeMaxNum = 5;

    private static readonly AppLocal<Signal<City>> cityFinished = new(() => new());
    private static readonly AppLocal<Signal> dataRefreshed = new(() => new());

    // Tables, in the order in which the game shows them.
    public readonly Dictionary<PuzzleName, LevelData> LevelDataDic = [];
    public readonly Dictionary<City, LevelCityData> CityDataDic = [];
    public readonly Dictionary<City, LevelCityData> SecondCityDataDic = [];
    public readonly Dictionary<Kit, LevelKitData> KitDataDic = [];
    public readonly Dictionary<int, ThemeData> ThemeDataDic = [];
    public readonly Dictionary<int, MusicData> Music_Map = [];
    public readonly Dictionary<GoodsType, int> GoodsItems = [];
    public readonly Dictionary<City, int> FirstWorldCityNoDic = [];
    public readonly Dictionary<City, LevelCityDataLockState> CityLockState = [];
    public readonly List<City> CityOrder = [];
    public readonly List<int> CityOrderList = [];
    public readonly List<int> ThemeOrderList = [];
    public readonly List<ThemeData> RecommendTheme = [];
    public readonly PlayerRecentRecordKitData RecentRecordKitData = new();

    /// <summary>The kits of running activities.</summary>
    public readonly List<int> ActivityKitList = [];

    /// <summary>Filled by the home screens: false while they show a city as locked.</summary>
    public readonly Dictionary<City, bool> CityLockState_map = [];

    /// <summary>Whether a level was unfinished when the player entered it.</summary>
    public readonly Dictionary<int, bool> OnEnterNotComplete = [];

    /// <summary>The account has never logged in before.</summary>
    public bool IsFirstLogin;

    /// <summary>The account had no save before this login.</summary>
    public bool IsNewUser;

    /// <summary>The login load has run.</summary>
    public bool IsInitSuccessData;

    public bool IsReturnPlayer;
    public bool IsRemovePhotoUser;

    // Finished levels; -1 for a world that has not been counted yet.
    public int FinishLevelNum;
    public int FirstWorldLevelCompleteCount = -1;
    public int SecondWorldLevelCompleteCount = -1;

    // Coin rewards for ads on the result screen.
    public int AdGetCoinInitCount = 10;
    public int LotteryGetCoinInitCount = 3;
    public int AdGetCoinCount = 10;
    public int LotteryGetCoinCount = 3;
    public int ShowAdRewardCoinCount;
    public bool IsCrossDayForAdCoin;

    // Plane tickets: held, bought today, and the diamonds that each purchase adds to the price.
    public int CurrentTheTicketCount;
    public int MaxTheTicketCount = 2;
    public int CurrentBuyTickCount;
    public int MaxCanBuyTheTicketCount = 3;
    public int EveryTimeCountDiamond = 10;
    public DateTime? LastUseTickTime;
    public DateTime? LastBuyTickTime;

    /// <summary>How many cities at the start of the first world need no unlock.</summary>
    public int DefaultUnlockLevel = 2;

    /// <summary>The furthest city whose unlock conditions are met.</summary>
    public City CurrentLockCity;

    // Where the search for that city starts, and its answer when it finds none.
    public City RecordLockCity;
    public City RecordUnLastLockCity;

    // State that screens pass to each other.
    public Kit CurrentKit;
    public GuideIdType CurrentGuideIdType;
    public bool IsBottomUiFromGuide;
    public bool IsFirstTimeEnterUnlockAnimation = true;
    public bool OnActivityLevelWatchVideoState;

    /// <summary>The second-world city of an ad flow that an earlier run left unfinished.</summary>
    public int World2ExceptionCityId;

    public AfData AfData;

    // Login and profile.
    /// <summary>A count of goods was set.</summary>
    public Signal<GoodsType> GoodsChanged { get; } = new();

    /// <summary>The next city was unlocked and celebrated.</summary>
    public Signal NextCityOpened { get; } = new();

    public Signal TicketBought { get; } = new();

    public Signal DataLoaded { get; } = new();
    public Signal<bool> PlayerReturned { get; } = new();
    public Signal HeadChanged { get; } = new();
    public Signal FrameChanged { get; } = new();
    public Signal CardChanged { get; } = new();
    public Signal RedDotChanged { get; } = new();

    // Progress. "First" and "New" are raised the first time only.
    public Signal<PuzzleName> LevelFinished { get; } = new();
    public Signal<PuzzleName> LevelFirstFinished { get; } = new();
    public Signal<PuzzleName> LevelUnlocked { get; } = new();
    public Signal<PuzzleName> NewLevelUnlocked { get; } = new();
    public Signal<Kit> KitUnlocked { get; } = new();
    public Signal<City> CityUnlocked { get; } = new();
    public Signal LevelLocksChanged { get; } = new();

    // Goods with the amount spent or gained, and plane tickets with the new count.
    public Signal<GoodsType, int> GoodsSpent { get; } = new();
    public Signal<GoodsType, int> GoodsGained { get; } = new();
    public Signal<int> TicketsChanged { get; } = new();

    // Raised by other features.
    public Signal GardenIntroductionClosed { get; } = new();
    public Signal<int> LevelRewardClosed { get; } = new();
    public Signal LevelRewardEntered { get; } = new();
    public Signal<ExchangeCodeRes> CodeExchanged { get; } = new();
    public Signal<GuideIdType> GuideTriggered { get; } = new();
    public Signal<string, int, int> PaymentFailed { get; } = new();

    /// <summary>Raised when every level of a city is finished.</summary>
    public static Signal<City> CityFinished => cityFinished.Value;

    /// <summary>Raised during the login load and again at its end.</summary>
    public static Signal DataRefreshed => dataRefreshed.Value;

    public bool CanShowAdOnActivityLevelExit
    {
        get => field && !OnActivityLevelWatchVideoState;
        set;
    }

    /// <summary>Cached, so that asking for a level's state allocates nothing.</summary>
    internal Dictionary<PuzzleName, StoredInt> UnlockKeys { get; } = [];

    internal ChannelActivation Activation { get; } = new();
}
