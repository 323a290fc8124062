using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Store;

/// <summary>Keeps the offers and posters of the main screens apart. One that has to wait is not lost: it stays due.</summary>
internal sealed class OfferPause : InnerSingleton<OfferPause>
{
    private const int LevelsBetweenOffers = 2;
    private const int LongestPauseMinutes = 15;

    private bool hasFinishedLevel;
    private int levelsLeft;
    private Deadline end;

    /// <summary>The limited offer is due every day, so it waits for a finished level instead of greeting every start.</summary>
    public bool Delays(GameState popUp) => (IsOffer(popUp) && levelsLeft > 0 && !end.IsOver)
        || (popUp == GameState.LimitedPurchasePopPanel && !hasFinishedLevel);

    public void NoteShown(GameState popUp)
    {
        if (IsOffer(popUp)) (levelsLeft, end) = (LevelsBetweenOffers, Deadline.In(TimeSpan.FromMinutes(LongestPauseMinutes)));
    }

    public void NoteFinishedLevel() => (hasFinishedLevel, levelsLeft) = (true, Math.Max(levelsLeft - 1, 0));

    private static bool IsOffer(GameState popUp) => popUp
        is GameState.LimitedPurchasePopPanel or GameState.CumulateRechargePanel or GameState.SaleGiftDialog
        or GameState.GachaPublicityPanel or GameState.DailyGachaPublicityPanel or GameState.CharacterLotteryPublicPanel
        or GameState.LimitedCollectPopPanel;
}
