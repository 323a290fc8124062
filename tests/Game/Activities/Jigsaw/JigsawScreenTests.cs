/*
 * Plays a jigsaw on the running game as a player would: JigsawHand drags pieces from the tray to
 * the board, and buttons are clicked by name. Most tests open the panel through Start and then
 * look at the pieces, the manager or the open panels. Settle lets the game run on until animations
 * and panels are done, so it stands between each action and what is asserted about it.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tests.Home;

namespace Brenvale.Game.Tests.Activities;

public sealed class JigsawScreenTests : HomeTest
{
    private const JigsawPuzzleEnumName Jigsaw = (JigsawPuzzleEnumName)3;

    private static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    private static JigsawBoardView Board => JigsawHand.Board;

    private static JigsawTray Tray => JigsawHand.Tray;

    /// <summary>
    /// A new hand each time does no harm, since it holds nothing but the game.
    /// </summary>
    private JigsawHand Hand => new(Game);

    [Fact]
    public void TheFirstJigsawExplainsTurningAndIsFoundAsItWasLeftAfterAKill()
    {
        Start();
        var marked = Tray.Items.First();
        Hand.Pull(marked, Vector2.Zero);
        // The first pull takes nothing out: all 30 pieces are still in the tray until the marked
        // one has been turned by a click. The same pull then leaves 29.
        Assert.Equal(30, Tray.Items.Count());

        Game.Hand.Click(marked.Owner);
        Settle();
        Assert.Equal(JigsawDirection.Up, marked.Piece.JigsawDirection);
        var place = new Vector2(30, 160);
        Hand.Pull(marked, place);
        var second = Tray.Items.First();
        Game.Hand.Click(second.Owner);
        Settle();
        // Noted before the kill, because the items go with the game that is ended. The panel isn't
        // closed first, so the board must be stored without the close button.
        var (name, turned, direction) = (marked.Name, second.Name, second.Piece.JigsawDirection);

        Game.KillHere();
        Game.Restart();
        Start();
        Assert.Equal(29, Tray.Items.Count());
        var found = Board.Owner.FindChild(name)!.Get<JigsawPuzzleItem>()!;
        // The place went through screen coordinates and back, so it is compared with a little
        // room.
        Assert.True(Vector2.Distance(place, found.Rect!.AnchoredPosition) < 3);
        Assert.Equal(direction, Tray.Items.Single(item => item.Name == turned).Piece.JigsawDirection);
    }

    [Fact]
    public void PiecesThatLieWhereTheyBelongSolveTheJigsawOnce()
    {
        var solved = 0;
        Jigsaws.Solved.Add(_ => solved++);
        Jigsaws.StartLevel(Jigsaw, GameState.NONE, currentLevelCanRotation: false, rotationCount: 0);
        Settle(2);
        // The tray disappears with its last piece, which ends the loop.
        while (Tray.Owner.IsActive)
        {
            // It can be scrolled again.
            Assert.True(Tray.Strip.Enabled);
            // Each piece is dropped about 32 units beside its slot and has to be drawn in.
            Hand.Pull(Tray.Items.First(), Tray.Items.First().Piece.Slot + new Vector2(25, -20));
        }

        Settle(3);
        Assert.Equal((1, 1, true), (solved, Jigsaws.FinishCount, Jigsaws.CheckFinishState(Jigsaw)));
        Click("JigsawPuzzlePanel/CloseBtn");
        Assert.False(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));

        // Levels are turned and enlarged by two fingers.
        Assert.True(InputState.Current.TakesTwoFingers);

        // Opening a solved jigsaw again shows it without the tray and must not report it as solved
        // a second time.
        Start();
        Assert.False(Tray.Owner.IsActive);
        Assert.Equal(1, solved);
    }

    [Fact]
    public void TheLastJigsawOfAModelShowsThemAll()
    {
        Own(GoodsType.Diamond, 100);
        // Each skip costs 15 diamonds, so 100 are enough for three. Jigsaw 3 comes last, and only
        // then does a result panel lie over the jigsaw, which is why its two close buttons are
        // clicked after the loop.
        foreach (var jigsaw in new[] { 5, 4, 3 })
        {
            Assert.False(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));
            Jigsaws.StartLevel((JigsawPuzzleEnumName)jigsaw, GameState.NONE, true, 30);
            Settle(2);
            Click("SkipButton", "YesBtnObj");
            Settle(4);
            if (jigsaw != 3) Click("JigsawPuzzlePanel/CloseBtn");
        }

        Click("resultPanel/CloseBtn", "JigsawPuzzlePanel/CloseBtn");
        Assert.False(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));
    }

    /// <summary>A row, its name and its model belong together.</summary>
    [Fact]
    public void EveryJigsawIsNamedAfterItsModel() => Assert.All(
        LocalModelManager.Instance.LevelJigsawConfig_LevelConfig.GetAllBeans(),
        row =>
        {
            Assert.Equal(row.NameDes, $"{(JigsawPuzzleEnumName)row.Id}");
            // Drops the first four characters and the last one; what remains must be the name of
            // the model that LevelId stands for. An unknown id would print as a number and fail.
            Assert.Equal($"{(PuzzleName)row.LevelId}", row.NameDes[4..^1]);
        });

    [Fact]
    public void ASkipIsPaidOnceAndSellsDiamondsToThosePlayersWhoLackThem()
    {
        Start();
        // One diamond short of the price of 15, so the shop opens instead of the skip.
        Own(GoodsType.Diamond, 14);
        Click("SkipButton", "YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.CommonBuyPanel));
        Ui.HideUI(GameState.CommonBuyPanel);

        Own(GoodsType.Diamond, 40);
        Click("SkipButton", "YesBtnObj");
        Settle(3);
        Assert.True(Jigsaws.CheckFinishState(Jigsaw));
        // 40 less a single payment of 15. Own sets the amount, so the 14 from before don't count.
        Assert.Equal(25, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void NothingMovesInASolvedPicture()
    {
        Own(GoodsType.Diamond, 100);
        Start();
        Click("SkipButton", "YesBtnObj");
        // The first round tests the picture just after the skip, the second after it was closed
        // and opened again. The items are looked up anew each time.
        for (var visit = 0; visit < 2; visit++)
        {
            Settle(4);
            var pieces = Board.Owner.GetAllBelow<JigsawPuzzleItem>();
            var point = Game.Hand.Sight.PointOf(pieces.First(item => item.Name == "2_3").Owner);
            Game.Hand.Click(point);
            Game.Hand.Press(point);
            Game.Hand.MoveTo(point + new Vector2(90, 60), 0.2f);
            Game.Hand.Release();
            Settle(1);
            // Neither the click may turn a piece nor the drag move one, so all are compared and
            // not just 2_3.
            Assert.All(pieces, item => Assert.Equal(
                (item.Piece.Slot, 0, JigsawDirection.Up), (item.Rect!.AnchoredPosition, item.Angle, item.Piece.JigsawDirection)));
            Click("JigsawPuzzlePanel/CloseBtn");
            Start();
        }
    }

    /// <param name="x">The edge to which the card is dragged: -1 is the left one, 1 the right one.</param>
    /// <param name="y">-1 is the lower edge, 1 the upper one.</param>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, -1)]
    [InlineData(0, 1)]
    [InlineData(-1, 0)]
    [InlineData(1, 0)]
    public void TheFinishedPictureCannotBeLostBehindTheHeaderOrTheEdges(int x, int y)
    {
        Start();
        var card = Panel<JigsawPuzzlePanel>(GameState.JigsawPuzzlePanel).Drawing;
        card.ShowDrawing();
        Settle();
        var (side, screen, size) = (new Vector2(x, y), card.Rect!.Canvas!.Root.Rect!.ScreenArea, card.Rect.ScreenArea.Size);

        // The hand holds the card near its other end, so its middle would leave the screen.
        Game.Hand.Press(card.Rect.ScreenArea.Centre - side * size * 0.4f);
        // 0.49 keeps the finger just inside the screen, while the middle of the card would be
        // carried beyond the edge.
        Game.Hand.MoveTo(screen.Centre + side * screen.Size * 0.49f, 0.2f);
        Game.Hand.Release();
        Settle(1);

        // The header covers the upper tenth of the screen.
        var header = new Vector2(0, y > 0 ? screen.Size.Y * 0.1f : 0);
        // The middle of the card may reach the edge but not pass it, and at the top it stops below
        // the header. On a screen 1000 high it can go from 0 up to 900. With (0, 0) it stays in
        // the centre.
        var furthest = screen.Centre + side * screen.Size / 2 - header;
        Assert.Equal(0, Vector2.Distance(furthest, card.Rect.ScreenArea.Centre), 0.01f);
    }

    [Fact]
    public void AJigsawThatCannotBeOpenedLeavesTheScreenAsItWas()
    {
        Jigsaws.StartLevel(JigsawPuzzleEnumName.A001TripleTower, GameState.NONE, true, 30);
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.CommonDialog));
        Assert.False(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));
        // The level must not be kept as the current one when its start fails.
        Assert.Equal(JigsawPuzzleEnumName.None, Jigsaws.CurrentJigsawLevel);
    }

    [Fact]
    public void AJigsawTakesOverNothingFromAStartThatWasGivenUp()
    {
        // Nothing settles between the two starts, so the second comes while the first is still
        // under way. All three values must be those of the second.
        Jigsaws.StartLevel(Jigsaw, GameState.puzzleResultPanel, currentLevelCanRotation: false, rotationCount: 0);
        Start();
        Assert.Equal(
            (GameState.NONE, true, 30),
            (Jigsaws.EnterUIFrom, Jigsaws.CurrentLevelCanRotation, Jigsaws.CurrentSpecialRotationCount));
    }

    /// <summary>
    /// The usual start: turning is allowed and all 30 pieces are turned.
    /// </summary>
    private void Start()
    {
        Jigsaws.StartLevel(Jigsaw, GameState.NONE, true, 30);
        Settle(2);
    }
}
