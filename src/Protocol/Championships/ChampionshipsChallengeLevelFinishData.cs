namespace Brenvale.Protocol;

/// <summary>What a finished model has scored.</summary>
public sealed class ChampionshipsChallengeLevelFinishData
{
    public int levelId;
    public int score;
    public int openState;
    public int treeAddition;
    public List<CBagItem> changeItemList = [];
    public List<ChampionshipsModel> champShipModel = [];
}
