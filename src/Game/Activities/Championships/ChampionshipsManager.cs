using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>
/// The championships: three models are played for points against a room of others, and every few days other characters score best. The
/// server counts points, tokens and goods. After the end there are some days left to exchange materials for models.
/// </summary>
public sealed partial class ChampionshipsManager : CalendarActivity<ChampionshipsManager>, IKitSeller
{
    private readonly AccountLocal<ChampionshipsConfigData?> data = new();
    private readonly AccountLocal<List<ChampionshipsBoxData>> unopened = new(() => []);

    /// <summary>The introduction of the prop that is used in the level was closed.</summary>
    public Signal PropIntroductionClosed { get; } = new();

    /// <summary>Places, tokens, goods or models have changed.</summary>
    public Signal Changed { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.Championships;

    public override OverallActivityType Kind => OverallActivityType.Championships;

    /// <summary>What the last visit told; null before the first.</summary>
    public ChampionshipsConfigData? Data => data.Value;

    /// <summary>The guard characters of this ranking period.</summary>
    public IReadOnlyList<ChampionshipsRoleGuard> RoleGuardList => Data?.guardianCharList ?? [];

    /// <summary>Boxes that the player has and whose contents are still to be shown.</summary>
    public IReadOnlyList<ChampionshipsBoxData> Unopened => unopened.Value;

    /// <summary>When the days after the end are over.</summary>
    public Deadline? Closing => GetActivityOpenStateData() is { closeTime: > 0 } record ? Deadline.AtTimestamp(record.closeTime) : null;

    /// <summary>The store products of the packs.</summary>
    public IReadOnlyList<PayProductEnum> Packs =>
        [.. (Row?.ProductEnumIdNew ?? "").Split('|').Select(id => int.TryParse(id, CultureInfo.InvariantCulture, out var pack) ? pack : 0)
            .Where(pack => pack > 0).Select(pack => (PayProductEnum)pack)];

    /// <summary>The character whose pieces are in the boxes.</summary>
    public int GetCharacterId => Row?.CharactorID ?? 0;

    protected override FunctionIdType? Function => FunctionIdType.Championships;

    protected override bool IsAnnounced => IsActivatedNotDelay();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static List<ChampionshipConfig_ChampionshipActivityItem> Rows =>
        LocalModelManager.Instance.ChampionshipConfig_ChampionshipActivityItem.GetAllBeans();

    /// <summary>Two rows for each kit serve the championships in turn.</summary>
    private ChampionshipConfig_ChampionshipActivityItem? Row =>
        Rows.Find(row => row.Id == GetActivityOpenStateData()?.activityId) ?? Rows.FirstOrDefault();

    private List<PuzzleName> Models => [.. Player.GetKitLevelList((Kit)GetLevelKitId()).Select(level => (PuzzleName)level)];

    public override void InitDataInfo() => AnnounceDaily(GameState.ChampionshipsPublicPanel, ChampionshipKeys.Announced);

    public override int GetLevelKitId() => base.GetLevelKitId() is > 0 and var kit ? kit : Row?.KitId ?? 0;

    /// <summary>It runs, or some days are left to exchange materials.</summary>
    public override bool IsActivated(Kit kit = Kit.None) => IsActivatedNotDelay(kit)
        || (GetActivityState() == ActivityOpenStateEnum.Ended && Closing is { IsOver: false } && (kit == Kit.None || IsCurKit(kit))
            && GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.Championships));

    public bool IsActivatedNotDelay(Kit kit = Kit.None) => base.IsActivated(kit);

    /// <summary>The ranking goes on when the player has all models.</summary>
    public override bool IsFinished() => false;

    public override bool IsReachedCountdownDays(out int leftDays)
    {
        leftDays = int.MaxValue;
        return IsActivatedNotDelay() && base.IsReachedCountdownDays(out leftDays);
    }

