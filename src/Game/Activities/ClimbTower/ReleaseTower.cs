using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The diversified tower or the fragment tower. A release has one of them, and each has the other's place otherwise.</summary>
public abstract partial class ReleaseTower : CardTower, ITicketTower, IWelfare
{
    private static readonly StoredInt unconfirmedKit = new("ClimbTowerFragmentKitSuiteFaultTolerantKey");

    private readonly StoredInt entries;

    private protected ReleaseTower(StairRules rules)
        : base(rules) => entries = Number("IsFristAct");

    /// <summary>Which answer of the release makes this tower the present one.</summary>
    public abstract bool IsAbTest { get; }

    /// <summary>Greets the player once a day.</summary>
    internal abstract (GameState Panel, string Key) Poster { get; }

    /// <summary>The frame of the rank list's first prize when the table names none.</summary>
    protected abstract PlayerIconBg UsualFrame { get; }

    protected override string? NextEditionSwitch => CloudDataKey.IsHaveNewClimbingTower;

    public override void InitDataInfo()
    {
        base.InitDataInfo();
        AnnounceDaily(Poster.Panel, Poster.Key);
    }

    /// <summary>Whether this is the tower of the present release.</summary>
    public bool IsMustReleaseClimber() => GameReleaseManager.Instance.GetCurVerClimberRelease() == IsAbTest;

    public override bool IsActivated(Kit kit = Kit.None) => IsMustReleaseClimber() && base.IsActivated(kit);

    /// <summary>True until the player has opened the tower.</summary>
    public override bool IsFirstParticipation() => entries.Value == 0;

    /// <summary>The player has opened the tower.</summary>
    public void RecordIsFirstInAct() => entries.Value++;

    public PlayerIconBg? GetCurrIconBg() => Row?.RankPrizes.Split(':') is [_, var name] && name.Contains("IconBg", StringComparison.Ordinal)
        && Enum.TryParse<PlayerIconBg>(name, out var frame) ? frame : UsualFrame;

    public override void BuyGiftSuccess(string productId, bool isRestore = false)
    {
        if (productId == GetCurrentProductId()) unconfirmedKit.Value = GetLevelKitId();
        var locked = Player.LevelsOf((Kit)GetLevelKitId()).Where(level => !Player.GetIsUnlocked(level));
        var before = locked.Select(level => (int)level).ToList();
        base.BuyGiftSuccess(productId, isRestore);
        if (productId != GetCurrentProductId()) return;
        if (before.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(before);
        ReportWholeKit();
    }

    /// <summary>The kit that was bought and may be missing in a save of another device; 0 for none.</summary>
    public int GetKitSuiteFaultTolerantVal() => unconfirmedKit.Value;

    public void ClearKitSuiteFaultTolerantVal() => unconfirmedKit.Value = 0;

    public bool IsHadOpenRankListPanel() => Number("IsHadOpenRankListPanelDataKey").IsSet;

    public void HadOpenRankListPanel() => Number("IsHadOpenRankListPanelDataKey").IsSet = true;

    public bool IsHadOpenRankRewardAlert() => Number("IsHadOpenRankRewadAlertDataKey").IsSet;

    public void HadOpenRankRewardAlert(bool isShown = true) => Number("IsHadOpenRankRewadAlertDataKey").IsSet = isShown;

    public int GetParticipationTimes() => 0;

    public string GetLastTime() => U2TimeUtils.TimeLeft(LeftTime());

    public abstract string GetWelfareDataKey();

    public bool IsActFinished() => false;
}
