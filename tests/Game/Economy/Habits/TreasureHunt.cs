/*
 * Plays the treasure hunt in single moves until it is finished or no move succeeds, and then
 * spends the coins. Practise fetches the hunt before each move, and Advance makes the first move
 * that the server accepts: down to the next floor, then open cells, then closed ones. Use and
 * Challenge carry out the moves on a cell, and their result tells whether the loop goes on.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Opens cells towards the door as long as there is energy, wins the challenges on the way, and trades the coins.</summary>
internal sealed class TreasureHunt : IHabit
{
    private const int Hunt = 24;
    /// <summary>
    /// Shop rows in order of preference: each is tried once a day, and the earlier ones get the
    /// coins first.
    /// </summary>
    private static readonly int[] wishes = [4, 5, 6, 3];

    public void Practise(EconomyGame game)
    {
        game.Note("treasure hunt");
        if (!EconomyGame.IsUnlocked(FunctionIdType.TreasureHunt)) return;

        var request = new TreasureHuntConfigReqData(Hunt, 0, []);
        while (game.Ask<TreasureHuntConfigData>(TREASURE_HUNT_QUERY_DATA, request) is { } hunt && hunt.isFinish == 0 && Advance(game, hunt))
        {
        }

        foreach (var row in wishes)
            game.Tell(TREASURE_HUNT_BUY_SHOP, new BuyShopReqData { activeId = Hunt, id = row });
    }

    /// <summary>False when the energy is used up.</summary>
    private static bool Advance(EconomyGame game, TreasureHuntConfigData hunt)
    {
        var cells = hunt.caseDataList;
        // A missing door doesn't match the pattern either, so the search of the floor goes on.
        if (new TreasureHuntBoard(cells).Door is { state: TreasureHuntGridStatus.OpenedAndFinished })
            return game.Tell(TREASURE_HUNT_NEXT_FLOOR, new TreasureHuntNextFloorReqData(Hunt, hunt.floorId));

        // What lies open comes first: it may block the way.
        var waiting = cells.Where(cell => cell.state == TreasureHuntGridStatus.OpenedNotFinish);
        // False sorts before true, so rewards and obstacles come before the challenges.
        foreach (var cell in waiting.OrderBy(cell => cell.type == TreasureHuntGridType.ChallengeLevel))
        {
            // One success ends the move, because the cells have changed and must be fetched again;
            // after a failure the next cell gets its turn.
            if (cell.type == TreasureHuntGridType.ChallengeLevel ? Challenge(game, cell)
                : cell.type == TreasureHuntGridType.Obstacle ? Use(game, cell, TreasureHuntUseType.Clear)
                : game.Tell(TREASURE_HUNT_GET_CASE_REWARD, new TreasureHuntGetRewardReqData(Hunt, cell.pos))) return true;
        }

        var next = cells.Where(cell => cell.state is TreasureHuntGridStatus.CanOpen or TreasureHuntGridStatus.CanOpenPerspective);
        // Takes the highest position: of 3, 8 and 12 it opens 12. With no cell left to open, MaxBy
        // gives null and the move fails.
        return next.MaxBy(cell => cell.pos) is { } closed && Use(game, closed, TreasureHuntUseType.Open);
    }

    private static bool Use(EconomyGame game, TreasureHuntCaseData cell, TreasureHuntUseType use) =>
        game.Tell(TREASURE_HUNT_OPEN_CASE, new TreasureHuntOpenCaseReqData(Hunt, cell.pos, use, []));

    private static bool Challenge(EconomyGame game, TreasureHuntCaseData cell)
    {
        var request = new TreasureHuntGetChallengeLevelReqData(Hunt, cell.pos);
        if (game.Ask<TreasureHuntChallengeLevelData>(TREASURE_HUNT_START_CHALLENGE, request) is not { } terms) return false;

        var result = new TreasureHuntReqChallengeLevel { id = Hunt, pos = cell.pos };
        // Build comes first so that no energy is paid when there is nobody to take along. It fills
        // in result itself, which is sent below. Only characters with the wanted main property
        // score above zero, and at most three of them go.
        if (ScoredBuilding.Build(game, result, terms.levelId, $"{terms.characterMainProperty},100", 3) is null
            || !game.Tell(TREASURE_HUNT_COST_POWER, new TreasureHuntCostPowerReqData(Hunt, cell.pos))) return false;

        game.Asked.Ask("hunt", terms.levelId, game.Day);
        return game.Tell(TREASURE_HUNT_LEVEL_CHALLENGE, result);
    }
}
