/*
 * Checks and carries out upgrades of characters that the player owns. Levels and stars are first
 * planned step by step on a bill without touching goods or state; the checks report how far the
 * plan gets, and the raises go through only if it covers the whole request. Knowledge and star
 * road advance one step at a time with a bill of their own. On success a handler changes the state
 * and then books it, which pays the bill, saves and describes the result. Refusals before that
 * point leave state and goods unchanged.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Levels, stars, knowledge and star road. Refusals carry the record and the coins too, since the game adopts them.</summary>
internal sealed class CharacterUpgradeMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.CHARACTOR_GETINFO_BY_ID, Describe);
        // This message and the star check below only ask what is possible; nothing is paid or
        // raised.
        routes.On(NetMessageId.ISCHARACTOR_UPDATE_LEVEL,
            (Player player, ReqCharactorById asked) => Owned(player, asked.charId, CheckLevels));
        routes.On(NetMessageId.IS_CHARACTOR_STAR, (Player player, ReqCharactorById asked) => Owned(player, asked.charId, CheckStars));
        routes.On(NetMessageId.CHARACTOR_LEVELUP_LIST, (Player player, ReqCharactorUpdateLevels asked) =>
            Owned(player, asked.charId, character => RaiseLevels(character, asked.levels)));
        routes.On(NetMessageId.CHARACTOR_STARUP_LIST, (Player player, ReqCharactorUpdateLevels asked) =>
            Owned(player, asked.charId, character => RaiseStars(character, asked.levels)));
        // A single sub-star is a star raise with a count of 1, so it follows the same plan and
        // refusals.
        routes.On(NetMessageId.CHARACTOR_UPDATE_SUBSTAR, (Player player, ReqCharactorById asked) =>
            Owned(player, asked.charId, character => RaiseStars(character, 1)));
        routes.On(NetMessageId.ROLE_KONWLEDGE_UP, (Player player, ReqCharactorById asked) => Owned(player, asked.charId, LightContinent));
        routes.On(NetMessageId.ROLE_STAR_ROAD_UP, (Player player, ReqCharactorById asked) => Owned(player, asked.charId, LightStar));
    }

    /// <summary>
    /// Describes characters that aren't owned as well, unlike the handlers that go through Owned.
    /// </summary>
    private static Reply<ResCharactorData> Describe(Player player, ReqCharactorById asked) =>
        Character.Find(player, asked.charId) is { } character ? Outcome(character) : NetWorkErrorCode.INVALID_PARAM;

    /// <summary>
    /// An unknown id gets a bare code, since there is no character to describe; a known one that
    /// isn't owned gets its record along with the refusal.
    /// </summary>
    private static Reply<ResCharactorData> Owned(Player player, int id, Func<Character, Reply<ResCharactorData>> handle)
    {
        if (Character.Find(player, id) is not { } character) return NetWorkErrorCode.INVALID_PARAM;

        return character.IsOwned ? handle(character) : Refuse(character, CharactorCode.Locked);
    }

    private static Reply<ResCharactorData> CheckLevels(Character character)
    {
        // With no real limit on the count, the plan runs until the top or the player's goods stop
        // it.
        var plan = PlanLevels(character, int.MaxValue);
        if (plan.Steps == 0) return Refuse(character, plan);

        var outcome = Outcome(character);
        // The highest level in reach, not the number of steps: level 10 with goods for 3 more
        // gives 13.
        outcome.charactor!.canLevelMax = character.State.Level + plan.Steps;
        return outcome;
    }

    private static Reply<ResCharactorData> CheckStars(Character character)
    {
        var plan = PlanStars(character, int.MaxValue);
        if (plan.Steps == 0) return Refuse(character, plan);

        // Splits the step in reach into star and sub-star: step 10 with 4 more gives 14, which is
        // star 2 and sub-star 2.
        var outcome = Outcome(character);
        (outcome.charactor!.canStarLevelMax, outcome.charactor.canSubStarLevelMax) =
            Math.DivRem(character.State.StarStep + plan.Steps, CharacterState.StepsPerStar);
        return outcome;
    }

    private static Reply<ResCharactorData> RaiseLevels(Character character, int levels)
    {
        var plan = PlanLevels(character, levels);
        // All or nothing: a request for 5 levels with goods for 3 raises none. A count below 1
        // gives a plan without steps, whose code is INVALID_PARAM.
        if (levels < 1 || plan.Steps < levels) return Refuse(character, plan);

        character.State.Level += levels;
        return Book(character, plan.Bill, PlayerAct.RaiseCharacterLevel, levels);
    }

    private static Reply<ResCharactorData> RaiseStars(Character character, int steps)
    {
        var plan = PlanStars(character, steps);
        if (steps < 1 || plan.Steps < steps) return Refuse(character, plan);

        // The plan was made from the old step, so the state may move only after it is accepted.
        character.State.StarStep += steps;
        return Book(character, plan.Bill, PlayerAct.RaiseCharacterStar, steps);
    }

    private static Reply<ResCharactorData> LightContinent(Character character)
    {
        // The player doesn't choose the continent: one of the unlit ones is drawn at random, and
        // only after the cost has been accepted.
        var dark = Enumerable.Range(0, Character.Continents).Except(character.State.Continents).ToList();
        if (!character.IsKnowledgeOpen || dark.Count == 0) return Refuse(character, CharactorCode.KnowledgeClosed);

        var bill = new CharacterBill(character.Player.Goods);
        if (!bill.TryAdd(character.KnowledgeCost)) return Refuse(character, CharactorCode.KnowledgeLacksGoods, bill.Lack);

        character.State.Continents.Add(dark[character.Player.Random.Next(dark.Count)]);
        return Book(character, bill);
    }

    /// <summary>Whether the kit's levels are unlocked is known on the device only.</summary>
    private static Reply<ResCharactorData> LightStar(Character character)
    {
        // A bill accepts an empty cost, so the end of the road has to be checked before the bill
        // is made.
        if (character.State.RoadStep >= character.Rules.RoadSteps) return Refuse(character, CharactorCode.StarRoadComplete);

        var bill = new CharacterBill(character.Player.Goods);
        if (!bill.TryAdd(character.RoadCost)) return Refuse(character, CharactorCode.StarRoadLacksGoods, bill.Lack);

        // The bill was filled with the cost of the step being left, so the count goes up only
        // afterwards.
        character.State.RoadStep++;
        return Book(character, bill);
    }

    /// <summary>
    /// Levels have no level requirement of their own; 0 lets that test pass.
    /// </summary>
    private static Plan PlanLevels(Character character, int wanted) =>
        MakePlan(character, character.State.Level, wanted, character.LevelCost, _ => 0);

    private static Plan PlanStars(Character character, int wanted) =>
        MakePlan(character, character.State.StarStep, wanted, character.Costs.Star, character.Costs.LevelForStar);

    /// <summary>Goes step by step until the wanted count, the top, the character's level or the player's goods stop it.</summary>
    private static Plan MakePlan(Character character, int from, int wanted, Func<int, List<CBagItem>> costOf, Func<int, int> levelFor)
    {
        var (bill, steps) = (new CharacterBill(character.Player.Goods), 0);
        // An empty cost marks the top and ends the loop.
        for (; steps < wanted && costOf(from + steps) is [_, ..] cost; steps++)
        {
            var level = levelFor(from + steps);
            // The level is tested before the goods, so it is the reason given when both fall
            // short. At level 7, going from star step 3, steps 3 and 4 pass and step 5 needs level
            // 8, which leaves a plan of 2 steps.
            if (character.State.Level < level) return new(steps, bill, CharactorCode.LevelTooLow, level);
            // The bill tests the running sum: steps of 20 and 25 coins need 45 in all, and with 40
            // coins the second is refused. Its Lack then names 45, while the bill keeps the 20 of
            // the first.
            if (!bill.TryAdd(cost)) return new(steps, bill, CharactorCode.LacksGoods);
        }

        // Reached at the wanted count or at the top. The code matters only when the caller refuses
        // the plan.
        return new(steps, bill, NetWorkErrorCode.INVALID_PARAM);
    }

    /// <summary>
    /// Expects the state to be changed already and the bill to hold just the costs of that change.
    /// The outcome is built after the payment, so its record and coins are the new ones.
    /// </summary>
    private static ResCharactorData Book(Character character, CharacterBill bill, PlayerAct act = default, int steps = 0)
    {
        var counts = bill.Pay();
        character.Save();
        character.Player.Did(act, steps, character.Row.Id);
        var outcome = Outcome(character);
        outcome.changeItemList = counts;
        return outcome;
    }

    /// <summary>
    /// Passes on the good that stopped the plan or the level that it needed; a plan stopped by the
    /// level has no lacking good.
    /// </summary>
    private static Reply<ResCharactorData> Refuse(Character character, Plan plan) =>
        Refuse(character, plan.Code, plan.Bill.Lack, plan.Level);

    private static Reply<ResCharactorData> Refuse(Character character, int code, CBagItem? lack = null, int level = 0)
    {
        var outcome = Outcome(character);
        (outcome.lackItem, outcome.limitLevel) = (lack, level);
        return new(code, outcome);
    }

    private static ResCharactorData Outcome(Character character) =>
        new() { charactor = character.Info(), coin = character.Player.Goods.Count(Goods.Coin) };

    /// <param name="Code">Why no further step is possible.</param>
    /// <param name="Level">The level that the next step requires, when that is the reason.</param>
    private sealed record Plan(int Steps, CharacterBill Bill, int Code, int Level = 0);
}
