namespace Brenvale.Protocol;

/// <summary>The boxes that appear on the island.</summary>
public sealed partial class PetHomeConfigResData
{
    /// <summary>Above 0 when a box stands on the island.</summary>
    public int randomGiftStatus;

    /// <summary>The price of a box in coins.</summary>
    public int gold;

    /// <summary>The boxes of a day.</summary>
    public int totalGiftSum;

    /// <summary>The boxes that are left today.</summary>
    public int surplusGiftSum;

    /// <summary>The seconds until the next box.</summary>
    public int surplusTime;
}
