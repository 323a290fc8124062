namespace Brenvale.Game.Activities.Fortune;

/// <summary>How a ride goes on after a bomb.</summary>
public enum EFortuneReliveType
{
    /// <summary>For a video, diamonds or coins.</summary>
    Common = 0,
    VipChance = 1,
    Coupon = 2,
}
