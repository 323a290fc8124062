namespace Brenvale.Protocol;

/// <summary>The tasks of one kind, and who is on the way.</summary>
public sealed class MysteryBattleData
{
    public int secretId;
    public List<int> fightedCharList = [];
    public List<MysteryBattleItemData> levelDataList = [];
}
