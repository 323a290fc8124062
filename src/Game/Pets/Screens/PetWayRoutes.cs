/*
 * Translates a pet's way of being obtained into a label and into a jump to the matching screen.
 * PetUnlockPanel uses both halves: NameOf for its hint and Open for its button. Ways that Open
 * doesn't list lead nowhere.
 */
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Pets;

/// <summary>Names the place where a pet's pieces are won, and leads there.</summary>
internal static class PetWayRoutes
{
    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// Direct purchase and the daily draw fall to the empty name, which PetUnlockPanel takes as a
    /// sign to hide its hint.
    /// </summary>
    public static string NameOf(PetData pet) => pet.Way switch
    {
        PetGetManner.GaCha => Texts.Get(TextId.LuckyDraw),
        PetGetManner.PetHomeBattle => Texts.Get(TextId.HomeSeason),
        _ => "",
    };

    public static void Open(PetData pet)
    {
        switch (pet.Way)
        {
            case PetGetManner.Direct_Purchase:
                Ui.ShowUIWithInputData(GameState.BuyPetPanel, UIGroup.SECOND, pet.PetId);
                break;
            case PetGetManner.GaCha:
                // Set before the panel is asked for, so that it is already true when the panel
                // opens.
                GachaManager.Instance.IsOpenBuyPet = true;
                CharacterUi.LeaveShowFor(() => Ui.ShowUI(GameState.GachaPanel));
                break;
            case PetGetManner.DailyGaCha:
                CharacterUi.LeaveShowFor(() => Ui.ShowUI(GameState.DailyGachaPanel));
                break;
            case PetGetManner.PetHomeBattle:
                OpenSeason();
                break;
        }
    }

    private static void OpenSeason()
    {
        // From the pets' home or the showcase the season is reached by a change of state, with the
        // activity chosen first. Elsewhere, also when there is no current state, the activity's
        // own screen is opened.
        if ((StateName?)GameApp.State.CurrentState?.GetName() is not (StateName.PetHomeState or StateName.PetShowState))
        {
            CharacterUi.LeaveShowFor(() => OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.PetHomeBattle));
            return;
        }

        PetHomeManager.Instance.SetOverAllActivityType(OverallActivityType.PetHomeBattle);
        GameApp.State.ActiveState(StateName.SelectLevelState);
    }
}
