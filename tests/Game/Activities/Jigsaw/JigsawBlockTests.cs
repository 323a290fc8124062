/*
 * Tests how jigsaw pieces behave when dragged, tapped, joined or locked, and how a jigsaw starts
 * and ends. Where a certain arrangement is needed, a test builds a JigsawBoard, saves it in the
 * jigsaw's record and only then calls Start, which opens the saved board. Pieces are found again
 * on the screen by the names they have on that board. Taps and drags go through the simulated
 * hand, and results are read after Settle, except where a movement is watched halfway.
 */
using System.Numerics;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Assets;
using Brenvale.Game.Tests.Home;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What a jigsaw does with pieces that are joined, turning, or pushed to the edge.</summary>
public sealed class JigsawBlockTests : HomeTest
{
    private const JigsawPuzzleEnumName Jigsaw = (JigsawPuzzleEnumName)3;

    /// <summary>How far a piece's middle may go to either side.</summary>
    private const float HalfWidth = 350;

    private static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    private JigsawHand Hand => new(Game);

    /// <summary>
    /// Pulls a piece too far in three directions. From -420 it is held at -350, and a drag of 800
    /// from there would reach 450 but ends at 350.
    /// </summary>
    [Fact]
    public void APieceStopsAtTheEdgesAndBelowTheHeader()
    {
        Start(canRotate: false);
        var item = JigsawHand.Tray.Items.First();
        Hand.Pull(item, new(-420, 100));
        Assert.Equal(-HalfWidth, item.Rect!.AnchoredPosition.X, 0.5f);
        Drag(item, new(800, 0));
        Assert.Equal(HalfWidth, item.Rect.AnchoredPosition.X, 0.5f);

        var header = Ui.GetObjByGameState(GameState.JigsawPuzzlePanel)!.Rect!.ScreenArea;
        Drag(item, new(-300, 900));
        // The name header stands for the area of the whole panel. The piece's middle has to stay
        // more than 9 % of its height below the top edge.
        Assert.True(Game.Hand.Sight.PointOf(item.Owner).Y < header.Max.Y - header.Size.Y * 0.09f);
    }

    /// <summary>
    /// Two neighbours form a block. One tap must turn both by a quarter, and a tap during that turn
    /// must add nothing.
    /// </summary>
    [Fact]
    public void JoinedPiecesTurnTogetherAndASecondTapWhileTheyDoIsIgnored()
    {
        // Marks the lesson about turning as done, so that it does not take over the taps.
        JigsawRecord.GuideRotation.Value = true;
        var board = new JigsawBoard();
        var pair = board.Pieces.Where(piece => piece is { Column: 2 or 3, Row: 2 }).ToList();
        foreach (var piece in board.Pieces) piece.JigsawDirection = JigsawDirection.Up;
        // Puts the middles at x = -60 and x = 60 on the same height, 120 apart, which is the
        // distance checked after the start.
        foreach (var (i, piece) in pair.Index()) board.Place(piece, new(-60 + i * 120, 200));
        board.Join(pair[0], [pair[1]]);
        Jigsaws.RecordOf(Jigsaw).Save(board);
        Start(canRotate: true);
        var items = pair.ConvertAll(piece => JigsawHand.Board.Owner.FindChild(piece.Name)!.Get<JigsawPuzzleItem>()!);
        var (first, second) = (items[0], items[1]);
        var way = second.Rect!.AnchoredPosition - first.Rect!.AnchoredPosition;
        Assert.Equal(new Vector2(120, 0), way);

        var start = second.Rect.AnchoredPosition;
        Game.Hand.Click(first.Owner);
        Game.App.Frames(2);
        Game.Hand.Click(first.Owner);
        Game.App.Run(0.1f);
        // A tenth of a second into the turn the untouched piece must already be on its way down,
        // which shows that the block moves as one.
        Assert.True(second.Rect.AnchoredPosition.Y < start.Y - 20);
        Settle(1);
        Assert.Equal((JigsawDirection.Right, JigsawDirection.Right), (first.Piece.JigsawDirection, second.Piece.JigsawDirection));
        way = second.Rect.AnchoredPosition - first.Rect.AnchoredPosition;
        // A quarter turn clockwise brings the distance from (120, 0) to (0, -120). A second one
        // would have given (-120, 0). Rounding absorbs small errors of the movement.
        Assert.Equal((0, -120), (MathF.Round(way.X), MathF.Round(way.Y)));
    }

