/*
 * Names every stored value of the arena and so settles how long each one lasts. The static fields
 * have fixed keys and carry over from season to season. The properties build their key at each
 * access through Season, which asks ArenaManager for the seasonal form of a name. ArenaManager's
 * methods read and write the values through these entries, so a key is spelled in one place.
 */
namespace Brenvale.Game.Arena;

/// <summary>The stored values of the arena. Those of a season end with its number, so each season starts with the defaults.</summary>
internal static class ArenaKeys
{
    /// <summary>
    /// An int that serves as a flag: ArenaManager reads and writes it through IsSet.
    /// </summary>
    public static readonly StoredInt Announced = new("BattleArea_Open_Alert_DataKey");
    public static readonly StoredInt Battles = new("BattleArea_BattleNumber_DataKey");
    public static readonly StoredBool SkipsPreparation = new("Battle_Prepare_Anim_Skip_Key");
    public static readonly StoredBool SkipsBattle = new("Battle_Detail_Anim_Skip_Key");
    public static readonly StoredBool SkipOffered = new("Battle_Detail_Anim_Skip_dlg_show_Key");
    public static readonly StoredBool LastSkipChoice = new("User_Last_Skip_Select");
    public static readonly StoredBool CollectionSeen = new("HasClickedCollectionBtnKey");
    public static readonly StoredBool BuffRaised = new("BuffUpRedPointKey");
    public static readonly StoredDate BonusAnnounced = new("ArenaFallRewardPanelTimeKey", KeyStore.Account);

    /// <summary>A battle's result until the player has confirmed its reward.</summary>
    public static readonly StoredText UnseenBattle = new("ArenaUnseenBattle", KeyStore.Account);

    /// <summary>The week whose starting rank the player has seen.</summary>
    public static readonly StoredText TierShown = new("BattleArea_ShownTierWeek_DataKey");

    /// <summary>Season and wins, "23_2", joined by "|".</summary>
    public static readonly StoredText FirstWeekWins = new("ArenaEverySeasonWinTimesKey");

    /// <summary>
    /// A property and not a static field, because a field would keep the key of the season in which
    /// it was first read.
    /// </summary>
    public static StoredInt State => OfSeason("BattleArea_CurrentState_DataKey");

    public static StoredInt Tickets => OfSeason("BattleArea_Left_TicketCount");

    public static StoredInt Honor => OfSeason("BattleArea_CurrentHonorScore_DataKey");

    public static StoredInt Rank => OfSeason("BattleArea_CurrentRank_DataKey");

    public static StoredInt BestTier => OfSeason("BattleArea_SessionMaxTiter_DataKey");

    /// <summary>
    /// The name given here holds no week, so a new week's tier has to be written over the old one.
    /// </summary>
    public static StoredInt BestTierOfWeek => OfSeason("BattleArea_WeekMaxTiter_DataKey");

    public static StoredInt StarTokens => OfSeason("BattleArea_StarToken_DataKey");

    public static StoredInt TokenCopy => OfSeason("BattleArea_CurrentToken_DataKey");

    public static StoredInt Token2Copy => OfSeason("BattleArea_Token2_DataKey");

    public static StoredBool WeekRewardWaits => Flag("BattleArea_LastWeekReward_DataKey");

    public static StoredBool TierWaits => Flag("BattleArea_ShowCurrentTier_DataKey");

    public static StoredBool SeasonStarted => Flag("BattleArea_SeasonStart_DataKey");

    public static StoredBool ExchangeTipShown => Flag("BattleArea_SeasonStartExchangeTip_DataKey");

    public static StoredBool EntranceGuided => Flag("ArenaEntranceGuideKey");

    public static StoredBool VipSkips => Flag("BattleArea_SkipBattleSelect_DataKey");

    /// <summary>
    /// Belongs to the season, so the first visit of a new season does not count as a second visit
    /// on the same day.
    /// </summary>
    public static StoredDate LastVisit => new(Season("ArenaLastOpenTime"));

    public static StoredInt Reported => new(Season("BattleArena_Report"), KeyStore.Account);

    /// <summary>
    /// One entry for each shop row: row 7 uses the seasonal form of "BattleArea_ShopBuyCount_7".
    /// </summary>
    public static StoredInt BoughtThisWeek(int shopRow) => OfSeason($"BattleArea_ShopBuyCount_{shopRow}");

    public static StoredInt BoughtInAll(int shopRow) => OfSeason($"BattleArea_ShopBuyTotalCount_{shopRow}");

    /// <summary>
    /// Does not pass through Season, so the mark of a group outlives the season.
    /// </summary>
    public static StoredBool DownGradeShown(int group) => new($"ArenaDownExchangeShowKey_{group}", KeyStore.Account);

    /// <summary>
    /// Changing the form of these keys would cut players off from the values they have already
    /// stored.
    /// </summary>
    private static string Season(string name) => ArenaManager.Instance.FormatDataKey(name);

    private static StoredInt OfSeason(string name) => new(Season(name));

    private static StoredBool Flag(string name) => new(Season(name));
}
