/*
 * Checks how the combo manager scores placed pieces, counts challenge levels and changes between
 * its modes. Place stands for one piece: it reports the seconds taken and then counts the piece.
 * Modes end by the game's clock, so those tests let the app run.
 */
using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Puzzle;

public sealed class ComboScoringTests : IDisposable
{
    private readonly PanelStage stage = new();

    public ComboScoringTests() => Combos.SetPopGuideFinishVal(1);

    private static ComBosPuzzleManager Combos => ComBosPuzzleManager.Instance;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The limits belong to the quicker step: 2.4 seconds still earn 175, 2.41 only 150. Zero
    /// seconds earn nothing.
    /// </summary>
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(2.4f, 175)]
    [InlineData(2.41f, 150)]
    [InlineData(3f, 150)]
    [InlineData(3.1f, 125)]
    [InlineData(3.21f, 100)]
    public void AQuickerPlacementIsWorthMore(float seconds, int score)
    {
        Place(seconds);
        Assert.Equal(score, Combos.GetCurCombosScore());
    }

    [Fact]
    public void TheChallengeSetsLimitsAndLevelsButGoodAlwaysCountsOnce()
    {
        Combos.SetConfigInfo(new CombosPopChallengesData
        {
            baseScore = 10,
            stirUpPieceCount = 5,
            challengesLevelList = [7, 17],
            scoreBonus = [new() { type = 1, stepTime = 900, addRate = 900 }, new() { type = 4, stepTime = 100, addRate = 300 }],
        });
        Place(1);
        Place(8);
        // The quick piece gives 10 × 300 % = 30 and the slow one 10. The rate of 900 for type 1 is
        // ignored.
        Assert.Equal(40, Combos.GetCurCombosScore());

        Combos.AddChallengeIndex(1);
        Assert.Equal(((PuzzleName)17, false), (Combos.GetChallengeLevel(), Combos.IsCompleted()));
        Combos.AddChallengeIndex(1);
        Assert.Equal((PuzzleName.None, true), (Combos.GetChallengeLevel(), Combos.IsCompleted()));
    }

    [Fact]
    public void BurningKeepsTheRestOfTheGaugeDoublesTheBaseAndWaitsForTips()
    {
        for (var i = 0; i < 16; i++) Place(5);
        Combos.StartBurning();
        Place(3.1f);
        // Sixteen slow pieces make 1600, and the burning one adds twice 125. One more burn is left
        // in the gauge.
        Assert.Equal((1, 1850), (Combos.GetCanUseTriggerBurnCount(), Combos.GetCurCombosScore()));

        var shownSeconds = 0;
        Combos.TimeChanged.Add(_ => shownSeconds++);
        Combos.SetStopUpdateTime(ComBosPuzzleManager.TipsStopTime);
        stage.App.Run(10.3f);
        // The pause for tips stops the clock, so 10.3 seconds show only 9 ticks and burning goes
        // on.
        Assert.Equal((ComBosMode.BurningMode, 9), (Combos.GetComBosMode(), shownSeconds));
        stage.App.Run(0.6f);
        Assert.Equal(ComBosMode.NormalMode, Combos.GetComBosMode());
    }

    [Fact]
    public void NothingScoresDuringThePreview()
    {
        Combos.ChangeToPreViewMode();
        Place(1);
        stage.App.Run(15.5f);
        Assert.Equal((0, ComBosMode.NormalMode), (Combos.GetCurCombosScore(), Combos.GetComBosMode()));
    }

    private static void Place(float seconds)
    {
        Combos.AddComBosCount(seconds);
        Combos.AddPieceCount(1);
    }
}