    [Fact]
    public void WhereNothingIsTurnedATapTurnsNothing()
    {
        Start(canRotate: false);
        Game.Hand.Click(JigsawHand.Tray.Items.First().Owner);
        Settle(1);
        Assert.All(JigsawHand.Tray.Items, item => Assert.False(item.Piece.JigsawDirection.IsTurned));
        Assert.False(Panel<JigsawPuzzlePanel>(GameState.JigsawPuzzlePanel).RulesButton.ActiveSelf);
    }

    /// <summary>
    /// The corner lies in its slot and is locked in the saved board, so both the tap and the drag
    /// must leave it exactly there.
    /// </summary>
    [Fact]
    public void ALockedCornerNeitherMovesNorTurns()
    {
        JigsawRecord.GuideRotation.Value = true;
        var board = new JigsawBoard();
        foreach (var piece in board.Pieces) piece.JigsawDirection = JigsawDirection.Up;
        // The corner is looked up by name and must be set into its slot before it is locked.
        var corner = board.Find("4_5")!;
        board.Place(corner, corner.Slot);
        board.Lock(corner);
        Jigsaws.RecordOf(Jigsaw).Save(board);
        Start(canRotate: true);
        var item = JigsawHand.Board.Owner.FindChild(corner.Name)!.Get<JigsawPuzzleItem>()!;
        Game.Hand.Click(item.Owner);
        Settle();
        Drag(item, new(-150, -100));
        Assert.Equal((corner.Slot, JigsawDirection.Up), (item.Rect!.AnchoredPosition, item.Piece.JigsawDirection));
    }

    /// <summary>
    /// Turning is allowed, but no piece starts turned, and the lesson has not been marked as done.
    /// If it came up, the pull would be blocked; instead one piece leaves the tray and 29 remain.
    /// </summary>
    [Fact]
    public void WithoutTurnedPiecesNobodyHasToLearnTurning()
    {
        Start(canRotate: true);
        Hand.Pull(JigsawHand.Tray.Items.First(), new(0, 200));
        Assert.Equal(29, JigsawHand.Tray.Items.Count());
    }

    /// <summary>
    /// The lesson is left open here and all 30 pieces may be turned, so it begins by itself.
    /// </summary>
    [Fact]
    public void DuringItsGuideOnlyTheMarkedPieceTurns()
    {
        Jigsaws.StartLevel(Jigsaw, GameState.NONE, true, 30);
        Settle(2);
        // Skips the first piece in the tray, which is the one the lesson marks.
        var others = JigsawHand.Tray.Items.Skip(1).Take(2).ToList();
        var before = others.ConvertAll(item => item.Piece.JigsawDirection);
        // Raises the click on the button itself, so it arrives even if something lies over the
        // piece.
        foreach (var item in others) item.Button.VerticalClick.Raise();
        Settle(1);
        Assert.Equal(before, others.ConvertAll(item => item.Piece.JigsawDirection));
    }

    /// <summary>
    /// Each piece lies upright in its slot, but the record does not say finished, as after a kill
    /// between the last move and the saving of the result. The start has to make up for it, and
    /// Solved must be raised just once.
    /// </summary>
    [Fact]
    public void ABoardThatWasCompleteBeforeAKillIsFinishedAtTheNextStart()
    {
        var solved = 0;
        Jigsaws.Solved.Add(_ => solved++);
        var board = new JigsawBoard();
        foreach (var piece in board.Pieces)
        {
            piece.JigsawDirection = JigsawDirection.Up;
            board.Place(piece, piece.Slot);
        }

        Jigsaws.RecordOf(Jigsaw).Save(board);
        Start(canRotate: false);
        Settle(3);
        Assert.Equal((1, true), (solved, Jigsaws.CheckFinishState(Jigsaw)));
    }

