namespace Brenvale.Protocol;

/// <summary>One step of the gift track.</summary>
public sealed class GachaGift
{
    public int id;
    public int needNum;

    /// <summary>One <see cref="GachaRewardType"/> number or several joined by "_"; <see cref="num"/> holds their counts alike.</summary>
    public string type = "";
    public int typeId;
    public string num = "";
    public GachaGiftStatus status;
}
