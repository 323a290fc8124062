using System.Globalization;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>What the player has seen and chosen, and when a battle need not be watched.</summary>
public sealed partial class ArenaManager
{
    public bool IsShowLastWeekReward() => ArenaKeys.WeekRewardWaits.Value;

    public void SetShowLastWeekReward(bool value) => ArenaKeys.WeekRewardWaits.Value = value;

    public bool IsShowCurrentTier() => ArenaKeys.TierWaits.Value;

    /// <summary>The server says so until the week's first match, but once shown it stays hidden.</summary>
    public void SetShowCurrentTier(bool value)
    {
        ArenaKeys.TierWaits.Value = value;
        if (!value) ArenaKeys.TierShown.Value = WeekName;
    }

    public bool GetIsArenaSeasonStart() => ArenaKeys.SeasonStarted.Value;

    public void SetIsArenaSeasonStart(bool value) => ArenaKeys.SeasonStarted.Value = value;

    public bool GetIsArenaSeasonStartExchangeTip() => ArenaKeys.ExchangeTipShown.Value;

    public void SetIsArenaSeasonStartExchangeTip(bool value) => ArenaKeys.ExchangeTipShown.Value = value;

    public bool IsArenaEntranceGuideFinish() => ArenaKeys.EntranceGuided.Value;

    public void SetArenaEntranceGuideFinish() => ArenaKeys.EntranceGuided.Value = true;

    public bool GetSkipPrepareAnimation() => ArenaKeys.SkipsPreparation.Value;

    public void SetSkipPrepareAnimation(bool value) => ArenaKeys.SkipsPreparation.Value = value;

    public bool GetSkipBattleDetailAnimation() => ArenaKeys.SkipsBattle.Value;

    public void SetSkipBattleDetailAnimation(bool value) => ArenaKeys.SkipsBattle.Value = value;

    public bool GetUserLastSkipSelect() => ArenaKeys.LastSkipChoice.Value;

    public void SetUserLastSkipSelect(bool value) => ArenaKeys.LastSkipChoice.Value = value;

    public bool GetShowSkipBattleDetailAnimationDialog() => ArenaKeys.SkipOffered.Value;

    public void SetShowSkipBattleDetailAnimationDialog(bool value) => ArenaKeys.SkipOffered.Value = value;

    public bool GetVipSkipState() => ArenaKeys.VipSkips.Value;

    public void SetVipSkipState(bool val) => ArenaKeys.VipSkips.Value = val;

    public int GetSkipCardNum() => Player.GetGoods(GoodsType.Arena_SkipCard);

    /// <summary>The best rank of the season lets the player skip battles for nothing.</summary>
    public bool IsCanTierSkipBattleDetailAnim() => GetSessionMaxTier() >= CommonConfigManager.Instance.GetSkipArenaBattleAnimationNeed();

    public bool IsUseTierSkipBattleDetailAnim() => IsCanTierSkipBattleDetailAnim() && GetUserLastSkipSelect();

    public bool IsUseVipSkipBattleDetailAnim() => VipDataManager.Instance.IsVip() && GetUserLastSkipSelect();

    /// <summary>A card is offered only to those who can't skip without one.</summary>
    public bool IsCanUseSkipCard() => GetSkipCardNum() > 0 && !VipDataManager.Instance.IsVip() && !IsCanTierSkipBattleDetailAnim();

    public bool IsUseSkipCard() => IsCanUseSkipCard() && GetUserLastSkipSelect();

    public bool IsSkipBattleDetailAnim() =>
        GetUserLastSkipSelect() && (IsCanUseSkipCard() || VipDataManager.Instance.IsVip() || IsCanTierSkipBattleDetailAnim());

    /// <summary>The battles that the player has fought.</summary>
    public int GetBattleNumber() => ArenaKeys.Battles.Value;

    public void AddBattleNumber() => ArenaKeys.Battles.Value++;

    /// <summary>The player has been in the arena today.</summary>
    public bool IsSameDayOpen() => ArenaKeys.LastVisit.Value?.Date == TimeManager.Now.Date;

    public void SaveCurOpenDateTime() => ArenaKeys.LastVisit.Set(TimeManager.Now);

    /// <summary>Reports once a season that the player can enter.</summary>
    public void ReportArenaOpen()
    {
        if (ArenaKeys.Reported.IsSet) return;

        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_GameLancher, 9, IdList.Number(UserDataManager.Instance.GetUserId()));
        ArenaKeys.Reported.IsSet = true;
    }

    /// <summary>Announces the extra rewards of battles, once a day while battles are open and some are left. True when it did.</summary>
    public bool ShowExtraFallRewardDialog()
    {
        if (Season is not { ArenaState: ArenaStatus.OPENING, maxBonusTimes: > 0, leftBonusTimes: > 0 } season) return false;
        if (ArenaKeys.BonusAnnounced.Value?.Date == TimeManager.Now.Date) return false;

        Ui.ShowDialog(new(Texts.Get(TextId.ArenaBonus, LastDayBefore(season.bonusEndTime), season.maxBonusTimes, season.bonusNum))
        {
            BodyHeight = 200,
        });
        ArenaKeys.BonusAnnounced.Set(TimeManager.Now);
        return true;
    }

    private string WeekName => $"{Season?.seasonStartDate}/{Season?.curStepId}";

    /// <summary>Text that is no date stays as it is.</summary>
    private static string LastDayBefore(string end) =>
        DateTime.TryParse(end, CultureInfo.InvariantCulture, out var day) ? Texts.Date(day.AddDays(-1)) : end;
}
