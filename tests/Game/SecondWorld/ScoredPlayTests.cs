/*
 * Checks how a scored level turns the speed of placements into points, streaks and the burning
 * mode. The constructor sets up one character whose placements bring 100 points before any bonus
 * for speed, and the tests then work on the shared SecondWorldPuzzleManager. Place reports a
 * piece, BurnWhenDue starts or ends the flames when their conditions are met, and Burn lets time
 * pass. The stage is created before the constructor's body runs, which the managers used there
 * rely on.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.SecondWorld;

public sealed class ScoredPlayTests : IDisposable
{
    private const int Character = 1;

    private readonly PanelStage stage = new();
    /// <summary>
    /// The totals as listeners heard them, which shows whether a change was also announced and not
    /// just stored.
    /// </summary>
    private readonly List<int> scores = [];

    public ScoredPlayTests()
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(Character)!;
        character.UpdateInfo(new() { id = Character, avatarUnLockList = [0], baseAttribList = [.. Enumerable.Repeat(1000, 6)] });
        // The list for the level's terms is made first, then the character is chosen. The level
        // counts the character's own property in full, at 100 percent.
        World.GetCharacterList(new CharacterTerms(new Dictionary<int, int> { [character.SpecialId] = 100 }, Garden: 3000));
        World.SetUpCharacterList([Character]);
        Scoring.ScoreChanged.Add((score, _) => scores.Add(score));
    }

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static SecondWorldPuzzleManager Scoring => SecondWorldPuzzleManager.Instance;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(1.7f, 125)]
    [InlineData(1.71f, 115)]
    [InlineData(2.5f, 115)]
    [InlineData(3.5f, 110)]
    [InlineData(3.51f, 100)]
    public void AQuickerPlacementEarnsMoreOfTheCharactersScore(float seconds, int score)
    {
        // Both limits belong to the better step: 1.7 seconds still earn 125 and 3.5 still earn
        // 110. Beyond 3.5 the plain 100 remain.
        Place(seconds);
        Assert.Equal(score, Scoring.GetCurCombosScore());
    }

    [Fact]
    public void FiveQuickPiecesBurnOnceForTwentySecondsAndDoubleTheScore()
    {
        // Five pieces at 3 seconds bring 5 × 110 = 550. The next one, at 1 second, counts 125
        // twice in the flames, which makes 800.
        for (var i = 0; i < 5; i++) Place(3);
        Scoring.BurnWhenDue();
        Assert.Equal(SecondWorldMode.BurningMode, Scoring.Mode);
        Place(1);
        Assert.Equal((800, 1), (Scoring.GetCurCombosScore(), Scoring.GetIsTriggerBurnFlag()));

        // After 19.5 seconds the flames still burn, and one more second takes them past their
        // twenty.
        Burn(19.5f);
        Assert.Equal(SecondWorldMode.BurningMode, Scoring.Mode);
        Burn(1);
        Scoring.BurnWhenDue();
        Assert.Equal(SecondWorldMode.NormalMode, Scoring.Mode);
    }

    [Fact]
    public void TheGradesOfAnInterruptedResultComeBackUntilItIsSettled()
    {
        GradeCounts built = new(), restored = new(), settled = new();
        built.Add(2, isBurning: false, 3);
        built.Add(4, isBurning: true, 5);
        StoredGrades.Save(built);
        // Loading into fresh counts proves that the numbers come from storage. After Clear the
        // same must leave the counts at zero.
        StoredGrades.Load(restored);
        Assert.Equal(built.Normal, restored.Normal);
        Assert.Equal(built.Burning, restored.Burning);

        StoredGrades.Clear();
        StoredGrades.Load(settled);
        Assert.Equal(0, settled.Total);
    }

    [Fact]
    public void UndoTakesBackGradeStreakAndPoints()
    {
        for (var i = 0; i < 5; i++) Place(1);
        // Five pieces have brought 625. The fifth is taken back before BurnWhenDue looks at the
        // streak, so 500 points and four quick pieces remain, too few for flames.
        Scoring.SWBackStep();
        Scoring.BurnWhenDue();
        Assert.Equal((500, 4, 1, SecondWorldMode.NormalMode),
            (scores[^1], Scoring.GetNormalCombosCount()[(int)SecondWorldComBoType.SuperCombo], Scoring.BackStepCount, Scoring.Mode));
        Assert.Equal(1000, Scoring.GetSecondWorldReportState());
    }

    [Fact]
    public void ANewRunStartsFromNothing()
    {
        // Starts from a run that has burned, so that score, grades, mode and trigger flag all have
        // something to lose. The flag goes back to -1, not to 0.
        StartBurning();
        Scoring.LastScore = Scoring.GetCurCombosScore();
        Scoring.ResetData();
        Assert.Equal((0, 0, -1, SecondWorldMode.NormalMode),
            (Scoring.GetCurCombosScore(), Scoring.LastScore, Scoring.GetIsTriggerBurnFlag(), Scoring.Mode));
        Assert.All(Scoring.GetNormalCombosCount(), count => Assert.Equal(0, count));
    }

    [Fact]
    public void APieceWithoutATimeEarnsNothingAndKeepsTheStreak()
    {
        var praises = 0;
        Scoring.ComboScored.Add((_, _, _) => praises++);
        for (var i = 0; i < 4; i++) Place(1);
        Place(0);
        Assert.Equal((500, 4, 4), (Scoring.GetCurCombosScore(), Scoring.GetNormalCombosCount().Sum(), praises));

        // Takes back the piece without a time. The next quick one is then the fifth of the streak,
        // so the flames start at 5 × 125 = 625 points.
        Scoring.SWBackStep();
        Place(1);
        Scoring.BurnWhenDue();
        Assert.Equal((625, SecondWorldMode.BurningMode), (Scoring.GetCurCombosScore(), Scoring.Mode));
    }

    [Fact]
    public void UndoneQuickPiecesBeforeASlowOneOweNothingToTheNextStreak()
    {
        // With nothing placed yet, a step back must not be counted.
        Scoring.SWBackStep();
        Assert.Equal(0, Scoring.BackStepCount);
        Place(1);
        Place(9);
        // The slow piece had already ended the streak when both are undone. If the quick one were
        // still subtracted from the next streak, five new pieces wouldn't be enough.
        for (var i = 0; i < 2; i++) Scoring.SWBackStep();
        StartBurning();
        Assert.Equal(SecondWorldMode.BurningMode, Scoring.Mode);
    }

    [Fact]
    public void TheFlamesWaitWhileTheLevelIsPaused()
    {
        StartBurning();
        Scoring.CanCombosUpdateTime = false;
        // 21 seconds are more than the flames last, so they survive here just because their clock
        // stands still.
        Burn(21);
        Assert.Equal(SecondWorldMode.BurningMode, Scoring.Mode);
        Scoring.CanCombosUpdateTime = true;
        Burn(21);
        Assert.Equal(SecondWorldMode.NormalMode, Scoring.Mode);
    }

    /// <param name="isFromVideo">Whether the tip was paid for with a video, during which the level has stood still anyway.</param>
    /// <param name="mode">What the flames have come to 21 seconds later.</param>
    [Theory]
    [InlineData(true, SecondWorldMode.NormalMode)]
    [InlineData(false, SecondWorldMode.BurningMode)]
    public void TheFlamesWaitWhileATipIsShown(bool isFromVideo, SecondWorldMode mode)
    {
        StartBurning();
        SecondWorldPlay.Instance.PauseForTip(isFromVideo);
        Burn(21);
        Assert.Equal(mode, Scoring.Mode);
    }

    /// <param name="carried">The points of earlier levels; this one has brought 125.</param>
    /// <param name="isLost">Whether the goal of 1,000 is missed.</param>
    [Theory]
    [InlineData(875, false)]
    [InlineData(874, true)]
    public void ExactlyTheGoalIsEnough(int carried, bool isLost)
    {
        Scoring.SetCurScoreData(new(carried, 1000));
        // One quick piece adds 125: 875 reaches exactly 1,000, while 874 ends at 999 and is lost.
        Place(1);
        Assert.Equal(isLost, SecondWorldPlay.Instance.IsLost);
    }

    /// <summary>Five quick pieces start the flames.</summary>
    private static void StartBurning()
    {
        for (var i = 0; i < 5; i++) Place(1);
        Scoring.BurnWhenDue();
    }

    private static void Place(float seconds)
    {
        // Both calls make up one placement, the seconds for the score and then one more piece.
        Scoring.SWAddComBosCount(seconds);
        Scoring.SWAddPieceCount(1);
    }

    private void Burn(float seconds)
    {
        // Twenty frames of 0.05 seconds make a second, so 19.5 seconds are 390 frames. Time moves
        // on before each Update.
        for (var frame = 0; frame < seconds * 20; frame++)
        {
            stage.App.Step(0.05f);
            Scoring.Update();
        }
    }
}
