/*
 * Spends a day on the star challenge: collects the task rewards, gains time by watching videos,
 * then completes stars until something stops it. Practise asks for the board again before each
 * star, because the last one has changed the floors or the seconds that remain, and Light deals
 * with a single star of that board.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Builds against the clock as long as the day's seconds last.</summary>
internal sealed class StarChallenge : IHabit
{
    private const int Challenge = ChallengeStarState.Id, SecondsPerPiece = 3, Tasks = 7;

    public void Practise(EconomyGame game)
    {
        game.Note("star challenge");
        if (!EconomyGame.IsUnlocked(FunctionIdType.ChallengeStar)) return;

        for (var task = 1; task <= Tasks; task++)
            game.Tell(CHALLENGESTAR_TASK_REWARD, new ChallengeStarReceiveTaskReq(Challenge, task, 0, 0));
        // The first refusal ends the videos; they come before the stars so that their time can be
        // spent today.
        while (game.TellForVideo(CHALLENGESTAR_WATCHAD_ADDTIME, new ChallengeStarLookAdReq(Challenge, 0, 0, 0, -1)))
        {
        }

        var request = new ChallengeStarConfigReqData(Challenge, 0, []);
        while (game.Ask<ChallengeStarConfigData>(CHALLENGESTAR_GLOBAL_CONFIG, request) is { } board && Light(game, board))
        {
        }
    }

    private static bool Light(EconomyGame game, ChallengeStarBoard board)
    {
        if (board.starFloorList.Find(floor => floor.floorState == ChallengeStarFloorState.Challenging) is not { } floor) return false;

        var star = floor.levelList.Find(star => star.state == ChallengeStarLevelState.Challenging)!;
        // Tried first, as this request spends no seconds; only after a refusal is the star built
        // against the clock.
        if (game.Tell(CHALLENGESTAR_LIGHTUP_LEVEL, new ChallengeStarOpenGridReq(Challenge, floor.floorId, star.poolId, 0)))
            return true;

        // A level of 200 pieces needs 600 seconds: with 650 left it is built and 50 are reported,
        // with 599 the day's stars end here.
        var needed = LocalModelManager.Instance.LevelConfig_Level.GetBeanById(star.levelId)!.PieceNum * SecondsPerPiece;
        if (board.todayResTime < needed) return false;

        game.Asked.Ask("stars", star.levelId, game.Day);
        return game.Tell(CHALLENGESTAR_UPDATE_LEVEL, new ChallengeStarUpdataLevelReq(
            Challenge, 0, floor.floorId, star.poolId, ChallengeStarCloseType.Won, board.todayResTime - needed, 0));
    }
}
