/*
 * Lists kill scenes for pets and their island, most of which enter through the PetHome route.
 * Where a scene needs a pet, pieces or gifts, its Setup provides them, so the Script changes the
 * belongings just once.
 */
using static Brenvale.Game.Framework.PlayerStage;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>The pets and their home.</summary>
internal static partial class KillScenes
{
    /// <summary>
    /// The wait after the panel appears gives it time to settle, which matters for "island area":
    /// that scene clicks a bare screen position.
    /// </summary>
    private const string PetHome = "option OpenPetHome; until PetHomeOperatorUI; wait 3";
    private const string FirstPet = $"{PetHome}; click PetBtnObj; click YesBtnObj; click InviteBtn; wait 1";

    private static KillScene[] Pets() =>
    [
        new("home tokens", Rich, $"{PetHome}; try PetInteractivePopPanel/CloseBtn; wait 1; click \"Claim\"; wait 2")
        {
            // The pet is invited first and the day skipped afterwards, so that there are tokens to
            // claim.
            Setup = $"{FirstPet}; option DaysAhead 1; wait 2", IsRepeatable = true,
        },
        new("pet", Rich, $"{PetHome}; click PetBtnObj; try YesBtnObj; click UnlockBtn; click PetUnlockPanel/UnlockBtn; wait 4")
        {
            Setup = "option GivePetPieces; wait 1",
        },
        new("island area", Rich, "click BuildBtnObj; wait 2; click 294,442; wait 3") { Page = PetHome },
        new("island sky", Rich, "open BuildHowToGetDialog; click GoBtn; click PayBtn; wait 2") { IsRepeatable = true },
        new("island plan", Rich, "open BuyDrawDialog; click PayBtn; wait 2"),
        new("home level", Veteran, "open PetHomeLevelExchange; wait 1; click Tile@2; wait 2"),
        new("pet gift", Rich, $"{PetHome}; click GiveGiftObj; click GiveBtn; wait 2")
        {
            Setup = $"option GivePetGifts; {FirstPet}", IsRepeatable = true,
        },
    ];
}
