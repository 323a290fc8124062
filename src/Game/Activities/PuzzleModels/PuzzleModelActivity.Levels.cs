/*
 * Trades pieces for locked levels: RouteOf leads a card to Offer, which asks the player, and
 * Exchange carries out the trade and starts the puzzle. Players with too few pieces are led to the
 * activity instead.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>Its locked levels are traded for pieces on their cards.</summary>
public abstract partial class PuzzleModelActivity
{
    /// <summary>The edition whose models are won in a play mode; null for other modes.</summary>
    public static PuzzleModelActivity? Of(PlayMode mode) => mode switch
    {
        PlayMode.PlayMode_LasVegasPuzzle => ClimbTowerPuzzleModelActivityManager.Instance,
        PlayMode.PlayMode_LasVegasPuzzleDiversified => ClimbTowerPuzzleModelDiversifiedActivityManager.Instance,
        _ => null,
    };

    private protected override LevelRoute RouteOf(LevelEntry entry) => LevelRoute.To(this, entry.Kit, () => Offer(entry));

    private void Offer(LevelEntry entry)
    {
        var need = GetKitLevelExchangePiecesNumber(entry.Level);
        if (need == 0) return;
        // Exactly enough will do: 40 pieces pay for a level that needs 40.
        if (CurrentHadItemPiecesCount >= need) HomeUi.Ask(Texts.Get(TextId.PiecesTrade, need), () => Exchange(entry, need));
        else HomeUi.Ask(Texts.Get(TextId.PiecesShort), () => Hub.OpenOverallActivityUI(Kind));
    }

    private void Exchange(LevelEntry entry, int need)
    {
        Player.SetUnlockState(entry.Level, 1, false);
        ChangeItemPiecesCount(-need, true);
        if (IsExchangeAllKitLevel()) ReportAllModelsWon();
        ReadyLevel(entry.Level);
        // Saved only after the unlocking, the payment and ReadyLevel, so that the stored state
        // holds them together before the puzzle starts.
        App.Current.Get<Settings>().SaveAgainstKill();
        entry.StartPuzzle();
    }
}
