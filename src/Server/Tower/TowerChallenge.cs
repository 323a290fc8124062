/*
 * Describes a tower floor before it is played and books the result that comes back. Book needs a
 * paid start in tower.State.Run and a running floor. It scores the team and the placements from
 * the request, charges a prop if one was used, finishes the floor and answers from
 * tower.State.Last. Both directions use the same shares and garden growth, so the scoring rules
 * sent out match those applied here.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Describes how a floor is scored, and scores its result.</summary>
internal sealed class TowerChallenge(Player player, Tower tower)
{
    public const int EffectChance = 20;

    private const int Slots = 3, GardenLevels = 10, GardenGrowth = 50;
    private const int OwnShare = 600, OtherShare = 300, Properties = 6;
    private const int AutoFinishProp = 6, Videos = 2;

    public TowerResChallengeLevelData Describe(TowerFloor floor) => new(
        new()
        {
            towerTypeId = tower.Type,
            towerId = floor.Number,
            levelId = floor.Level,
            tags = floor.Property,
            levelScore = CharacterScore.GardenBase,
            gardenLevelLimit = GardenLevels,
            roleCount = Slots,
            goalScore = floor.Goal,
            integralReward = floor.Reward,
            roleAddition = SharesOf(floor),
            treeAddition = GrowthOf(floor),
            limitAddition = GardenGrowth,
            operateScore = tower.State.Buildings.GetValueOrDefault(floor.Level),
        },
        EffectChance);

    public Reply<TowerChallengeLevelFinishData> Book(TowerReqChallengeLevelResult request)
    {
        if (tower.State.Run is not { } run || tower.Running is not { } floor) return NetWorkErrorCode.INVALID_PARAM;

        // A garden bonus of 70 percent counts as 50 here, the same limit that goes out as
        // limitAddition.
        var garden = CharacterScore.Garden(Math.Min(GrowthOf(floor), GardenGrowth));
        var team = new CharacterTeam(SharesOf(floor), Slots, garden).ScoreOf(player, request.fightList);
        var placements = new Placements(request);
        // Both checks come before PayForProp, so an impossible team or building is refused before
        // a prop is charged.
        if (team is null || !placements.ArePossible(floor.Pieces)) return NetWorkErrorCode.INVALID_PARAM;
        if (!PayForProp(request.costItemList)) return NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH;

        var buildings = tower.State.Buildings;
        var factors = run.IsSkipped ? buildings.Repeat(floor.Level, floor.Pieces) : placements.Factors;
        // Skipped runs replay stored factors, and a prop is not the player's own building, so
        // neither is noted.
        if (!run.IsSkipped && request.costItemList.Count == 0) buildings.Note(floor.Level, floor.Pieces, factors);
        var score = BestBuildings.ScoreOf(team.Value, factors, floor.Goal);
        // Has to come before Describe(floor, score), which reads the outcome and reward from
        // tower.State.Last.
        tower.Finish(score >= floor.Goal);
        if (!run.IsSkipped) player.Did(PlayerAct.FinishModel, subject: floor.Level);
        return Describe(floor, score);
    }

    /// <summary>
    /// For property 2 this gives "1,300|2,600|3,300|4,300|5,300|6,300".
    /// </summary>
    private static string SharesOf(TowerFloor floor) => string.Join('|', Enumerable.Range(1, Properties)
        .Select(property => $"{property},{(property == floor.Property ? OwnShare : OtherShare)}"));

    private int GrowthOf(TowerFloor floor) => GardenBonus.Of(player, floor.Property).Percent;

    /// <summary>
    /// No prop costs nothing and passes. Otherwise the list must be exactly one piece of the
    /// auto-finish prop, in the Sky Tower, and the bill must be able to pay it.
    /// </summary>
    private bool PayForProp(List<CBagItem> props) => props.Count == 0
        || (tower.IsSky && props is [{ itemId: AutoFinishProp, itemNum: 1 }] && tower.Bill.Pay(AutoFinishProp, 1));

    private TowerChallengeLevelFinishData Describe(TowerFloor floor, int score)
    {
        var result = tower.State.Last!;
        return new()
        {
            towerTypeId = tower.Type,
            towerId = floor.Number,
            levelId = floor.Level,
            score = score,
            success = result.IsWon,
            towerToken = result.Reward,
            awardSum = Videos,
            adsTowerGold = result.Reward * Videos,
            rewardItemId = tower.Rule.Reward,
            changeItemList = tower.Bill.Totals,
        };
    }
}
