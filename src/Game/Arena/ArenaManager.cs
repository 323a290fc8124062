/*
 * Answers the game's questions about the arena, mostly with fixed values such as false, zero, null
 * or an empty list. A few members do depend on state. The shop list decides what IsOpen returns
 * and whether RequestArenaShopList raises its event, and GetCurrentTokens reads the player's
 * goods. RequestBattleAreaGloableData answers one kind of caller at once through the
 * AreaGloableDataRefresh delegate. Both requests answer before they return, so a caller has to
 * attach its handler before it asks.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Arena;

/// <summary>The arena.</summary>
public sealed class ArenaManager : InnerSingleton<ArenaManager>
{
    [Pending("arena")]
    public void SetBuffUpRedPoint(bool isOn)
    {
    }

    [Pending("arena")]
    public Action? ArenaOpenedCallBack;

    /// <summary>
    /// The empty accessors accept a handler and drop it, so it is never called and the manager
    /// holds no reference to the subscriber. OnArenaShopExchangeSuccessAction and
    /// OnArenaShopListDataUpdateEvent are built the same way.
    /// </summary>
    [Pending("arena")]
    public event Action? ArenaTicketCountChange { add { } remove { } }

    [Pending("arena")]
    public Action<RemoteCallBackState, ArenaGloableMessageParse?>? AreaGloableDataRefresh;

    [Pending("arena")]
    public ArenaGloableMessageParse? m_arenaData;

    [Pending("arena")]
    public GameState sourceGameState;

    [Pending("arena")]
    public RequestAreaGlobalDataSourceType curRequestAreaGlobalDataSourceFrom;

    [Pending("arena")]
    public ArenaStatus GetArenaState() => ArenaStatus.NOT_OPEN;

    /// <summary>
    /// Each call builds a new empty list, so a caller may change what it gets without touching the
    /// manager. GetArenaShopList differs: it hands out the shared list.
    /// </summary>
    [Pending("arena")]
    public List<object> GetArenaTokenTasks() => [];

    [Pending("arena")]
    public bool IsRedPointOfArenaTask(List<object> tasks) => false;

    [Pending("arena")]
    public bool IsShowCollectionBuffAnimation() => false;

    [Pending("arena")]
    public int GetLeftTicketCount() => 0;

    /// <summary>
    /// True from the start, without any call of SetArenaEntranceGuideFinish, whose body is empty.
    /// </summary>
    [Pending("arena")]
    public bool isArenaEntranceGuideFinish() => true;

    [Pending("arena")]
    public int GetArenaShopPriceNum(PuzzleName level, ArenaShopItemType type, int season) => 0;

    [Pending("arena")]
    public ArenaShop_ArenaShop? GetArenaShopArenaShop(PuzzleName level, ArenaShopItemType type, int season) => null;

    /// <summary>
    /// Only the source decides what happens; the three flags are not read. For any source but the
    /// characters panel the method returns without calling back and leaves the remembered source as
    /// it was, so such a caller must not wait for an answer.
    /// </summary>
    [Pending("arena")]
    public void RequestBattleAreaGloableData(
        bool isInvokeCallBack, bool isHideLoading, bool isCommonAlert, RequestAreaGlobalDataSourceType source)
    {
        // The gallery waits for an answer, also while there is no arena.
        if (source != RequestAreaGlobalDataSourceType.FROM_CharactersPanel) return;
        // Stored before the callback is raised, so a handler that reads it finds the source of
        // this request and not of the one before.
        curRequestAreaGlobalDataSourceFrom = source;
        // The reply is a new object with code 0 and null data. Handlers therefore see success and
        // still have to test data before they read a score. The reply is passed on only;
        // m_arenaData does not change.
        AreaGloableDataRefresh.Raise(RemoteCallBackState.SUCCESS, new ArenaGloableMessageParse());
    }

    [Pending("arena")]
    public void ShowArenaUnlockMsg(ArenaOpenState state)
    {
    }

    [Pending("arena")]
    public void RecordOpenArenaPanelHadOpened()
    {
    }

    [Pending("arena")]
    public void ReportAreanOpen()
    {
    }

    [Pending("arena")]
    public void SetArenaEntranceGuideFinish()
    {
    }

    /// <summary>How the latest match ended.</summary>
    [Pending("arena")]
    public object? curArenaMatchResultData;

    [Pending("arena")]
    public void ShowArenaBattleWorld()
    {
    }

    [Pending("arena")]
    public void HideArenaBattleWorld()
    {
    }

    [Pending("arena")]
    public void ClearArenaData()
    {
    }

    /// <summary>
    /// Depends on the shop list alone: one row is enough for OPEN, and an empty list gives the
    /// enum's zero value. GetArenaState takes no part in this and returns NOT_OPEN even while rows
    /// are present.
    /// </summary>
    [Pending("arena")]
    public ArenaOpenState IsOpen() => arenaShopList.Count > 0 ? ArenaOpenState.OPEN : default;

    /// <summary>Empty unless the debug tab previews the token shop.</summary>
    [Pending("arena")]
    public List<ArenaShopItemData> arenaShopList = [];

    [Pending("arena")]
    public int GetLevelKitId() => 0;

    [Pending("arena")]
    public int GetActivityThemeId() => 0;

    [Pending("arena")]
    public int GetNextSeasonLevelKitId() => 0;

    [Pending("arena")]
    public int GetNextSeasonActivityThemeId() => 0;

    [Pending("arena")]
    public bool IsNextSeasonKitOpen() => false;

    [Pending("arena")]
    public bool IsLastSeasonKit(Kit kit) => false;

    [Pending("arena")]
    public void RequestBattleAreaState(bool isFromLogin)
    {
    }

    [Pending("arena")]
    public void ChangeCurrentTokens(int change)
    {
    }

    /// <summary>
    /// Returns null rather than an empty object, also when m_arenaData has been assigned, so
    /// callers need a null check.
    /// </summary>
    [Pending("arena")]
    public ArenaGloableMessageData? GetArenaGloableMessageData() => null;

    [Pending("arena")]
    public void SetCurrentConfig(PuzzleCofig config)
    {
    }

    [Pending("arena")]
    public int GetCharactorPieceExchangeNeedTierId(int charId, CharactorLevel form) => 0;

    [Pending("arena")]
    public int GetNextSeasonCharacterId() => 0;

    [Pending("arena")]
    public bool IsHadRedDotOfCharactor(int charId) => false;

    /// <summary>
    /// One expression sets the out parameter and gives the result: level becomes None, and None
    /// compared with itself makes the inequality false. Callers thus get false together with a
    /// level of None for any character.
    /// </summary>
    [Pending("arena")]
    public bool IsCanUnLockArenaCharactor(CharactorData item, out CharactorLevel level) =>
        (level = CharactorLevel.None) != CharactorLevel.None;

    [Pending("arena")]
    public bool arenaPanelOpenToUI;

    [Pending("arena")]
    public int serverArenaId;

    [Pending("arena")]
    public int FrontSeasonArenaLevel;

    /// <summary>
    /// Unlike the events with empty accessors, this one keeps its handlers. It carries no rows; a
    /// handler fetches them with GetArenaShopList.
    /// </summary>
    [Pending("arena")]
    public event Action? ArenaShopListCallBack;

    [Pending("arena")]
    public Action? AreanShopShowAction;

    [Pending("arena")]
    public bool IsContainsKitId(Kit kit) => false;

    [Pending("arena")]
    public bool IsRemoteNotOpen() => true;

    [Pending("arena")]
    public bool IsShowRankList(Kit kit) => false;

    [Pending("arena")]
    public TimeSpan LeftTime() => TimeSpan.Zero;

    /// <summary>
    /// Counts the tokens among the player's goods, not the CurrentToken of the season data.
    /// ChangeCurrentTokens has an empty body, so calling it does not move this number.
    /// </summary>
    [Pending("arena")]
    public int GetCurrentTokens() => PlayerDataManager.Instance.GetGoods(GoodsType.BattleAreaToken);

    [Pending("arena")]
    public int GetToken2() => 0;

    [Pending("arena")]
    public int GetCurrentTierId() => 0;

    [Pending("arena")]
    public string GetTierNameById(int tier) => "";

    [Pending("arena")]
    public Sprite? GetSpriteByTierId(int tier) => null;

    [Pending("arena")]
    public Sprite? GetTilerSpriteByStar(int stars) => null;

    /// <summary>
    /// Hands out the list itself, not a copy. A caller that adds or removes rows also changes what
    /// IsOpen returns and whether RequestArenaShopList raises its event.
    /// </summary>
    [Pending("arena")]
    public List<ArenaShopItemData> GetArenaShopList() => arenaShopList;

    [Pending("arena")]
    public ArenaShopItemData? GetArenaShopItemDataByCharactorId(int id, CharactorLevel level) => null;

    /// <summary>
    /// Raises the event before it returns, and only when the list has rows. With an empty list
    /// nothing is raised, so a caller can't count on the event to end a wait. The flag is not read.
    /// </summary>
    [Pending("arena")]
    public void RequestArenaShopList(bool isHideLoading)
    {
        if (arenaShopList.Count > 0) ArenaShopListCallBack.Raise();
    }

    [Pending("arena")]
    public void ShowRankList()
    {
    }

    [Pending("arena")]
    public bool IsCanShowArenaOpenPanel() => false;

    [Pending("arena")]
    public bool HadOpenedArenaOpenPanel() => false;

    [Pending("arena")]
    public event Action? OnArenaShopExchangeSuccessAction { add { } remove { } }

    [Pending("arena")]
    public bool IsCanUnlockCharactor(int charId) => false;

    [Pending("arena")]
    public int GetCurrentSeasonCharacterId() => 0;

    [Pending("arena")]
    public event Action<ArenaShopItemData>? OnArenaShopListDataUpdateEvent { add { } remove { } }

    [Pending("arena")]
    public List<int> GetLastSeasonKitIds() => [];

    [Pending("arena")]
    public int GetArenaShopGoodsCharactorId(int id) => 0;

    [Pending("arena")]
    public int GetArenaShopWeeklyHasBuyTotalCountById(int id) => 0;

    [Pending("arena")]
    public int GetUnlockNeedPlayerRank(int id) => 0;
}
