/*
 * Works out which kit a limited offer sells, for which product and between which dates. A subclass
 * gives the id of its table row and the values to use without one, and decides through
 * IsMustReleaseLimited whether the offer runs at all. The row is looked up on each read, so
 * nothing is cached here. Rows with lower ids count as earlier cycles and supply the past kits and
 * their price rates.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>An offer that features one kit for a dated window. Each row of the table is one cycle.</summary>
public abstract partial class LimitedPurchase<T>(int activityID, Kit defaultKit, PayProductEnum defaultProduct) : InnerSingleton<T>,
    ILimitedPurchase, IKitCard, IKitOwner, IRunningKits
    where T : LimitedPurchase<T>, new()
{
    private const int UsualPriceRate = 200;

    /// <summary>
    /// Falls back to the subclass's kit when the table has no row for this id.
    /// </summary>
    public Kit CurLimitedPurchaseKit => (Kit?)MetaData?.KitId ?? defaultKit;

    public PayProductEnum CurrentKitPayProductEnum => (PayProductEnum?)MetaData?.ProductEnumId ?? defaultProduct;

    public string CurrentKitIapKey => IdOf(CurrentKitPayProductEnum);

    public DateTime StartDate => Window.Start;

    public DateTime EndDate => Window.End;

    protected static IEnumerable<LimitedPurchaseConfig_tabsbar> Cycles => Tables.LimitedPurchaseConfig_tabsbar.GetAllBeans();

    /// <summary>
    /// Exactly 365 days left still counts as in sight.
    /// </summary>
    protected bool IsEndInSight => new Deadline(EndDate).Left.TotalDays <= 365;

    private LimitedPurchaseConfig_tabsbar? MetaData => Tables.LimitedPurchaseConfig_tabsbar.GetBeanById(activityID);

    /// <summary>
    /// Each platform has its own pair of dates, and an unknown or missing platform uses the IOS_CN
    /// pair. Without a row both dates are the earliest DateTime, so the offer counts as ended and
    /// is never active.
    /// </summary>
    private (DateTime Start, DateTime End) Window => MetaData is not { } row ? default : GameManager.Instance?.GetPlatFormType() switch
    {
        PlatFormType.Android_CN => Parse(row.StartDate_Android_CN, row.EndDate_Android_CN),
        PlatFormType.Anroid_EN or PlatFormType.Android_EN_HuaWei => Parse(row.StartDate_Android_EN, row.EndDate_Android_EN),
        PlatFormType.IOS_EN => Parse(row.StartDate_IOS_EN, row.EndDate_IOS_EN),
        PlatFormType.Android_CN_HardCore => Parse(row.StartDate_HardCore, row.EndDate_HardCore),
        _ => Parse(row.StartDate_IOS_CN, row.EndDate_IOS_CN),
    };

    public virtual void InitLocalData()
    {
    }

    public abstract bool IsMustReleaseLimited();

    /// <summary>
    /// Both ends are exclusive, and the kit's data must be present as well.
    /// </summary>
    public bool IsActive() => IsMustReleaseLimited() && PlayerData.GetKitDataById(CurLimitedPurchaseKit) is not null
        && TimeManager.Now > StartDate && TimeManager.Now < EndDate;

    public bool IsEnd() => TimeManager.Now > EndDate;

    public int GetLevelKitId() => (int)CurLimitedPurchaseKit;

    public int GetActivityThemeId() => GetLevelKitId() + 1;

    /// <summary>An end that is more than a year away is not counted down.</summary>
    public string GetKitBuyLeftTime()
    {
        if (PlayerData.GetKitDataById(CurLimitedPurchaseKit) is null) return "";
        return IsEndInSight ? U2TimeUtils.TimeLeft(new Deadline(EndDate).Left) : Texts.Get(TextId.StoreLimited);
    }

    public bool IsKitUnlockAll() => IsKitUnlockAll(CurLimitedPurchaseKit);

    /// <summary>
    /// None as the first level still to unlock means that the whole kit is open.
    /// </summary>
    public bool IsKitUnlockAll(Kit kit) => PlayerData.GetFirstUnlockLevelByKit(kit) == PuzzleName.None;

    public bool IsLimitedPurchaseKit(Kit kit) => FirstCycleOf(kit) is not null;

    public int GetLimitedPurchaseKitPriceRate(Kit kit) => FirstCycleOf(kit)?.PriceRate ?? UsualPriceRate;

    /// <summary>
    /// Goes by id and not by date, newest first: for id 8, rows 5, 7 and 9 give the kits of 7 and
    /// 5.
    /// </summary>
    public List<Kit> GetEndActivityKitId() =>
        [.. Cycles.Where(row => row.Id < activityID).OrderByDescending(row => row.Id).Select(row => (Kit)row.KitId)];

    public void SendLastUnlockAfData(PuzzleName level)
    {
        if (IsKitUnlockAll()) OstrelMgr.Instance.SendAfData($"theme_{CurLimitedPurchaseKit}".ToLowerInvariant(), "1");
    }

    /// <summary>
    /// The invariant culture makes the table's text read the same on every device; text that is no
    /// date throws.
    /// </summary>
    private static (DateTime, DateTime) Parse(string start, string end) =>
        (DateTime.Parse(start, CultureInfo.InvariantCulture), DateTime.Parse(end, CultureInfo.InvariantCulture));

    /// <summary>
    /// A kit may return in several cycles, and its earliest one decides the price rate. For id 8
    /// and a kit in rows 3, 7 and 9, row 9 is left out as later and row 3 wins.
    /// </summary>
    private LimitedPurchaseConfig_tabsbar? FirstCycleOf(Kit kit) =>
        Cycles.Where(row => row.Id <= activityID && row.KitId == (int)kit).MinBy(row => row.Id);
}
