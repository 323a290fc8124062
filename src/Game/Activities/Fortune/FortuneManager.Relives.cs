namespace Brenvale.Game.Activities.Fortune;

/// <summary>The ways to go on after a bomb, the coupons, and the notes of an interrupted relive for analytics.</summary>
public sealed partial class FortuneManager
{
    private const int MarkerBase = FortuneKeys.Activity * 1000;

    public EFortuneReliveType GetCurReliveType() =>
        GetReliveVipChance() > 0 ? EFortuneReliveType.VipChance
        : GetReliveCoupon() > 0 ? EFortuneReliveType.Coupon
        : EFortuneReliveType.Common;

    /// <summary>The relives of today that the VIP pack gives.</summary>
    public int GetReliveVipChance() => FortuneKeys.VipRelives.Value;

    public void CostReliveVipChance() => Spend(FortuneKeys.VipRelives);

    public int GetReliveCoupon() => FortuneKeys.ReliveCoupons.Value;

    public void AddReliveCoupon(int count)
    {
        FortuneKeys.ReliveCoupons.Value += count;
        CountsChanged.Raise();
    }

    public void CostReliveCoupon() => Spend(FortuneKeys.ReliveCoupons);

    /// <summary>The coupons for a ride straight to the top.</summary>
    public int GetDirectCoupon() => FortuneKeys.DirectCoupons.Value;

    public void AddDirectCoupon(int count) => FortuneKeys.DirectCoupons.Value += count;

    public void CostDirectCoupon() => Spend(FortuneKeys.DirectCoupons);

    /// <summary>A video for a relive begins.</summary>
    /// <param name="floorId">From 1.</param>
    public void SetFortuneAdRelieveExceptionVar(int floorId) => Mark(FortuneKeys.ReliveByVideo, floorId);

    public void ClearFortuneAdRelieveExceptionVar() => FortuneKeys.ReliveByVideo.Remove();

    public bool IsFortuneAdRelieveException(out int floorId) => IsMarked(FortuneKeys.ReliveByVideo, out floorId);

    /// <summary>A purchase of diamonds for a relive begins.</summary>
    /// <param name="floorId">From 1.</param>
    public void SetFortuneBuyRelieveExceptionVar(int floorId) => Mark(FortuneKeys.ReliveByPurchase, floorId);

    public void ClearFortuneBuyRelieveExceptionVar() => FortuneKeys.ReliveByPurchase.Remove();

    public bool IsFortuneBuyRelieveException(out int floorId) => IsMarked(FortuneKeys.ReliveByPurchase, out floorId);

    /// <summary>Reward mails give fragments. The mailbox itself has already raised the numbers of tickets and coupons.</summary>
    public void AddData(string key, string value)
    {
        if (key == FortuneKeys.Storage.Name) FortuneKeys.Storage.Add(StoredCounts.Parse(value));
        else if (key == FortuneKeys.FreeTickets.Name) AddFreeTicket(0);
    }

    /// <summary>The mailbox itself has stored what a repair mail sets.</summary>
    public void CoverData(string key, string value)
    {
    }

    /// <summary>The picture of a fragment.</summary>
    public string GetIconName(int itemId) => itemId switch
    {
        7 => "icon_fortune_5.png",
        8 => "icon_fortune_4.png",
        9 => "icon_fortune_3.png",
        74 => "icon_fortune_1.png",
        75 => "icon_fortune_2.png",
        _ => "",
    };

    private static void Spend(StoredInt count) => count.Value = Math.Max(count.Value - 1, 0);

    private static void Mark(StoredInt marker, int floorId)
    {
        marker.Value = MarkerBase + floorId;
        Engine.App.Current.Get<Engine.Settings>().SaveAgainstKill();
    }

    /// <summary>A note of another activity, or one without a floor, doesn't count.</summary>
    private static bool IsMarked(StoredInt marker, out int floorId)
    {
        floorId = marker.Value - MarkerBase;
        if (floorId is > 0 and < 1000) return true;

        floorId = 0;
        return false;
    }
}
