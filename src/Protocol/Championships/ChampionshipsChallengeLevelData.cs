namespace Brenvale.Protocol;

/// <summary>How a model of the championships is scored.</summary>
public sealed class ChampionshipsChallengeLevelData : IGoodsTotals
{
    public int levelId;

    /// <summary>The model's main property.</summary>
    public int tags;
    public int levelScore;

    /// <summary>What counts of each main property, in percent: pairs such as "3,600|1,300".</summary>
    public string roleAddition = "";

    /// <summary>What the garden adds, in percent.</summary>
    public int treeAddition;

    /// <summary>The chance of a prop that improves combos, in percent.</summary>
    public int effectCount;

    /// <summary>The level of the garden that helps.</summary>
    public int flowerLevel;

    /// <summary>The chance of a prop that doubles points, in percent.</summary>
    public int doubleScoreCount;
    public List<BuyGoodsPrice> buyGoodPriceList = [];
    public List<CBagItem> changeItemList { get; set; } = [];
}