    public override bool IsShowRedPoint() => base.IsShowRedPoint() || (IsActivated() && !ChampionshipKeys.HasEntered.Value);

    public override bool IsPrizeWaiting => base.IsShowRedPoint();

    public bool IsActivatedByCharId(int charId) => IsActivatedNotDelay() && charId == GetCharacterId;

    public bool IsActivatedAndContainCharId(int charId) => IsActivatedNotDelay() && Rows.Exists(row => row.CharactorID == charId);

    public override bool HasKit(Kit kit) => kit != Kit.None && Rows.Exists(row => row.KitId == (int)kit);

    public bool IsShowPurchaseBtn() => Row is { ProductEnumId: > 0 };

    public bool IsUnlockAllLevel() => Models is { Count: > 0 } models && models.TrueForAll(model => Player.GetIsUnlocked(model));

    /// <summary>The store product of the whole kit.</summary>
    public string GetCurrentProductId() => Row is { } row ? ProductOf(row) : "";

    /// <summary>The name of the favoured star sign, and its bonus.</summary>
    public string DescribeSign() => Data is { } known ? $"{SignName()} +{Percent(known.astrologyAdd)}" : "";

    public string SignName() =>
        Texts.Get(CharacterStarRoadManager.Instance.NameIdOf((CharacterConstellation)(Data?.astrologyAddIndex ?? 0)));

    /// <summary>The names of the favoured main properties.</summary>
    public string DescribeProperties() =>
        Texts.List((Data?.propertyAdd ?? []).Select(property => LevelTagManager.Instance.GetLevelTagName(property)));

    /// <summary>The player's guards raise the score of every character, in thousandths.</summary>
    public int GetCharacterGuardAdd() => RoleGuardList
        .Where(guard => CharacterDataManager.Instance.GetCharacterDataById(guard.charId)?.IsUnlocked() == true)
        .Sum(guard => guard.addRate);

    public bool GetPropGuide() => ChampionshipKeys.PropGuide.Value == -1;

    public void SetPropGuideVal(int iVal) => ChampionshipKeys.PropGuide.Value = iVal;

    /// <summary>What a model of the kit costs in materials; nothing for one that is not exchanged.</summary>
    public List<CBagItem> GetLeveExchangeData(PuzzleName level)
    {
        var row = LocalModelManager.Instance.ChampionshipConfig_ChampLevelExchange.GetAllBeans().Find(each => each.LevelID == (int)level);
        var pairs = IntPairs.Parse(row?.FragmentArry.Replace(',', '|'), separator: '_');
        return pairs.ConvertAll(pair => new CBagItem { itemId = pair.Key, itemNum = pair.Value });
    }

    /// <summary>The materials are enough for a model that the player lacks.</summary>
    public bool GetCanExchangeLevel() => Player.GetFirstUnlockLevelByKit((Kit)GetLevelKitId()) is not PuzzleName.None and var next
        && GetLeveExchangeData(next) is { Count: > 0 } price
        && price.TrueForAll(item => Player.GetGoods((GoodsType)item.itemId) >= item.itemNum);

    /// <summary>The kit opens with the exchange of its next model when the player has the materials for it.</summary>
    public override void OpenDetails()
    {
        base.OpenDetails();
        if (GetCanExchangeLevel()) UIManager.Instance.ShowUI(GameState.ChampionshipsExchangePanel, UIGroup.SECOND);
    }

    /// <summary>The player has seen what is in the boxes.</summary>
    public void MarkOpened()
    {
        unopened.Value = [];
        Changed.Raise();
    }

    /// <summary>Thousandths as in "12.5%".</summary>
    internal static string Percent(int thousandths) => Texts.Percent(thousandths / 10.0);

    private static string ProductOf(ChampionshipConfig_ChampionshipActivityItem row) =>
        PayMgr.Instance.GetProductIdByProductIdEnum((PayProductEnum)row.ProductEnumId);
}
