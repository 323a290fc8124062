/*
 * Checks the two exchange dialogs, for a kit and for a character. The kit dialog gets no input and
 * finds its kit through the current puzzle, so a test must set that puzzle before it calls Show.
 * The character dialog gets its character as input data. Show opens either panel and returns its
 * component for the test to read.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Home;

/// <summary>The dialogs that lead from a finished level to its kit or to a character.</summary>
public sealed class ExchangeDialogTests : KitTest
{
    [Theory]
    [InlineData(Kit.EightyDaysAroundWorld, TextId.KitExchangeOther, true)]
    [InlineData(Kit.BeerFestival, TextId.KitExchangeBeerFestival, false)]
    [InlineData(Kit.SavileStreet, TextId.KitExchangeOther, false)]
    public void AKitIsPresentedInItsOwnWords(Kit kit, int text, bool hasCharacter)
    {
        PuzzleManager.Instance.SetCurrentPuzzleName(Player.LevelsOf(kit).First());
        var dialog = Show<ExchangeKitPanel>(GameState.ExchangeKitPanel, null);
        // The kit's name is passed to every text, whether or not the kit has words of its own.
        Assert.Equal(Texts.Get(text, KitLook.NameOf(kit)), dialog.KitName.Text);
        Assert.Equal(hasCharacter, dialog.CharacterImg.Owner.ActiveSelf);
    }

    [Fact]
    public void TheProgressOfAKitRisesAfterAnAdThatHasCoveredIt()
    {
        var levels = Player.LevelsOf(Kit.SavileStreet).ToList();
        Player.SetFinishStatus(levels[0], true);
        PuzzleManager.Instance.SetCurrentPuzzleName(levels[0]);
        var dialog = Show<ExchangeKitPanel>(GameState.ExchangeKitPanel, null);
        // The event is raised by hand, so no ad has to run. The count is read after Settle, when
        // it must have reached the one finished level.
        AdsMgr.Instance.InterstitialClosed.Raise(InterstitialScene.PuzzleEnd);
        Settle();
        Assert.StartsWith("1/", dialog.PercentText.Text, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(CharacterEnum.LILI, false)]
    [InlineData(CharacterEnum.ALICE, true)]
    public void ARareCharacterStandsBeforeItsOwnBackground(CharacterEnum character, bool isRare)
    {
        var dialog = Show<ExchangeCharactorPanel>(GameState.ExchangeCharactorPanel, character);
        Assert.Equal((isRare, !isRare), (dialog.PurpleBg.ActiveSelf, dialog.BlueBg.ActiveSelf));
    }

    private T Show<T>(GameState panel, object? data)
        where T : Component
    {
        Ui.ShowUIWithInputData(panel, UIGroup.SECOND, data);
        // Only 0.3 seconds pass here, so a test that waits for something slower has to settle by
        // itself.
        Game.App.Run(0.3f);
        return Panel<T>(panel);
    }
}
