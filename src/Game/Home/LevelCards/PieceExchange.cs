/*
 * Trades event pieces for a locked level. Offer checks that the event runs for the level's kit,
 * then compares the pieces held with the price and asks either to trade or to go to the event's
 * tab. A trade goes on to Exchange, which unlocks the level, takes the pieces, saves and starts
 * the puzzle.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.PuzzleModels;

namespace Brenvale.Game.Home;

/// <summary>The levels that the two puzzle-model events trade for pieces.</summary>
internal static class PieceExchange
{
    public static PuzzleModelActivity? EventOf(PlayMode mode) => mode switch
    {
        PlayMode.PlayMode_LasVegasPuzzle => ClimbTowerPuzzleModelActivityManager.Instance,
        PlayMode.PlayMode_LasVegasPuzzleDiversified => ClimbTowerPuzzleModelDiversifiedActivityManager.Instance,
        _ => null,
    };

    public static bool IsRunning(PuzzleModelActivity pieces, Kit kit) =>
        (int)kit == pieces.GetLevelKitId() && !pieces.IsEnd() && pieces.IsActived();

    /// <summary>
    /// Call it only for the two play modes that EventOf knows; for others there is no event to ask.
    /// </summary>
    public static void Offer(LevelEntry entry, OverallActivityType tab)
    {
        var pieces = EventOf(entry.Data.playMode)!;
        if (!IsRunning(pieces, entry.Kit))
        {
            // A kit other than the event's counts as ended; false is left for an event that is
            // merely not active.
            ActivityLevelRoutes.ToastClosed((int)entry.Kit != pieces.GetLevelKitId() || pieces.IsEnd());
            return;
        }

        var need = pieces.GetKitLevelExchangePiecesNumber(entry.Level);
        if (need == 0) return;
        if (pieces.currentHadItemPiecesCount >= need) HomeUi.Ask(Texts.Get(TextId.PiecesTrade, need), () => Exchange(entry, pieces, need));
        else HomeUi.Ask(Texts.Get(TextId.PiecesShort), () => OverallActivityManager.Instance.OpenOverallActivityUI(tab));
    }

    private static void Exchange(LevelEntry entry, PuzzleModelActivity pieces, int need)
    {
        PlayerDataManager.Instance.SetUnLockState(entry.Level, 1, false);
        pieces.ChangeItemPiecesCount(-need, true);
        if (pieces.IsExchangeAllKitLevel()) pieces.ReportAllModelsWon();
        pieces.ReadyLevel(entry.Level);
        App.Current.Get<Settings>().SaveAgainstKill();
        entry.StartPuzzle();
    }
}
