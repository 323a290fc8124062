using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>
/// The arena: the season that runs, the player's share of it as the server told it last, and every request. Screens call it and listen
/// to its signals.
/// </summary>
public sealed partial class ArenaManager : InnerSingleton<ArenaManager>
{
    /// <summary>The season until the server names one.</summary>
    public const int Id = 23;

    public const int IdNextSeason = 24;

    /// <summary>The city whose first models open the arena.</summary>
    public const City CityToUnlock = City.Jeju;

    private const string Module = "Guide_Arena";

    private readonly AccountLocal<int> season = new(() => Id);
    private readonly AccountLocal<int> lowestVersion = new();
    private readonly AccountLocal<ArenaGloableMessageParse?> globalData = new();
    private readonly AccountLocal<Deadline> periodEnd = new();

    /// <summary>A battle has just ended; the main screen reads and clears it.</summary>
    public bool IsOpenArenaPanelFromResult;

    /// <summary>The guide was finished before the latest battle.</summary>
    public bool IsGuideFinish = true;

    /// <summary>The last good reply with the player's season.</summary>
    public ArenaGloableMessageParse? ArenaData
    {
        get => globalData.Value;
        private set => globalData.Value = value;
    }

    /// <summary>The season in force; every key of a season ends with it.</summary>
    public int ServerArenaId
    {
        get => season.Value;
        private set => season.Value = value;
    }

    public ArenaGloableMessageData? Season => ArenaData?.data;

    /// <summary>The end of the week, or of the pause between two seasons.</summary>
    public Deadline PeriodEnd => periodEnd.Value;

    /// <summary>The row of the running season.</summary>
    public BattleArea_ArenaConfig? MetaConfigData => Seasons.GetBeanById(ServerArenaId);

    public int FrontSeasonArenaLevel => Season?.frontSeasonArenaLevel ?? 0;

    private static BattleArea_ArenaConfigModel Seasons => LocalModelManager.Instance.BattleArea_ArenaConfig;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public ArenaOpenState IsOpen()
    {
        if (GetArenaState() == ArenaStatus.NOT_OPEN && ServerArenaId < 1) return ArenaOpenState.REMOTE_NOTOPNE;
        if (!GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.Arena) && !GetIsFinishedNewPlayerGuide())
            return ArenaOpenState.NOT_UNLOCKCITY;
        return NetWorkManager.Instance.GetCurrentVersionNum() < lowestVersion.Value
            ? ArenaOpenState.CLIENT_VERSION_ISTOOLOW
            : ArenaOpenState.OPEN;
    }

    public string GetOpenConditionDesc(ArenaOpenState state) => state switch
    {
        ArenaOpenState.CLIENT_VERSION_ISTOOLOW => Texts.Get(TextId.DailyDrawUpdate),
        ArenaOpenState.REMOTE_NOTOPNE => Texts.Get(TextId.ComingSoon),
        ArenaOpenState.NOT_UNLOCKCITY => Texts.Get(TextId.ArenaLocked, CityLook.NameOf(CityToUnlock)),
        _ => "",
    };

    public void ShowArenaUnlockMsg(ArenaOpenState state) => Ui.ShowDialog(new(GetOpenConditionDesc(state)) { BodyHeight = 100 });

    /// <summary>The arena is closed between two seasons.</summary>
    public bool IsRemoteNotOpen() => GetArenaState() == ArenaStatus.NOT_OPEN && ServerArenaId > 0;

    public bool GetIsFinishedNewPlayerGuide() => GuideMgr.Instance.IsModuleFinishAll(Module, false);

    public string FormatDataKey(string dataKey) => $"{dataKey}_{ServerArenaId}";

    public bool ShowArenaTotalWinTimesDialog(bool isFromResult) => SaleGiftManager.Instance.TryShowArenaTotalWinTimesDialog(isFromResult);
}
