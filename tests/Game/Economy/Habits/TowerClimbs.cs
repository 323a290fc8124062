/*
 * Climbs the towers one after another, each until a floor is lost or a request gets no usable
 * answer, and then claims the score steps. Climb asks for the tower's state anew on each pass, so
 * a floor that was won gives way to the next. ScoredBuilding makes the result that decides whether
 * the floor is won.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Climbs every open tower with the free tickets, as long as the floors can be won.</summary>
internal sealed class TowerClimbs : IHabit
{
    private const int Steps = 8;

    public void Practise(EconomyGame game)
    {
        for (var tower = TowerAttributeValue.RW; tower <= TowerAttributeValue.Activity; tower++)
        {
            game.Note(tower == TowerAttributeValue.Activity ? "sky tower" : "attribute towers");
            Climb(game, tower);
        }

        // Comes after the climbs, since they may have raised the score.
        for (var step = 1; step <= Steps; step++) game.Tell(TOWER_SCORE_RECEIVE, new TowerReceiveScoreReqData(step));
    }

    /// <summary>
    /// Relies on both enums listing the attribute towers in the same order without gaps: RW gives
    /// RwTower + 0, the tower after it RwTower + 1.
    /// </summary>
    private static FunctionIdType FunctionOf(TowerAttributeValue tower) => tower == TowerAttributeValue.Activity
        ? FunctionIdType.Tower
        : FunctionIdType.RwTower + (tower - TowerAttributeValue.RW);

    private static void Climb(EconomyGame game, TowerAttributeValue tower)
    {
        if (!EconomyGame.IsUnlocked(FunctionOf(tower))) return;

        // The order matters: the terms must be known and the ticket accepted before anything is
        // built, and the first step that fails ends the climb.
        while (game.Ask<TowerOneData>(TOWER_ONE_TOWER_DATA, new TowerRequest(tower)) is { } state
            && state.towerLevelList.Find(floor => floor.status == TowerLevelChanllengeStatus.canChanllenge) is { } floor
            && game.Ask<TowerResChallengeLevelData>(
                TOWER_START_CHALLENGE, new TowerRequest(tower, floor.towerId))?.towerLevel is { } terms
            && game.Tell(TOWER_COST_TICKETS, new TowerStartRequest(tower, floor.towerId, 0, [])))
        {
            game.Asked.Ask($"{tower} tower", terms.levelId, game.Day);
            var result = ScoredBuilding.Build(
                game, new TowerReqChallengeLevelResult { towerTypeId = tower }, terms.levelId, terms.roleAddition, terms.roleCount);
            var isWon = game.Ask<TowerChallengeLevelFinishData>(TOWER_CHALLENGE_LEVEL, result)?.success;
            game.Tell(TOWER_GET_TOKEN, new TowerRewardRequest(tower, floor.towerId, GetTowerLevelRewardType.Normal, 0));
            // No reply counts as a loss too. Going on would find the same floor again and spend
            // another ticket on it.
            if (isWon != true) break;
        }
    }
}
