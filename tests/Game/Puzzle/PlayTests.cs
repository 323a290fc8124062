/*
 * Plays whole levels without the screen tests' clicks: placing, undo, tips, turns, automatic runs,
 * rewards, and what survives when the game is killed. The Builder opens levels and places pieces,
 * while the tests read the outcome from Play, the panel and the stored player data. Time passes
 * only when a test runs the App, so an assertion directly after a call sees the state before any
 * animation. Tests about kills restart the game and compare the stored values with those noted
 * beforehand.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using static Brenvale.Game.Tests.Puzzle.Builder;

namespace Brenvale.Game.Tests.Puzzle;

public sealed class PlayTests : IDisposable
{
    /// <summary>
    /// The expected numbers below rest on this level having 14 pieces.
    /// </summary>
    private const PuzzleName Level = PuzzleName.RamenShop;
    private readonly Builder builder = new();

    private App App => builder.App;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Dispose() => builder.Dispose();

    [Fact]
    public void APieceGlidesInOverItsFootprintAndUndoBringsBothBack()
    {
        builder.Open(Level);
        var slot = Play.Scene!.FindSlot("A01")!;
        var (piece, footprint) = (slot.ItemObj!, App.World.Find("A01_footprint")!);
        var home = piece.Position;

        // The piece is let go 0.4 to the side and 5 below its place. The glide keeps the sideways
        // offset but starts at the height of the place.
        Play.Placing.Select(slot.Owner, home + new Vector3(0.4f, -5, 0));
        Panel.Place(Panel.Tray.PieceOf("A01")!, 0);
        Assert.Equal(home + new Vector3(0.4f, 0, 0), piece.Position);
        Assert.False(footprint.IsActive);

        // Undo comes while the piece is still gliding, so position, scale and footprint must all
        // be restored from a half-finished movement.
        App.Run(0.1f);
        Play.Placing.Undo();
        App.Run(1);
        Assert.Equal((false, true, home, Vector3.One), (piece.IsActive, footprint.IsActive, piece.Position, piece.LocalScale));
        Assert.False(Panel.Tray.PieceOf("A01")!.IsPlaced);
        Assert.Equal("", Player.GetPuzzleProgress(Level));
    }

    [Fact]
    public void APieceThatHasLandedSparklesAndRaisesDust()
    {
        builder.Open(Level);
        var effects = App.World.FindComponent<LevelEffects>()!;
        builder.Place("A01");
        // The effects belong to the landing and not to the placing, so nothing may have been
        // emitted yet.
        Assert.Equal(0, effects.Sparkle.Count);

        App.Run(0.5f);

        Assert.True(effects.Sparkle.Count > 0 && effects.Dust.Count > 0);
        // The shift binds tighter than the &, so this tests the single bit of the sparkle's layer.
        // Without that bit in the mask the particles would exist but not be drawn.
        Assert.NotEqual(0, Play.CurrentCamera!.Mask & 1 << effects.Sparkle.Owner.Layer);
    }

    [Fact]
    public void OnlyAModelThatIsBeingBuiltHasNoShadows()
    {
        builder.Open(Level, isFinishedBefore: true);
        App.RunUntil(() => UIManager.Instance.IsShown(GameState.puzzleResultPanel));
        Assert.True(Quality.Current.HasShadows);

        UIManager.Instance.HideUI(GameState.puzzleResultPanel);
        App.Run(1);
        // A replay puts the finished model back under construction, which switches the shadows off
        // until the level is left.
        Play.Replay();
        App.Run(2);
        Assert.False(Quality.Current.HasShadows);

        builder.Leave();
        Assert.True(Quality.Current.HasShadows);
    }

    [Fact]
    public void AKilledGameResumesWithExactlyItsPiecesAndItsUndoOffer()
    {
        builder.Open(Level);
        // HideObjList names what has to stand before a slot is free. A slot with one entry that is
        // placed first leaves exactly one missing piece, which is the 1 expected after the
        // restart.
        var early = Slots.First(slot => slot.HideObjList.Count == 1);
        builder.Place(early.Name);
        var name = early.Name;

        builder.Game.Restart();
        builder.Open(Level);
        Assert.Equal([name], Placed);
        Assert.Equal([1], Play.Shields.Counts);

        // Placing the piece that was skipped settles the count, so it drops to 0.
        builder.Place(PartName.Of(Play.Scene!.FindSlot(name)!.HideObjList[0].Name).ToString());
        Assert.Equal([0], Play.Shields.Counts);
    }

    [Fact]
    public void ALevelThatIsKilledWhileItFinishesByItselfIsCountedAndPaidOnce()
    {
        builder.Open(Level);

        // A kit's level in a city counts twice.
        var expected = (true, Player.GetGoods(GoodsType.Coin) + LevelCoins.For(Play.PieceNum), Player.GetLevelCompleteCount() + 2);
        Play.Auto.FinishLevel();
        builder.Game.KillHere();

        // The first start may have to complete the interrupted finish; the second shows that it is
        // not paid again.
        for (var start = 0; start < 2; start++)
        {
            builder.Game.Restart();
            Assert.Equal(expected, (Player.GetFinishStatus(Level), Player.GetGoods(GoodsType.Coin), Player.GetLevelCompleteCount()));
        }
    }

    [Fact]
    public void ALevelWhoseFinishWasNotYetStoredWhenTheGameEndedGoesOn()
    {
        builder.Open(Level);
        builder.Place("A01");
        var expected = (false, Player.GetGoods(GoodsType.Coin), Player.GetLevelCompleteCount());
        // Only the intention to pay is recorded here, while the finish status is still false. A
        // restart must then drop the coins and completions and keep the level with its piece.
        InterruptedFinish.Begin(Level, coins: 182, completions: 2);
        builder.Game.KillHere();

        builder.Game.Restart();
        Assert.Equal(expected, (Player.GetFinishStatus(Level), Player.GetGoods(GoodsType.Coin), Player.GetLevelCompleteCount()));
        builder.Open(Level);
        Assert.Equal(["A01"], Placed);
    }

    [Fact]
    public void AKillInsideAPaymentsCallbackUndoesBothThePaymentAndWhatItBought()
    {
        var props = Player.GetGoods(GoodsType.AutoFinishLevel);
        builder.Open(Level);
        builder.Place("A01");
        // The kill happens inside the callback, before the payment has returned. Neither the spent
        // prop nor the finished level may remain, but the piece placed earlier does.
        Player.CostGoods(GoodsType.AutoFinishLevel, 1, _ =>
        {
            Play.Auto.FinishLevel();
            builder.Game.KillHere();
        });
        App.RunUntilIdle();

        builder.Game.Restart();
        Assert.Equal((props, false, true), (
            Player.GetGoods(GoodsType.AutoFinishLevel), Player.GetFinishStatus(Level), Player.IsHaveProgress(Level)));
    }

    [Fact]
    public void ADamagedRecordLosesOnlyWhatIsDamaged()
    {
        // The text breaks off inside a name. Z99 is no slot of the level, the second A01 is a
        // repetition and A0 is incomplete, which leaves A01 and A20.
        Player.SetPuzzleProgress(Level, """{"RamenShop":["A01","Z99","A01","A20","A0""");
        builder.Open(Level);

        Assert.Equal(["A01", "A20"], Placed);
        Assert.Equal(Play.PieceNum - 2, Panel.Tray.Left);
    }

    [Fact]
    public void ALevelWhoseOnlyMissingPieceIsGoneIsFinishedWhenItOpens()
    {
        builder.Open(Level);
        // The names have to be read while the level is open. The record then holds all real slots
        // and the unknown A99, so no placement is left that could trigger the finish, and opening
        // has to do it.
        var placed = Slots.Select(slot => $"\"{slot.Name}\"").ToList();
        builder.Leave();
        Player.SetPuzzleProgress(Level, $$"""{"RamenShop":["A99",{{string.Join(',', placed)}}]}""");
        builder.Open(Level);

        App.RunUntil(() => UIManager.Instance.IsShown(GameState.puzzleResultPanel));
        Assert.True(Player.GetFinishStatus(Level));
    }

    [Fact]
    public void OnlyTheFirstCompletionEarnsCoinsAndAFinishedLevelOpensFinished()
    {
        builder.Open(Level);
        var completed = Player.GetLevelCompleteCount();
        builder.PlaceAll();

        // A kit level that stands in a city counts for both.
        Assert.Equal((true, 14 * 3 + 140, completed + 2), (Play.Reward.IsDue, Play.Reward.Coins, Player.GetLevelCompleteCount()));
        Assert.Equal("", Player.GetPuzzleProgress(Level));
        App.RunUntil(() => UIManager.Instance.IsShown(GameState.puzzleResultPanel));
        App.RunUntilIdle();
        builder.Leave();

        builder.Open(Level, isFinishedBefore: true);
        App.RunUntil(() => UIManager.Instance.IsShown(GameState.puzzleResultPanel));
        Assert.False(Play.CurrentCamera!.IsOrthographic);

        UIManager.Instance.HideUI(GameState.puzzleResultPanel);
        App.Run(1);
        Play.Replay();
        App.Run(2);
        // Building uses an orthographic camera and the finished model a perspective one, so this
        // shows that the replay has really gone back to building.
        Assert.True(Play.CurrentCamera.IsOrthographic);
        builder.PlaceAll();
        // The second completion pays nothing, and the count stays where the first one left it.
        Assert.Equal((false, 0, completed + 2), (Play.Reward.IsDue, Play.Reward.Coins, Player.GetLevelCompleteCount()));
    }

    [Fact]
    public void ATipWaitsForTheTurnBlinksAndEndsAfterFiveSeconds()
    {
        builder.Open(Level);
        Play.Placing.Turn(isLeft: false, isByPlayer: true);
        Play.ShowTip();
        // The turn is still under way, and a piece chosen now would suit the old side.
        Assert.Null(Play.Scene!.TipPiece);
        App.RunUntil(() => Play.Scene.TipPiece != null);

        var piece = Play.Scene.TipPiece!;
        // The tip is visible at 0.75 seconds and dark at 1.25. The last wait brings the time to
        // 5.25 seconds, just past its end.
        App.Run(0.75f);
        Assert.True(piece.IsActive);
        App.Run(0.5f);
        Assert.False(piece.IsActive);
        App.Run(4);
        Assert.Null(Play.Scene.TipPiece);
        Assert.False(piece.IsActive);
    }

    [Fact]
    public void ATipThatFindsNothingGoesOnceAroundAndGivesUp()
    {
        builder.Open(Level);
        foreach (var slot in Slots) slot.IsAvailable = false;
        var (turns, givenUp) = (0, 0);
        Play.TurnEnded.Add(() => turns++);
        Play.TipFoundNothing.Add(() => givenUp++);

        Play.ShowTip();
        App.Run(3);

        // Four turns bring the view back to the front, and only then is the search given up, once.
        Assert.Equal((4, 1, Direction.Direction_Front), (turns, givenUp, Play.CurrentDirect));

        // The next tip looks around again.
        foreach (var slot in Slots) (slot.IsAvailable, slot.Direction) = (true, 1 << (int)Direction.Direction_Back);
        Play.Placing.OpenAll();
        Play.StopTip();
        Play.ShowTip();
        App.RunUntil(() => Play.Scene!.TipPiece != null);
    }

    [Fact]
    public void TheFacingStaysWhenTheCameraRefusesATurn()
    {
        builder.Open(Level);
        // With the magnifying glass in use the camera turns the request down. If the facing
        // changed all the same, slots would be judged for a side that is not in view.
        Play.CameraControl!.HandleAMagnifyingGlassBtn();
        Play.Placing.Turn(isLeft: true, isByPlayer: true);
        Assert.Equal(Direction.Direction_Front, Play.CurrentDirect);
    }

    /// <summary>
    /// The share is taken of all 14 pieces and rounded up, not of the 10 still missing. 40% is 5.6,
    /// so 6 join the 4 that stand. 90% would be 13 more, but only 10 are left, which gives 14.
    /// </summary>
    [Theory]
    [InlineData(40, 10)]
    [InlineData(90, 14)]
    public void StitchingAddsItsShareToWhatStandsAndEnds(int percent, int placed)
    {
        builder.Open(Level);
        builder.Place("A01", "A20", "A04", "A05");
        var ends = 0;
        Play.OneClickStitchingEnded.Add(() => ends++);

        Play.Placing.Turn(isLeft: true, isByPlayer: true);
        Play.Auto.StartByShare(percent, isAutoFinish: false);
        App.RunUntil(() => ends > 0, seconds: 60);

        Assert.Equal(placed, Placed.Length);
    }

    [Fact]
    public void ARunWhoseSlotsCanBeSeenFromNoSideStillPlacesItsPieces()
    {
        builder.Open(Level);
        builder.Place("A01");
        // With no direction bits set, looking around can never find a side for these slots, so the
        // run must place them regardless. The one unavailable slot has to stay empty even so.
        foreach (var slot in Slots) slot.Direction = 0;
        Slots.First(slot => !slot.IsFilled).IsAvailable = false;
        Play.Placing.OpenAll();

        Run();
        Assert.Equal(1 + 3, Placed.Length);
        Assert.False(Slots.First(slot => !slot.IsAvailable).IsFilled);

        // Without a piece to place, it ends, too.
        foreach (var slot in Slots) slot.IsAvailable = false;
        Run();
        Assert.Equal(1 + 3, Placed.Length);

        void Run()
        {
            Play.Auto.StartByCount(3);
            // The count returns to NoPieceCount when a run ends, also when it has placed nothing.
            App.RunUntil(() => Play.AutoPieceCount == PuzzleManager.NoPieceCount);
        }
    }

    [Fact]
    public void AutoFinishEarnsTheCoinsAlthoughItMarksTheLevelAtOnce()
    {
        builder.Open(Level);
        var ends = 0;
        Play.AutoFinishEnded.Add(() => ends++);
        Play.Auto.FinishLevel();
        // The level is marked before a single piece has flown. The reward must not take that mark
        // for an earlier completion, so the full 182 coins are still due at the end.
        Assert.True(Player.GetFinishStatus(Level));
        Assert.Equal(-1, UserDataManager.Instance.GetFloat(Play.CurrentLevelTimeKey));

        App.RunUntil(() => ends > 0, seconds: 60);

        Assert.Equal((true, 182), (Play.Reward.IsDue, Play.Reward.Coins));
    }

    public static TheoryData<PlayKind> Borrowers => [ComboPlay.Instance, SecondWorldPlay.Instance, StarPlay.Instance];

    [Theory]
    [MemberData(nameof(Borrowers))]
    public void APlayForAnotherFeatureLeavesTheLevelsOwnProgressAlone(PlayKind kind)
    {
        const string record = """{"RamenShop":["A01"]}""";
        Player.SetPuzzleProgress(Level, record);
        Player.SetPuzzleTipCountProgress(Level, "1");
        builder.Open(Level, options: new() { Kind = kind });
        // The stored 1 is not taken over, so the borrowed play starts with a count of its own.
        Assert.Equal([0], Play.Shields.Counts);

        builder.Place("A20", "A04");
        // Placing must not write either: both stored texts have to be exactly as they were set.
        Assert.Equal((record, "1"), (Player.GetPuzzleProgress(Level), Player.GetPuzzleTipCountProgress(Level)));
    }

    [Fact]
    public void AFailedTaskReportIsSentAgainUnderItsUuid()
    {
        builder.Open(Level);
        var uuids = new List<string>();
        Game.Progress.TaskSystemManager.Instance.ReportAnswered.Add((_, _, uuid) => uuids.Add(uuid));
        // The server is stopped before the last piece, so the report fails and the dialog opens.
        App.Get<Desktop.LocalServer>().Stop();
        builder.PlaceAll();
        App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.CommonDialog), seconds: 60);

        App.Get<Desktop.LocalServer>().Start();
        App.Run(2);
        builder.Hand.Click(UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.GetAllBelow<Button>().Single(IsRetry).Owner);
        // The failed attempt is answered as well, so two answers are awaited. One distinct uuid
        // among them shows that the retry repeats the same report.
        App.RunUntil(() => uuids.Count == 2, seconds: 60);

        Assert.Single(uuids.Distinct());

        static bool IsRetry(Button button) => button.Owner.GetBelow<Text>()?.Text == Texts.Get(TextId.Retry);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NoOrderOfTipsUndoTurnsAndRunsLeavesALevelThatCannotBeFinished(int seed)
    {
        builder.Open(Level);
        var (random, finishes) = (new Random(seed), 0);
        Play.FinishChanged.Add(() => finishes++);
        // Each move changes the state in the middle of whatever the last one began. Skipping up to
        // three empty slots varies the piece, and near the end the list may be empty, so that
        // nothing is placed.
        Action[] moves =
        [
            () => Play.ShowTip(), Play.Placing.Undo,
            () => Play.Placing.Turn(isLeft: true, isByPlayer: true), () => Play.Placing.Turn(isLeft: false, isByPlayer: true),
            Play.CameraControl!.HandleAMagnifyingGlassBtn, Play.CameraControl!.LeaveZoom, () => App.SetFocus(false),
            () => App.SetFocus(true), () => App.Screen.Resize(540 + random.Next(200), 960), () => Play.Auto.StartByCount(1),
            () => builder.Place(Slots.Where(slot => !slot.IsFilled).Select(slot => slot.Name).Skip(random.Next(4))
                .Take(1).ToList()),
        ];
        // The loop ends with pieces still in the tray, so that the final run has something to
        // finish.
        for (var step = 0; step < 150 && Panel.Tray.Left > 2; step++)
        {
            moves[random.Next(moves.Length)]();
            App.Frames(random.Next(1, 30));
            // A run that is still flying could make tray and board disagree for a moment, so the
            // count is compared after it.
            App.RunUntil(() => Play.AutoPieceCount == PuzzleManager.NoPieceCount);
            Assert.Equal(Play.PieceNum - Panel.Tray.Left, Placed.Length);
        }

        // The moves may have left the game zoomed, turned or without focus. The run has to finish
        // from there, and the finish may be announced only once.
        Play.Auto.StartByShare(100, isAutoFinish: false);
        App.RunUntil(() => UIManager.Instance.IsShown(GameState.puzzleResultPanel), seconds: 60);
        Assert.Equal((1, true), (finishes, Play.Reward.IsDue));
    }

    [Fact]
    public void ABigKitShowsItselfAndLetsTheBoardBeMovedAndTurnedAgain()
    {
        builder.Open(PuzzleName.Showa, isFinishedBefore: true);
        var camera = Play.CameraControl!;
        // The show has a camera of its own; the handover is complete when that one runs and the
        // play camera is off.
        App.RunUntil(() => Play.Scene!.PuzzleEffectObj.GetBelow<Camera>() is { IsRunning: true } && !camera.CameraCam!.Enabled);
        Assert.True(Play.Scene!.PuzzleEffectObj.GetBelow<Timeline>()!.IsPlaying);
        App.Run(2);

        camera.SwitchFinishPanelModelState(FinishPanelModelState.Operation);
        App.Frames(2);
        Assert.All(Slots, slot => Assert.True(slot.ItemObj!.IsActive));
        var rest = camera.Owner.Position;
        camera.MoveCamera(new Vector2(30, 0));
        // Dragging 30 to the right moves the camera to the left, so that the board follows the
        // finger.
        Assert.InRange(rest.X - camera.Owner.Position.X, 0.05f, 0.5f);
        Play.Placing.Turn(isLeft: true, isByPlayer: true);
        App.RunUntil(() => Play.IsCameraAtRest);
        Assert.Equal(Direction.Direction_Right, Play.CurrentDirect);
    }
}
