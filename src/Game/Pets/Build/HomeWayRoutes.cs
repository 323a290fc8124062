/*
 * Turns a HomeWay into a caption, a picture and a jump to where the plan or sky can be had. NameOf
 * asks IsOpen first, while PictureOf and Follow work the same for a closed way. Follow shuts the
 * how-to-get dialog, then opens another screen, clears the view of the island, or goes through
 * Leave to the level selection.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Pets;

/// <summary>Names the ways to plans and skies, and leads there.</summary>
internal static class HomeWayRoutes
{
    private static UIManager Ui => UIManager.Instance;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// Only the pass and the gift bag chain depend on a running activity; levels and purchases fall
    /// to the default and count as open.
    /// </summary>
    public static bool IsOpen(HomeWay way) => way.Type switch
    {
        FurnitureUnlockType.PetHomeBattle or FurnitureUnlockType.BpFurnitureToken => PetHomeBattleManager.Instance.IsActivated(),
        FurnitureUnlockType.EndlessBag => FestivalManager.Instance.IsTab1Activated(),
        _ => true,
    };

    /// <summary>
    /// The check for a closed way comes first, so a BpFurnitureToken way reads as ended without the
    /// pass, even when IsFromBox is set.
    /// </summary>
    public static string NameOf(HomeWay way) => !IsOpen(way) ? Texts.Get(TextId.CharacterWayEnded) : way.Type switch
    {
        FurnitureUnlockType.Lv => Texts.Get(TextId.HomeLevel),
        FurnitureUnlockType.PetHomeBattle => PassName,
        FurnitureUnlockType.BpFurnitureToken => way.IsFromBox ? Texts.Get(TextId.BoxesOnIsland) : PassName,
        FurnitureUnlockType.EndlessBag => Texts.Get(TextId.GiftBagChain),
        _ => Texts.Get(TextId.BuyIt),
    };

    /// <summary>
    /// Purchases reach the default and show their currency, so Coin gives the coin icon; EndlessBag
    /// has no Currency and gets the gift.
    /// </summary>
    public static Sprite? PictureOf(HomeWay way) => way.Type switch
    {
        FurnitureUnlockType.Lv => Resources.Load<Sprite>("icons/home"),
        FurnitureUnlockType.PetHomeBattle => Resources.Load<Sprite>("icons/paw"),
        FurnitureUnlockType.BpFurnitureToken => Resources.Load<Sprite>(way.IsFromBox ? "icons/gift" : "icons/paw"),
        _ => way.Currency is { } currency ? RewardPicture.IconOf(currency) : Resources.Load<Sprite>("icons/gift"),
    };

    private static string PassName => Texts.Get(PetHomeBattleManager.Instance.GetActivityLanguageId());

    public static void Follow(HomeWay way, HomeOffer offer)
    {
        HomeUi.Close(GameState.BuildHowToGetDialog);
        switch (way.Type)
        {
            case FurnitureUnlockType.Lv:
                Ui.ShowUIWithInputData(GameState.PetHomeLevelExchange, UIGroup.SECOND, offer.Goods);
                break;
            case FurnitureUnlockType.Diamond or FurnitureUnlockType.Coin or FurnitureUnlockType.Token:
                BuyDrawDialog.Open(offer, way);
                break;
            // Has to stand before the next case, which takes BpFurnitureToken whatever IsFromBox
            // says.
            case FurnitureUnlockType.BpFurnitureToken when way.IsFromBox:
                ShowIsland();
                break;
            case FurnitureUnlockType.PetHomeBattle or FurnitureUnlockType.BpFurnitureToken:
                // Set before Leave, because Leave already switches the game state.
                Home.SetOverAllActivityType(OverallActivityType.PetHomeBattle);
                Leave();
                break;
            case FurnitureUnlockType.EndlessBag:
                Home.JumpFunctionType = PetHomeJumpFuncType.Festival;
                Leave();
                break;
        }
    }

    /// <summary>Puts the building aside, so that the boxes are in sight.</summary>
    private static void ShowIsland()
    {
        if (Ui.IsOpenPanel(GameState.SmallHouseChoicePanel))
        {
            HomeUi.Close(GameState.AllBuildsPanel, GameState.SmallHouseChoicePanel);
            GameApp.State.ActiveState(StateName.PetHomeState);
            return;
        }

        // With neither panel open there is nothing to put aside, and Follow has only closed its
        // dialog.
        if (!Ui.IsOpenPanel(GameState.BuildChoicePanel)) return;

        Home.ExitEditMode();
        HomeUi.Close(GameState.AllBuildsPanel, GameState.BuildChoicePanel);
        Home.OpenOperator();
    }

    private static void Leave()
    {
        // Raised ahead of the state change, so it already holds when SelectLevelState is
        // activated.
        Home.IsNotRequestActivityState = true;
        HomeUi.Close(
            GameState.AllBuildsPanel, GameState.BuildChoicePanel, GameState.SmallHouseChoicePanel, GameState.PetHomeOperatorUI);
        GameApp.State.ActiveState(StateName.SelectLevelState);
    }
}
