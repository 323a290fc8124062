namespace Brenvale.Protocol;

/// <summary>The short records of the characters, those that are not released, and the cost tables.</summary>
public class ResBaseCharactorGetListData
{
    public List<BaseCharInfo> charList = [];
    public List<int> closeCharList = [];
    public LevelStarList levelStarList = new();
}
