/*
 * Runs one edition of the puzzle models, told apart by the PuzzleModelRules given to the
 * constructor. The constructor binds the saved counters and flags, and InitDataInfo then hooks the
 * activity to the clock, to VIP purchases and to jigsaws being entered and solved. Models, prices
 * and jigsaw groups come from config tables and are built once, on first use. Whether the tab is
 * open depends on the release, the calendar and the player's progress; it is finished by owning
 * every model or by solving every jigsaw.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>
/// Jigsaws of models bring pieces, which are traded for the models of a kit. All progress lives in the player's save and outlasts the
/// rounds.
/// </summary>
public abstract partial class PuzzleModelActivity : CalendarActivity, IStagedActivity, IMailReceiver, IJigsawPiecesEvent
{
    /// <summary>
    /// Finished levels a first-time player needs: with 3 the activity stays closed, with 4 it can
    /// open.
    /// </summary>
    private const int LevelsBefore = 4;

    private readonly PuzzleModelRules rules;
    private readonly StoredBool wasRankingOpened;
    private readonly StoredBool wasRankingAnnounced;

    private protected PuzzleModelActivity(PuzzleModelRules rules)
    {
        this.rules = rules;
        // These strings name entries in the player's save, so changing even one letter makes a
        // counter start again from its fallback.
        visits = Number("ParticiateCount");
        currentModel = new("LasVegasCurrentScreeningLevelKey_1");
        entry = new(KeyOf("CurrentEntryPuzzleType"));
        pieces = Number("CurrentItemPiecesDataKey");
        tickets = Number("CurrentTicketDataKey", FreeTickets);
        vipTickets = Number("CurrentVipTicketDataKey", VipTickets);
        videosLeft = Number("TodayVideoNumberKey", VideosADay);
        salesLeft = Number("TodayBuyTicketNumberKey", SalesADay);
        lastRefill = new(KeyOf("LastRefreshTicketDateKey"));
        wasRankingOpened = new(KeyOf("IsHadOpenRankListPanelDataKey"));
        wasRankingAnnounced = new(KeyOf("IsHadOpenRankRewadAlertDataKey"));
        // Spells out the key that KeyOf builds for the pieces of the earlier edition. With
        // EditionBefore 1 it ends in _1, the entry which the edition with Id 1 uses for its own
        // pieces.
        piecesBefore = new($"LasVegasCurrentItemPiecesDataKey_{rules.EditionBefore}");
    }

    public override OverallActivityType Kind => rules.Kind;

    public override ActivityOpenStateType OpenStateType => rules.OpenState;

    public override int ActivityId => rules.Id;

    internal PuzzleModelRules Rules => rules;

    public CommonAnimationType PiecesAnimation => rules.Pieces;

    /// <summary>The models of the kit with their prices.</summary>
    public IReadOnlyList<ActivityDatas> ActivityDatasList => field ??= [.. IdList.Parse(Row?.RelateActivityDatas)
        .Select(Tables.PuzzleActivityConfig_ActivityDatas.GetBeanById).OfType<PuzzleActivityConfig_ActivityDatas>()
        .Select(row => new ActivityDatas((PuzzleName)row.BattleLevels, row.LevelExchangeCount))];

    /// <summary>The groups of jigsaws, in the order in which they are played.</summary>
    public IReadOnlyList<ActivityPuzzleDatas> ActivityPuzzleDatasList => field ??= [.. Enumerable.Range(1, Row?.RelatePuzzleDatasCount ?? 0)
        .Select(Tables.PuzzleActivityConfig_ActivityPuzzleDatas.GetBeanById).OfType<PuzzleActivityConfig_ActivityPuzzleDatas>()
        .Select(row => new ActivityPuzzleDatas((PuzzleName)row.LevelId, IdList.Parse(row.GetRewardPiece)))];

    protected override string? NextEditionSwitch => CloudDataKey.IsHaveNewPuzzle;

    protected override bool RemindsOfEnd => false;

    private static LocalModelManager Tables => LocalModelManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Null when the table has no row for this Id. Callers then fall back to kit 0, name -1 and
    /// empty lists, and the empty model list keeps the activity closed.
    /// </summary>
    private PuzzleActivityConfig_ActivityItem? Row => Tables.PuzzleActivityConfig_ActivityItem.GetBeanById(rules.Id);

    /// <summary>The edition with this tab.</summary>
    public static PuzzleModelActivity Of(OverallActivityType kind) => kind == OverallActivityType.PuzzleDiversified
        ? ClimbTowerPuzzleModelDiversifiedActivityManager.Instance
        : ClimbTowerPuzzleModelActivityManager.Instance;

    public override void InitDataInfo()
    {
        AnnounceDaily(rules.Poster, rules.PosterKey);
        // Checked by the minute too, so the refill does not have to wait for the tab to be opened.
        TimeManager.OnMinutesChange.Add(FreshTicketByDate);
        VipDataManager.Instance.Bought.Add(GiveVipTickets);
        SubscriptionDataManager.Instance.Bought.Add(GiveVipTickets);
        // The jigsaw manager is shared by both editions, so a handler must check that the jigsaw
        // is its own, as OnSolved does through HoldsJigsaw.
        JigsawPuzzleManager.Instance.Entering.Add(OnLevelEntered);
        JigsawPuzzleManager.Instance.Solved.Add(OnSolved);
    }

    public void ResetDataFromServer() => FreshTicketByDate();

    /// <summary>
    /// The record itself is not read; its arrival only prompts another look at the ticket refill.
    /// </summary>
    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record) => FreshTicketByDate();

    /// <summary>Whether this is the edition of the present release.</summary>
    public bool IsMustReleasePuzzle() => GameReleaseManager.Instance.GetCurVerPuzzleRelease() == rules.IsReleased;

    /// <summary>
    /// The level threshold holds back only players who have not taken part yet, so someone who has
    /// joined before is not shut out by it. Without any models in the config the activity stays
    /// closed.
    /// </summary>
    public override bool IsActivated(Kit kit = Kit.None) => IsMustReleasePuzzle() && ActivityDatasList.Count > 0 && base.IsActivated(kit)
        && (!IsFirstParticipation() || Player.GetIsFinishLevelCount() >= LevelsBefore);

    /// <summary>True once the player has every model, or has solved every jigsaw.</summary>
    public override bool IsFinished() => ActivityDatasList.Count > 0 && (IsExchangeAllKitLevel() || IsAllLevelFinished());

    /// <summary>
    /// All answers true for an empty list, so without the count check an edition with no groups
    /// would pass as fully solved.
    /// </summary>
    public bool IsAllLevelFinished() => ActivityPuzzleDatasList.Count > 0 && ActivityPuzzleDatasList.All(group => group.IsFinished());

    public override int GetLevelKitId() => Row?.KitId ?? 0;

    /// <summary>The text of its kit's name.</summary>
    public int GetLevelKitNameId() => Row?.KitName ?? -1;

    /// <summary>It goes by the name of its kit.</summary>
    public override int GetActivityLanguageId() => GetLevelKitNameId();

    public override int GetActivityThemeId() => KitThemes.Of(GetLevelKitId());

    public bool IsContainsKitId(Kit kit) => Tables.PuzzleActivityConfig_ActivityItem.GetAllBeans().Exists(row => row.KitId == (int)kit);

    /// <summary>
    /// The pattern also fails on null, so a kit without a row has no ranking.
    /// </summary>
    public override bool IsShowRankList(Kit kit) =>
        Tables.PuzzleActivityConfig_ActivityItem.GetAllBeans().Find(row => row.KitId == (int)kit) is { IsLeaderboard: 1 };

    /// <summary>Of a kit of any edition.</summary>
    public override bool IsFinishedByKitId(Kit kit) => Player.LevelsOf(kit).All(level => Player.GetIsUnlocked(level))
        || ((int)kit == GetLevelKitId() && IsFinished());

    public override bool IsShowRedPoint() => IsActivated() && !IsFinished() && !IsTodayActivityIsFinished();

    public override bool IsPrizeWaiting => false;

    /// <summary>
    /// Answers false for the edition that is not released, even when its groups contain the jigsaw.
    /// This stops OnSolved from handing out that edition's models.
    /// </summary>
    public bool HoldsJigsaw(JigsawPuzzleEnumName jigsaw) => IsMustReleasePuzzle() && GroupOf(jigsaw) is not null;

    /// <summary>The ranking keeps its red dot until the first visit.</summary>
    public bool IsHadOpenRankListPanel() => wasRankingOpened.Value;

    public void HadOpenRankListPanel() => wasRankingOpened.Value = true;

    /// <summary>The player has been told what the ranking pays.</summary>
    public bool IsHadOpenRankRewardAlert() => wasRankingAnnounced.Value;

    public void HadOpenRankRewardAlert(bool isShown = true) => wasRankingAnnounced.Value = isShown;

    /// <summary>
    /// The Id at the end keeps the editions' progress apart: CurrentTicketDataKey with Id 1 becomes
    /// LasVegasCurrentTicketDataKey_1.
    /// </summary>
    private string KeyOf(string name) => $"LasVegas{name}_{rules.Id}";

    private StoredInt Number(string name, int fallback = 0) => new(KeyOf(name), fallback: fallback);

    /// <summary>
    /// Takes the first group that contains the jigsaw, or null, from which
    /// GetCurrentPuzzleLevelReward makes a reward of 0.
    /// </summary>
    private ActivityPuzzleDatas? GroupOf(JigsawPuzzleEnumName jigsaw) =>
        ActivityPuzzleDatasList.FirstOrDefault(group => group.Jigsaws.Contains(jigsaw));
}
