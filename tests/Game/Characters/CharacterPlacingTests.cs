/*
 * Counts how often a level really starts while the links between levels and characters may hold it
 * back. Start asks StopOpenLevelOne and hands it a callback that calls Start again, so a dialog
 * that is answered can resume the level. A test finishes a level, decides which characters or
 * pieces are owned, starts it and answers the dialog. The counter then tells whether the start was
 * held, resumed or let through.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

/// <summary>A finished level asks for its character before it starts again.</summary>
public sealed class CharacterPlacingTests : CharacterScreenTest
{
    /// <summary>
    /// Grows only when a start is not held back, including one resumed through the callback.
    /// </summary>
    private int starts;

    private static CharacterSublimationManager Links => CharacterSublimationManager.Instance;

    [Fact]
    public void ADeclinedPlacementIsOfferedAgainAtTheNextStart()
    {
        Own(CharacterEnum.LILI);
        Finish(PuzzleName.EightyDaysGlobe);
        Start(PuzzleName.EightyDaysGlobe);
        // Declining resumes the start that was held, which makes the count 1.
        Click("CharacterDialogSublimation/CancelBtn");
        Assert.Equal(1, starts);
        Start(PuzzleName.EightyDaysGlobe);
        // The count stays at 1 while the dialog is open, so the refusal counted for one start and
        // not for good.
        Assert.Equal((1, true), (starts, Ui.IsOpenPanel(GameState.CharacterDialogSublimation)));
    }

    [Fact]
    public void ALevelAsksOnlyOnceItIsFinishedAndUntilItsCharacterIsPlaced()
    {
        // The level is unlocked but not finished, so it starts without a question.
        Player.SetUnlockState(PuzzleName.EightyDaysGlobe, true);
        Start(PuzzleName.EightyDaysGlobe);
        Assert.Equal(1, starts);
        Own(CharacterEnum.LILI);
        Finish(PuzzleName.EightyDaysGlobe);
        Start(PuzzleName.EightyDaysGlobe);
        Click("ActionBtn");
        Assert.Equal(2, starts);
        // The character was placed by the click above, so this start goes through at once and the
        // count rises from 2 to 3.
        Start(PuzzleName.EightyDaysGlobe);
        Assert.Equal(3, starts);
    }

    [Theory]
    [InlineData(PuzzleName.EightyDaysGlobe, GameState.CharactorsPanel)]
    [InlineData(PuzzleName.CleopatraMainGate, GameState.DailyGachaPanel)]
    public void AMissingCharacterIsMentionedOnceWithTheWayToIt(PuzzleName level, GameState page)
    {
        Finish(level);
        Start(level);
        Click("ActionBtn");
        Assert.Equal((0, true), (starts, Ui.IsOpenPanel(page)));
        // The first start was given up for the other page and not counted. The second is not held
        // back, though the character is still missing.
        Start(level);
        Assert.Equal(1, starts);
    }

    [Fact]
    public void WhoHasAllPiecesOfACharacterIsLedToItsCardInsteadOfTheDraw()
    {
        // This level leads to the draw when pieces are lacking, as the case above shows. A full
        // set of pieces changes the target to the page of characters.
        var character = Record(Links.GetCharacterOf(PuzzleName.CleopatraMainGate)!.Value);
        Give(character.GetPieceGoodsType(), character.NeedMaxPieceCount);
        Finish(PuzzleName.CleopatraMainGate);
        Start(PuzzleName.CleopatraMainGate);
        Click("ActionBtn");
        Assert.True(Ui.IsOpenPanel(GameState.CharactorsPanel));
    }

    private static void Finish(PuzzleName level)
    {
        Player.SetUnlockState(level, true);
        Player.SetFinishStatus(level, true);
    }

    private void Start(PuzzleName level)
    {
        var character = Record(Links.GetCharacterOf(level)!.Value);
        // A true result means that the level is held and the callback may start it later. A
        // resumed start passes through this same check again.
        if (!Links.StopOpenLevelOne(level, () => Start(level), (Kit)character.MannerData)) starts++;
        Settle();
    }
}
