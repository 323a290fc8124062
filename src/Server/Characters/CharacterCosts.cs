/*
 * Prices the steps of levels, stars, knowledge and star road for one rarity. Star, knowledge and
 * road costs are empty lists once their last step is done, while level costs have no end of their
 * own, so the caller has to bound the level. Prices go through one helper that applies growth and
 * the SSR percentage, and the two tables list level and star prices in advance for the game.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the steps of one rarity cost. Each cost is that of the step which leaves the given position.</summary>
internal sealed class CharacterCosts(CharacterRules rules, bool isSsr)
{
    public const int LevelMaterial = 701;
    private const int StarMaterial = 702;
    private const int FirstCrystal = 801;

    /// <summary>
    /// With 5 stars this is 35, which is star 5 with sub-star 5; no step leaves it.
    /// </summary>
    public int TopStarStep => (rules.MaxStars + 1) * CharacterState.StepsPerStar - 1;

    public List<CBagItem> Level(int level) =>
        [Item(Goods.Coin, rules.LevelCoins, level - 1), Item(LevelMaterial, rules.LevelMaterial, level - 1)];

    public List<CBagItem> Star(int step) =>
        step >= TopStarStep ? [] : [Item(Goods.Coin, rules.StarCoins, step), Item(StarMaterial, rules.StarMaterial, step)];

    /// <summary>
    /// The whole-number division comes first: with 8 levels for each star, steps 0 to 4 need level
    /// 1, and step 5, which completes the first star, needs level 8.
    /// </summary>
    public int LevelForStar(int step) => Math.Max(1, (step + 1) / CharacterState.StepsPerStar * rules.LevelsPerStar);

    public List<CBagItem> Knowledge(int step, int pieces) =>
        step >= Character.Continents ? [] : [Item(pieces, rules.KnowledgePieces, step)];

    /// <summary>The crystals are numbered by main property, first those for SR, then those for SSR.</summary>
    public List<CBagItem> Road(int step, int property) =>
        step >= rules.RoadSteps ? [] : [Item(FirstCrystal + (isSsr ? Character.Properties : 0) + property - 1, rules.RoadCrystals, step)];

    /// <summary>
    /// Ends one below MaxLevel plus the levels that knowledge adds, since the top level has no step
    /// that leaves it.
    /// </summary>
    public List<SrLevel> LevelTable() =>
    [
        .. Enumerable.Range(1, rules.MaxLevel + Character.Continents - 1)
            .Select(level => new SrLevel { levelId = level, changeItem = Level(level) }),
    ];

    public List<SrStar> StarTable() =>
    [
        .. Enumerable.Range(0, TopStarStep).Select(step => new SrStar
        {
            starLevel = step / CharacterState.StepsPerStar,
            starStage = step % CharacterState.StepsPerStar,
            changeItem = Star(step),
        }),
    ];

    /// <summary>
    /// Multiplies before dividing and drops the fraction: 25 coins become 37 at 150 percent.
    /// </summary>
    private CBagItem Item(int goods, CharacterRules.Growth count, int step) =>
        new() { itemId = goods, itemNum = count.At(step) * (isSsr ? rules.SsrCostPercent : 100) / 100 };
}
