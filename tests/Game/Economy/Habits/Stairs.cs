/*
 * Plays the events whose progress lives in the client's managers, so it calls them directly and
 * uses Settle to let their messages go through. Stair events go to Climb, except the album, which
 * has its own pages and goes to SolvePage. Jigsaw events earn pieces in SolveJigsaws and trade
 * them there for models. Finished or inactive events are skipped, and tickets are refreshed before
 * they are counted.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Activities.WishTree;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Plays what the device counts by itself: stair events, climb towers, the album, jigsaws for models, wish trees.</summary>
internal sealed class Stairs : IHabit
{
    /// <summary>Of three levels against the clock, a player of some practice wins two.</summary>
    private const int LevelsADay = 2;

    /// <summary>
    /// An upper bound on the cells tried, so the search ends even if no card stops it.
    /// </summary>
    private const int Cells = 30;

    public void Practise(EconomyGame game)
    {
        game.Note("stairs and towers");
        foreach (var stairs in ActivityManagers.All<StairActivity>().Where(stairs => stairs.IsActivated() && !stairs.IsFinished()))
        {
            stairs.FreshTicketByDate();
            // The album is a StairActivity too, so it must be told apart before Climb.
            if (stairs is ClimbTowerLostPiecesActivityManager album) SolvePage(album);
            else Climb(game, stairs);
            game.Settle();
        }

        game.Note("jigsaws for models");
        foreach (var models in ActivityManagers.All<PuzzleModelActivity>().Where(models => models.IsActivated() && !models.IsFinished()))
        {
            SolveJigsaws(models);
            game.Settle();
        }

        WishTreeActivityManager.Instance.Draw();
    }

    private static void Climb(EconomyGame game, StairActivity stairs)
    {
        // Ends after two levels, or sooner when the keys no longer cover the price of one.
        for (var played = 0; played < LevelsADay && stairs.GetHadKeyCount() >= stairs.GetConsumeTicketCount(); played++)
        {
            // A negative index means no stair can be played.
            if (stairs.GetPlayableStairIndex() is not (>= 0 and var stair)) break;

            // First throws if nothing is unfinished, so a playable stair must still have an open
            // level.
            var level = stairs.GetStairAllLevelDatas(stair).First(level => !stairs.StairBattleLevelIsFinished(level.Id, stair));
            // The current stair has to be set first, since the finishing call is given only the
            // level.
            stairs.SetCurrentBattleStair(stair, level.Id);
            stairs.FinishCurrentStairBattleLevel((PuzzleName)level.Id);
            game.Asked.Ask($"{stairs.Kind}", level.Id, game.Day);
            if (stairs is ReleaseTower) DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.JoinClimbTower, 1);
        }

        if (stairs is CardTower tower)
        {
            tower.UseCardVolumeTicket();
            // Turns cells from 0 upwards while TurnCard returns null; the first other answer ends
            // it.
            for (var cell = 0; cell < Cells && tower.TurnCard(cell) is null; cell++)
            {
            }
        }

        // Called even when no level was played, so steps completed earlier are still taken.
        stairs.MoveUp();
    }

    /// <summary>A page takes three days: one jigsaw is free, the others cost a video.</summary>
    private static void SolvePage(ClimbTowerLostPiecesActivityManager album)
    {
        if (album.IsFirstParticipation()) album.OpenAlbum();
        // A negative index, when no page is current, becomes the first page.
        var page = Math.Max(album.GetCurrentBattleStairIndex(), 0);
        // Only the first open jigsaw is marked, which makes one a day.
        if (album.GetStairAllLevelDatas(page).FirstOrDefault(jigsaw => !jigsaw.IsFinished) is { } jigsaw) jigsaw.IsFinished = true;
        album.TakeGift();
        album.MoveUp();
    }

    private static void SolveJigsaws(PuzzleModelActivity models)
    {
        models.FreshTicketByDate();
        // The jigsaw is looked up anew each turn, and the ticket is spent after the body has run.
        for (; models.GetHadTicketCount() > 0 && models.GetJigsawPuzzleLevelId() is not JigsawPuzzleEnumName.None and var jigsaw;
            models.ChangeTicketCount(-1, true))
        {
            // The reward is added before the jigsaw is marked as finished, while it is still the
            // current one.
            models.ChangeItemPiecesCount(models.GetCurrentPuzzleLevelReward(jigsaw), true);
            JigsawPuzzleManager.Instance.RecordOf(jigsaw).WasFinished.Value = true;
        }

        foreach (var trade in models.ActivityDatasList.Where(trade => !EconomyGame.Owns((int)trade.BattleLevels)))
        {
            // Skips instead of stopping, since a later trade may be cheaper: with 5 pieces, a
            // trade for 8 is passed over and one for 4 is made, leaving 1.
            if (models.CurrentHadItemPiecesCount < trade.ExchangeCount) continue;
            models.ChangeItemPiecesCount(-trade.ExchangeCount, true);
            EconomyGame.Player.SetUnlockState(trade.BattleLevels, true);
        }
    }
}
