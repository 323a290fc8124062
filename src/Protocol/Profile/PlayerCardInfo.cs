namespace Brenvale.Protocol;

/// <summary>The count of one achievement card.</summary>
public sealed class PlayerCardInfo
{
    public AchievementCardType type;
    public List<int>? curNumList;
    public int curNum;
    public int maxNum;
}
