namespace Brenvale.Protocol;

/// <summary>How the next spin of a wheel is paid.</summary>
public enum TurntableButton
{
    None = 0,
    Free = 1,

    /// <summary>Goods, or a video instead.</summary>
    PaidOrVideo = 2,
    Paid = 3,
    PaidAgain = 4,
}
