/*
 * Plays one guide several times over and quits a step later each time. Prepare builds a player for
 * whom the guide is due, Restart quits and waits for loading to end, GoToScreenOf opens the screen
 * where the guide begins, and TapStep goes through its steps. The guide may count as finished only
 * after a round that taps them all, and that must outlast one more restart.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Guides;

/// <summary>Quits the game inside every step of a guide; each time the guide must start again, and at last come to its end.</summary>
public sealed class GuideQuitTests : IDisposable
{
    private TestGame game = null!;

    private static GuideHelper Helper => GuideHelper.Instance;

    private static UIManager Ui => UIManager.Instance;

    private static bool IsStepShown => Ui.IsOpenPanel(GameState.GuideForcePanel) || Ui.IsOpenPanel(GameState.ExchangeCharactorPanel);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The numbers are the levels finished beforehand and the taps that the guide takes from its
    /// first step to its end.
    /// </summary>
    [Theory]
    [InlineData(GuideIdType.CorePlayTip, 2, 1)]
    [InlineData(GuideIdType.CorePlayMap, 10, 1)]
    [InlineData(GuideIdType.SwitchGroup, 13, 3)]
    [InlineData(GuideIdType.PersonalSetting, 10, 1)]
    [InlineData(GuideIdType.CorePlayBestTime, 10, 1)]
    [InlineData(GuideIdType.CharacterGet, 10, 4)]
    [InlineData(GuideIdType.LastPlay, 12, 1)]
    [InlineData(GuideIdType.CharacterUp2, 16, 3)]
    [InlineData(GuideIdType.CharacterUpStar, 28, 4)]
    public void AGuideSurvivesAQuitInEachOfItsSteps(GuideIdType guide, int levels, int steps)
    {
        Prepare(guide, levels);
        // With 3 steps the rounds tap 0, 1, 2 and 3 times. The first three wait for the next step,
        // so that the following restart quits inside it; the last completes the guide. Each round
        // taps from the first step again, so progress kept from an unfinished round would upset
        // it.
        for (var done = 0; done <= steps; done++)
        {
            Restart();
            GoToScreenOf(guide);
            for (var step = 0; step < done; step++) TapStep();
            if (done < steps) WaitForStep();
        }

        game.App.RunUntilIdle();
        Restart();
        Assert.True(Helper.IsGuideFinished(guide));
        // An offer may lie over the home screen and would keep its button from being touched.
        DeclineOffer();
        game.App.RunUntil(() => game.Hand.Sight.CanTouch("mainPageBtn"), seconds: 10, wanted: $"Home under {Ui.GetCurrentState()}");
    }

    [Fact]
    public void AQuitInTheFirstCharactersGiftDialogBlocksNoPopUp()
    {
        game = new TestGame(PlayerStage.Rich);
        Helper.ForceFinishModule(GuideIdType.CharacterGet, false);
        var first = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI)!;
        UserDataManager.Instance.SetInt("CharactorGuideHadFinishKey_1", 0);
        first.SetCharUnlockFirstGuideFinished();

        // The guide was set to unfinished above, so it is the call on the first character that
        // must keep it from starting.
        Assert.False(Helper.IsCanStartGuide(GuideIdType.CharacterGet));
    }

    private void Prepare(GuideIdType guide, int levels)
    {
        var stage = guide switch
        {
            GuideIdType.CorePlayTip => PlayerStage.New,
            GuideIdType.CharacterUp2 or GuideIdType.CharacterUpStar => PlayerStage.Rich,
            _ => PlayerStage.FirstCity,
        };
        game = new TestGame(stage, _ => AssetProvider.Instance.UseSimulatedPath = true);
        Progression.FinishLevels(levels);
        // False marks the guide as not finished, whatever the prepared player has already seen.
        Helper.ForceFinishModule(guide, false);
        OneClickStitchingDataModule.Instance.FinishGuide();
        game.App.RunUntilIdle();
    }

    private void Restart()
    {
        game.Restart();
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.Loading));
        game.App.Run(1);
    }

    /// <summary>The first character brings an offer of the store.</summary>
    private void DeclineOffer()
    {
        game.App.RunUntilIdle();
        game.App.Run(2);
        if (Ui.GetCurrentState() is GameState.SaleGiftDialog or GameState.SaleGiftAllPanel) game.Hand.Key(Key.Back);
    }

    private void GoToScreenOf(GuideIdType guide)
    {
        var level = new LevelHand(game.App);
        // CharacterUp2 and CharacterUpStar have no case: nothing is opened for them, and their
        // first step must appear where the restart leaves the player.
        switch (guide)
        {
            case GuideIdType.CorePlayTip or GuideIdType.CorePlayMap or GuideIdType.SwitchGroup:
                var model = guide == GuideIdType.SwitchGroup ? PuzzleName.KyotoGoldenPavilion : PuzzleName.Lighthouse;
                level.Start(model, new() { IsReplay = true });
                level.Wait(0.5f);
                // A guide that has not appeared by itself after half a second gets one placed
                // piece to set it off.
                if (!IsStepShown) level.PlaceNext();
                break;
            case GuideIdType.PersonalSetting or GuideIdType.CorePlayBestTime:
                game.Open(GameState.puzzleResultPanel);
                break;
            case GuideIdType.CharacterGet:
                game.Hand.Click("mainPageBtn");
                game.App.Run(1);
                game.Hand.Click("firstWorldBtn");
                break;
            case GuideIdType.LastPlay:
                game.Open(GameState.KitCategoryPanel);
                break;
        }
    }

    private void WaitForStep()
    {
        game.App.RunUntil(() => IsStepShown, seconds: 20, wanted: "The next step");
        game.App.Run(0.5f);
        // A tap during typing does not complete a step, so the text must be finished first. Steps
        // without a dialog pass at once.
        game.App.RunUntil(() => game.App.World.FindComponent<GuideDialog>() is not { IsTyping: true });
    }

    private void TapStep()
    {
        WaitForStep();
        // The order matters: the lit target comes before the mask, since a forced step ignores
        // taps on the mask. If none of the three can be touched, First throws and the test fails.
        game.Hand.Click(((string[])["myHighLightObj", "bgMask", "gotoBtn"]).First(game.Hand.Sight.CanTouch));
        game.App.Run(0.5f);
    }
}
