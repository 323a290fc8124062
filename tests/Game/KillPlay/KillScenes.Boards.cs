/*
 * Lists kill scenes for four events as script strings. A scene's Setup is played before the game
 * is closed, and its Script then runs in the killed process, so whatever the script spends or
 * claims must already be there. Shared constants keep the route to a page the same in both.
 */
using static Brenvale.Game.Framework.PlayerStage;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>The board, the graffiti room, the combo challenge and the treasure hunt.</summary>
internal static partial class KillScenes
{
    private const string BoardRound = "option DaysAhead 30; wait 2";
    private const string GraffitiRound = "option DaysAhead 2; wait 2";
    private const string Roll = "click ChallengeBtn; wait 8; try ButtonObj; wait 4";
    /// <summary>
    /// Three draws, one with the free button and two with the other, each given four seconds to end
    /// before the next click.
    /// </summary>
    private const string ThreeFields = "click FreeDrawAPenBtn; wait 4; click DrawAPenBtn; wait 4; click DrawAPenBtn; wait 4";

    /// <summary>
    /// Purchases and draws that may happen again are marked IsRepeatable. The two gifts, the
    /// interrupted run and the combo kit leave it false, so playing them a second time must give
    /// nothing more.
    /// </summary>
    private static KillScene[] Boards() =>
    [
        new("sprint pack", Rich, $"{Board}; click AddBtn; click AdventureComeOnBagPanel/button; click YesBtnObj; wait 2")
        {
            Setup = BoardRound, IsRepeatable = true,
        },
        new("station shop", Rich, $"{Board}; click StoreButton; click BuyBtn@3; wait 2")
        {
            Setup = $"{BoardRound}; {Repeat(3, "option GetManyDice; wait 1")}", IsRepeatable = true,
        },
        new("board gift", Rich, $"{Board}; click adventureGiftItem; click \"Claim\"; wait 2")
        {
            Setup = $"{BoardRound}; {Board}; {Repeat(2, Roll)}",
        },
        new("whole painting", Rich, $"{Graffiti}; click DrawMorePensBtn; wait 4")
        {
            Setup = $"{GraffitiRound}; option GetManyBrushes", IsRepeatable = true,
        },
        new("painting gift", Rich, $"{Graffiti}; click GiftItem; click TakeBtn; wait 2")
        {
            Setup = $"{GraffitiRound}; option GetManyBrushes; {Graffiti}; {ThreeFields}",
        },
        new("interrupted combo run", Rich, $"{Combos}; click DeclineBtn; wait 3")
        {
            Setup = $"{CombosRound}; {Combos}; click ChallengeBtn; until BattleUI; wait 6; try SkipPreviewBtn; wait 2; place 5",
        },
        new("combo kit", Rich, $"{Combos}; click GiftBtn; click BuyBtn; {Payment}; wait 2") { Setup = CombosRound },
        new("hunt shop", Rich, $"{Hunt}; click StoreButton; click BuyBtn; wait 2")
        {
            Setup = $"{HuntRound}; option GetHuntSupplies", IsRepeatable = true,
        },
        new("magic eye", Rich, $"{Hunt}; click EyeParentObj; click Cell_6; wait 2")
        {
            Setup = $"{HuntRound}; option GetHuntSupplies", IsRepeatable = true,
        },
    ];
}
