using Brenvale.Engine;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The tickets for rides, the two packs that bring more of them, and the new day.</summary>
public sealed partial class FortuneManager
{
    private const int SpeedUpPackageLastDays = 12;
    private const int PackageTickets = 2;
    private const int PackageCoupons = 2;
    private const int PackageCoins = 800;

    /// <summary>The speed-up pack was bought.</summary>
    public Signal SpeedUpPackReceived { get; } = new();

    /// <summary>The player has claimed the VIP pack.</summary>
    public Signal VipPackReceived { get; } = new();

    public Signal FreeTicketReceived { get; } = new();

    /// <summary>A free ride, a VIP ride or a ride for a video is left today.</summary>
    private bool HasFreeRide => GetCurTokenType() is FortuneTokenType.FreeTicket or FortuneTokenType.VipTicket or FortuneTokenType.Video;

    public int GetFreeTickets() => FortuneKeys.FreeTickets.Value;

    public int GetVipTickets() => FortuneKeys.VipTickets.Value;

    /// <summary>The rides of today that were paid with diamonds.</summary>
    public int GetBuyTicketTimes() => FortuneKeys.BoughtToday.Value;

    public bool HaveUsedVideoPlay() => FortuneKeys.VideosToday.Value > 0;

    /// <summary>The tickets that the tab shows. New VIP tickets count once their animation has run.</summary>
    public int GetTicketCountForUI() =>
        GetFreeTickets() + (IsGotVipPackage() ? GetVipTickets() - GetVipTicketAnimCount() : 0);

    public int GetTicketTotalForUI() => IsGotVipPackage() || IsHardCore ? 2 : 1;

    public int GetVipTicketAnimCount() => FortuneKeys.NewVipTickets.Value;

    /// <summary>The animation of the new VIP tickets has run.</summary>
    public void ResetVipTicketAnimCount() => FortuneKeys.NewVipTickets.Value = 0;

    public FortuneTokenType GetCurTokenType()
    {
        if (GetFreeTickets() > 0) return FortuneTokenType.FreeTicket;
        if (IsGotVipPackage()) return GetVipTickets() > 0 ? FortuneTokenType.VipTicket : FortuneTokenType.Buy;
        return IsHardCore || HaveUsedVideoPlay() ? FortuneTokenType.Buy : FortuneTokenType.Video;
    }

    public void AddFreeTicket(int num)
    {
        FortuneKeys.FreeTickets.Value += num;
        FreeTicketReceived.Raise();
    }

    public void CostFreeTicket(int num)
    {
        FortuneKeys.FreeTickets.Value = Math.Max(GetFreeTickets() - num, 0);
        if (GetCurTokenType() == FortuneTokenType.Buy) RecordTicketCountDownTime();
    }

    public void CostVipTicket(int num)
    {
        FortuneKeys.VipTickets.Value = Math.Max(GetVipTickets() - num, 0);
        if (GetVipTickets() == 0) RecordTicketCountDownTime();
    }

    /// <summary>A ride was paid with diamonds.</summary>
    public void AddBuyTicketTimes(int num) => FortuneKeys.BoughtToday.Value = Math.Max(GetBuyTicketTimes() + num, 0);

    /// <summary>The day's ride for a video, or for coins in its place, was taken.</summary>
    public void AddVideoPlayTimes()
    {
        FortuneKeys.VideosToday.Value = 1;
        RecordTicketCountDownTime();
    }

    /// <summary>Until the next free ride; null while there is nothing to wait for.</summary>
    public Deadline? GetRecoverFreeTicketCountDown() =>
        FortuneKeys.LastFreeRide.Last(TimeManager.Now)?.Date.AddDays(1) is { } end && end >= TimeManager.Now ? new(end) : null;

    public bool IsGotVipPackage() => FortuneKeys.HasVipPackage.IsSet;

    /// <summary>Players with the month card or a subscription claim it once.</summary>
    public void ReceiveVipPackage()
    {
        FortuneKeys.HasVipPackage.IsSet = true;
        FortuneKeys.VipTickets.Value = IsHardCore ? 0 : 1;
        FortuneKeys.VipRelives.Value = 1;
        VipPackReceived.Raise();
    }

    public bool IsShowVipPackagePanel() => FortuneKeys.VipPackageOffered.IsSet;

    public void RecordShowVipPackagePanel() => FortuneKeys.VipPackageOffered.IsSet = true;

    /// <summary>The speed-up pack is on sale in the last days.</summary>
    public bool IsShowSpeedUpPackageIcon() => IsActivated() && !IsFinished() && LeftTime().Days < SpeedUpPackageLastDays;

    public bool IsShowSpeedUpPackagePanelByActive() =>
        IsShowSpeedUpPackageIcon() && GetFreeTickets() < 1 && (!IsGotVipPackage() || GetVipTickets() < 1);

    public bool GetTodayIsShowSpeedUpPanel() => FortuneKeys.PackageOfferedToday.Value;

    public void RecordTodayShowSpeedUpPanel() => FortuneKeys.PackageOfferedToday.Value = true;

    public void ReceiveSpeedUpPackage()
    {
        AddReliveCoupon(PackageCoupons);
        AddFreeTicket(PackageTickets);
        AddStorage((int)Game.Characters.FragmentType.Fortune_Cmn1_SilverCoin, PackageCoins);
        SpeedUpPackReceived.Raise();
    }

    private void StartDay(DateTime today)
    {
        FreshTicketData(today);
        CountsChanged.Raise();
    }

    /// <summary>Tops up the free tickets; those that a player has saved stay.</summary>
    private void FreshTicketData(DateTime today)
    {
        if (IsHardCore) FortuneKeys.FreeTickets.Value = Math.Max(GetFreeTickets(), 2);
        if (IsPaidVip && IsGotVipPackage())
        {
            if (GetFreeTickets() + GetVipTickets() <= 1)
                FortuneKeys.FreeTickets.Value = FortuneKeys.VipTickets.Value = FortuneKeys.NewVipTickets.Value = 1;
            FortuneKeys.VipRelives.Value = 1;
        }
        else
        {
            FortuneKeys.FreeTickets.Value = Math.Max(GetFreeTickets(), 1);
            FortuneKeys.HasVipPackage.Value = FortuneKeys.VipTickets.Value = FortuneKeys.VipRelives.Value = 0;
        }

        FortuneKeys.BoughtToday.Value = FortuneKeys.VideosToday.Value = 0;
        FortuneKeys.LastFreeRide.Set(DateTime.MinValue);
        FortuneKeys.PackageOfferedToday.Value = false;
        FortuneKeys.LastRefresh.Set(today);
    }

    private void RecordTicketCountDownTime() => FortuneKeys.LastFreeRide.Set(TimeManager.Now);
}
