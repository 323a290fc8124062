/*
 * Turns a character's progress, rules and costs into the full record, the login record and the
 * short list entry. Home bonuses and first attribute values are read once on construction, while
 * level, stars, knowledge and road are read from the state as a record is built. Attributes
 * combine first values with level, star and home gains; the score takes the main attribute from
 * them and raises it by knowledge and road.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Describes a character in the three records that the game reads.</summary>
internal sealed class CharacterRecord(Character character)
{
    private const int Steps = CharacterState.StepsPerStar;

    private readonly CharacterState state = character.State;
    private readonly CharacterRules rules = character.Rules;
    private readonly CharacterCosts costs = character.Costs;
    private readonly List<int> homeBonuses = Home.BonusesOf(character.Player);
    private readonly List<int> firstValues = Character.Numbers(character.Row.BasePropertyScore, ',');

    /// <summary>
    /// Main properties count from 1, the attribute lists from 0.
    /// </summary>
    private int MainIndex => character.Row.MainProperty - 1;

    private int Knowledge => state.Continents.Count;

    /// <summary>
    /// Knowledge and road gains are added to each other before they multiply: with 2 continents and
    /// 3 road steps the factor is 1000 + 40 + 75, so a main attribute of 200 scores 223.
    /// </summary>
    private int Score => Attributes(state.Level).ElementAtOrDefault(MainIndex)
        * (1000 + Knowledge * rules.KnowledgeGainPermille + RoadBonus(state.RoadStep)) / 1000;

    /// <summary>
    /// One digit for each continent by its index, whatever the order of lighting: with 0 and 2 lit
    /// it starts with 101.
    /// </summary>
    private string Map =>
        string.Concat(Enumerable.Range(0, Character.Continents).Select(index => state.Continents.Contains(index) ? 1 : 0));

    /// <summary>
    /// The last two lit continents, the older one first: after 3 and then 5 it is "35". A single
    /// one is written twice, as "33".
    /// </summary>
    private string LastMove => state.Continents switch
    {
        [] => "",
        [var only] => $"{only}{only}",
        [.., var from, var to] => $"{from}{to}",
    };

    /// <summary>Experience is the travel notes that the next level costs.</summary>
    private int NextExp =>
        Math.Max(1, character.LevelCost(state.Level).Find(item => item.itemId == CharacterCosts.LevelMaterial)?.itemNum ?? 0);

    /// <summary>
    /// Values for the next step are capped at the top, so a finished character shows the same value
    /// now and next. The two star rates are amounts of the main attribute, not percentages. While
    /// knowledge is closed, unlockView and unlockSubView name the star that opens it; once open,
    /// both are -1.
    /// </summary>
    public CharactorInfo Full() => new()
    {
        id = character.Row.Id,
        avatarUnLockList = [.. state.Forms],
        mainUp = Score,
        level = state.Level,
        maxLevel = character.TopLevel,
        levelCurExp = Math.Min(NextExp, character.Player.Goods.Count(CharacterCosts.LevelMaterial)),
        nextExp = NextExp,
        levelUpItemList = character.LevelCost(state.Level),
        baseAttribList = Attributes(state.Level),
        attribAddList = Attributes(Math.Min(state.Level + 1, character.TopLevel)),
        starLevel = state.StarStep / Steps,
        starSubLevel = state.StarStep % Steps,
        maxStarLevel = rules.MaxStars,
        maxSubStarLevel = Steps - 1,
        limitLevel = costs.LevelForStar(state.StarStep),
        starUpItemList = costs.Star(state.StarStep),
        baseStarRate = StarBonus(state.StarStep),
        starAddRate = StarBonus(Math.Min(state.StarStep + 1, costs.TopStarStep)),
        unlockView = character.IsKnowledgeOpen ? -1 : rules.KnowledgeStar,
        unlockSubView = character.IsKnowledgeOpen ? -1 : 0,
        curView = Knowledge,
        maxView = Character.Continents,
        sevenContinents = Map,
        sevenContinentsIndex = LastMove,
        viewItemList = character.KnowledgeCost,
        curViewAttributes = KnowledgeBonus(Knowledge),
        nextViewAttributes = KnowledgeBonus(Math.Min(Knowledge + 1, Character.Continents)),
        curAstrology = state.RoadStep,
        maxAstrology = rules.RoadSteps,
        astrologyItemList = character.RoadCost,
        curAstrologyAttributes = RoadBonus(state.RoadStep),
        nextAstrologyAttributes = RoadBonus(Math.Min(state.RoadStep + 1, rules.RoadSteps)),
    };

    /// <summary>
    /// Here curView holds the string of lit continents and curViewIndex the last move, which the
    /// full record sends as sevenContinents and sevenContinentsIndex; its own curView is a count.
    /// </summary>
    public CharactorSynData AtLogin() => new()
    {
        id = character.Row.Id,
        avatarUnLockList = [.. state.Forms],
        level = state.Level,
        maxLevel = character.TopLevel,
        levelUpItemList = character.LevelCost(state.Level),
        baseAttribList = Attributes(state.Level),
        starLevel = state.StarStep / Steps,
        starSubLevel = state.StarStep % Steps,
        maxStarLevel = rules.MaxStars,
        maxSubStarLevel = Steps - 1,
        limitLevel = costs.LevelForStar(state.StarStep),
        starUpItemList = costs.Star(state.StarStep),
        curView = Map,
        curViewIndex = LastMove,
        maxView = Character.Continents,
        viewItemList = character.KnowledgeCost,
        curViewAttributes = KnowledgeBonus(Knowledge),
        maxAstrology = rules.RoadSteps,
        astrologyItemList = character.RoadCost,
        curAstrologyAttributes = RoadBonus(state.RoadStep),
    };

    public BaseCharInfo Short() => new()
    {
        id = character.Row.Id,
        level = state.Level,
        starLevel = state.StarStep / Steps,
        maxStarLevel = rules.MaxStars,
        curView = Knowledge,
        curAstrology = state.RoadStep,
        mainUp = Score,
    };

    /// <summary>
    /// Level gains grow from the first value and don't compound: 120 at level 3 gives 120 + 24 =
    /// 144. The main attribute alone gets the star bonus, and an index without a home bonus adds 0.
    /// </summary>
    private List<int> Attributes(int level) =>
    [
        .. firstValues.Select((first, index) =>
            first + first * (level - 1) * rules.LevelGainPercent / 100 + (index == MainIndex ? StarBonus(state.StarStep) : 0)
            + homeBonuses.ElementAtOrDefault(index)),
    ];

    /// <summary>
    /// Taken from the first value, not the levelled one: 120 at star step 2 gives 48.
    /// </summary>
    private int StarBonus(int step) => firstValues.ElementAtOrDefault(MainIndex) * step * rules.StarGainPercent / 100;

    /// <summary>
    /// The gain in permille, then the count of continents, which is also the number of levels that
    /// knowledge adds: 3 continents give 60 and 3.
    /// </summary>
    private List<int> KnowledgeBonus(int continents) => [continents * rules.KnowledgeGainPermille, continents];

    private int RoadBonus(int step) => step * rules.RoadGainPermille;
}
