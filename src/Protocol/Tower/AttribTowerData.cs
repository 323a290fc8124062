namespace Brenvale.Protocol;

/// <summary>An attribute tower as the choice of towers shows it.</summary>
public sealed class AttribTowerData
{
    public TowerAttributeValue towerTypeId;

    /// <summary>1 when it is open today.</summary>
    public int openState;
    public int towerMaxLevel;

    /// <summary>The highest floor that was won.</summary>
    public int lastChallLevel;
    public int redPoint;
    public string avatar = "";
    public string avatarFrame = "";
    public string firstUserId = "";

    /// <summary>The days on which it opens; 1 is Monday.</summary>
    public List<int> weekOpenList = [];
}