    [Fact]
    public void AJigsawWhosePicturesAreGoneIsRefused()
    {
        var (files, server) = (AssetProvider.Instance, Game.App.Get<LocalServer>());
        Game.App.Get<GameWatch>().Allow(".bundle");
        files.UseSimulatedPath = false;
        // Marks the pictures as downloaded and stops the server, so the jigsaw is believed to be
        // present and cannot be fetched again.
        foreach (var bundle in BundleNames.Jigsaw(Jigsaw)) files.SetLevelDownLoaded(bundle);
        server.Stop();
        Jigsaws.StartLevel(Jigsaw, GameState.NONE, true, 30);
        // The dialog comes only once loading has failed, so up to 30 seconds are allowed for it.
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CommonDialog), seconds: 30);
        Assert.Contains(Texts.Get(TextId.JigsawMissing), DialogText);
        Assert.Equal((false, false), (Ui.IsOpenPanel(GameState.JigsawPuzzlePanel), Ui.IsOpenPanel(GameState.Loading)));
        // Brings the server back, since the test stopped it.
        server.Start();
    }

    /// <param name="from">The screen from which the last jigsaw of a model was started.</param>
    [Theory]
    [InlineData(GameState.NONE, false)]
    [InlineData(GameState.puzzleResultPanel, true)]
    public void AllJigsawsOfALockedModelLeadToItOnlyFromItsResult(GameState from, bool leadsOn)
    {
        Own(GoodsType.Diamond, 100);
        // Finishes all the other jigsaws of the model, so skipping this one completes the group.
        foreach (var other in Jigsaws.GetEnumNameByLevelId(Jigsaw).Where(other => other != Jigsaw))
            Jigsaws.RecordOf(other).IsFinished.Value = true;
        Jigsaws.StartLevel(Jigsaw, from, currentLevelCanRotation: false, rotationCount: 0);
        Settle(2);
        Click("SkipButton", "YesBtnObj");
        Settle(5);
        var result = Panel<JigsawGroupResult>(GameState.JigsawPuzzlePanel);
        // Exactly one of the two buttons shows: the way on to the model if the player came from
        // its result, otherwise the way out.
        Assert.Equal((leadsOn, !leadsOn), (result.GoBtn.ActiveSelf, result.LeaveBtn.ActiveSelf));
        Assert.Equal(Texts.Get(TextId.ModelLocked), result.GotLevel.Text);
        Click(leadsOn ? "resultPanel/GoBtn" : "resultPanel/LeaveBtn");
        Assert.False(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));

        // Opened again, the picture shows without them.
        Start(canRotate: false);
        Settle(4);
        // Comparing with true covers both a missing result panel and one that is there but hidden.
        Assert.False(Panel<JigsawGroupResult>(GameState.JigsawPuzzlePanel)?.Owner.IsActive == true);
    }

    /// <summary>
    /// Asks for no turned pieces, so any turn seen in a test comes from its saved board or from a
    /// tap.
    /// </summary>
    private void Start(bool canRotate)
    {
        Jigsaws.StartLevel(Jigsaw, GameState.NONE, canRotate, rotationCount: 0);
        Settle(2);
    }

    /// <summary>
    /// Reads the start point from the screen before pressing, so the way is counted from where the
    /// piece lies now. Moving takes 0.3 seconds, and the piece has come to rest when this returns.
    /// </summary>
    private void Drag(JigsawPuzzleItem item, Vector2 way)
    {
        var from = Game.Hand.Sight.PointOf(item.Owner);
        Game.Hand.Press(from);
        Game.Hand.MoveTo(from + way, 0.3f);
        Game.Hand.Release();
        Settle();
    }
}
