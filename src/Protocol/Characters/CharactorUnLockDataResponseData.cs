namespace Brenvale.Protocol;

/// <summary>An unlocked character and the goods that it cost.</summary>
public class CharactorUnLockDataResponseData : IGoodsTotals
{
    public CharactorInfo? charactor;
    public List<CBagItem> changeItemList { get; set; } = [];
}
