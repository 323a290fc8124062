/*
 * Carries a score with goods counts and models; changeItemList is a property because fields cannot
 * implement IGoodsTotals.
 */
namespace Brenvale.Protocol;

/// <summary>What a finished model has scored.</summary>
public sealed class ChampionshipsChallengeLevelFinishData : IGoodsTotals
{
    public int levelId;
    public int score;
    public int openState;
    public int treeAddition;
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<ChampionshipsModel> champShipModel = [];
}
