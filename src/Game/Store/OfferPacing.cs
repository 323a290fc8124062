using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>When offers that the player has not asked for may open: one at a time, and only on the way home from a level.</summary>
internal static class OfferPacing
{
    /// <summary>Who has finished fewer models is new.</summary>
    public const int ModelsOfNewPlayers = 10;

    /// <summary>False while a guide is shown or a new friend is presented.</summary>
    public static bool AreOffersAllowed => !Panels.IsOpenPanel(GameState.GuideForcePanel)
        && (StateName?)GameApp.State.CurrentState?.GetName() is not (StateName.GetCharactorState or StateName.GetPetState);

    /// <summary>A new player gets one window on each return home; what else is due waits for the next.</summary>
    public static bool IsNewPlayer => PlayerData.FinishLevelNum < ModelsOfNewPlayers;

    /// <summary>Whether a pop-up that greets the player has to wait for a later return home.</summary>
    public static bool HoldsBack(GameState popUp, bool isGreeting) =>
        IsOffer(popUp, isGreeting) && (!HomeVisit.HasRoomForOffer || (IsNewPlayer && !MayComeEarly(popUp)));

    /// <summary>
    /// All greetings are offers, but for news, guides, what the player has won and the gift for a long absence. So are the posters of
    /// festivals and wish trees.
    /// </summary>
    private static bool IsOffer(GameState popUp, bool isGreeting) =>
        popUp is GameState.FestivalPopPanel or GameState.WishTreeActivityPanel || (isGreeting && popUp is not (
        GameState.DataExceptionDialog or GameState.UnforceGuidePriorityKeyPanel or GameState.CharactorReturnPieceDialog
        or GameState.SevenSignCharPieceReceiveDialog or GameState.ShowSecondWorldGuideOnSecondWorldEmptPanel
        or GameState.DailyTaskPanel or GameState.ReturnGiftPackagePanel
        or GameState.FestivalReceivedDiamondPanel));

    /// <summary>A new player first has a quiet look at my world.</summary>
    private static bool MayComeEarly(GameState popUp) => MyWorldTutorialHand.HasAppeared
        && popUp is GameState.LimitedPurchasePopPanel or GameState.ReturnValueGiftPackagePanel;
}
