using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>A new player who has all levels on the device and stands in the first one.</summary>
public abstract class LevelScreenTest : IDisposable
{
    private readonly TestGame game;

    protected LevelScreenTest(Action<App>? prepare = null)
    {
        game = new TestGame(PlayerStage.New, prepare);
        AssetProvider.Instance.UseSimulatedPath = true;
        Level = new LevelHand(App);
        Level.WaitForScreen();
    }

    protected static PuzzleManager Play => PuzzleManager.Instance;

    protected static PlayerDataManager Player => PlayerDataManager.Instance;

    protected static UserDataManager Store => UserDataManager.Instance;

    protected App App => game.App;

    protected LevelHand Level { get; }

    protected Hand Hand => Level.Hand;

    protected PieceTray Tray => Level.Screen.Tray;

    protected BattlePanel Panel => (BattlePanel)Level.Screen;

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static bool IsOpen(GameState state) => UIManager.Instance.IsOpenPanel(state);

    /// <summary>Ends the test's play: <see cref="Level"/> belongs to the killed game.</summary>
    protected void KillAndRestart()
    {
        game.KillHere();
        game.Restart();
    }

    /// <summary>Leaves whatever level runs, and starts another.</summary>
    protected LevelScreen Open(PuzzleName level, PlayKind? kind = null)
    {
        Leave();
        return Level.Start(level, new() { Kind = kind });
    }

    protected void Leave()
    {
        if (Play.CurrentLevel != PuzzleName.None) Play.ExitBattle();
        UIManager.Instance.HideAllUI();
        App.RunUntil(() => UIManager.Instance.IsShown(GameState.MyWorld) || UIManager.Instance.IsShown(GameState.MainUI));
        Level.Wait(0.3f);
    }

    /// <summary>Switches one-click stitching on, as for a player who has seen its introduction and guide.</summary>
    protected static void KnowStitching()
    {
        OneClickStitchingDataModule.Instance.FinishGuide();
        OneClickStitchingDataModule.Instance.Activate();
    }

    /// <summary>What the first finish of a big kit pays: 3 coins for each piece, and 140.</summary>
    protected static int CoinsOfKit(int pieces) => pieces * 3 + 140;

    /// <summary>Finishes the levels for which pieces of the open kit wait.</summary>
    protected void FinishLevelsOfKit()
    {
        foreach (var piece in Tray.Pieces.Where(piece => piece.IsLocked))
            Player.SetFinishStatus((PuzzleName)int.Parse(piece.WaitsFor!), true);
    }

    /// <summary>Waits for the common dialog and taps one of its buttons.</summary>
    protected void Answer(bool yes)
    {
        WaitFor(GameState.CommonDialog);
        Level.Wait(0.5f);
        var dialog = UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!;
        Hand.Click(yes ? dialog.YesBtnObj : dialog.CancelBtnObj);
    }

    protected TrayPiece Piece(string part) => Tray.PieceOf(part)!;

    protected void Own(GoodsType goods, int count)
    {
        var more = count - Player.GetGoods(goods);
        if (more > 0) Player.AddGoods(goods, more);
        if (more < 0) Player.CostGoods(goods, -more);
        App.RunUntil(() => Player.GetGoods(goods) == count);
        App.Run(0.3f);
    }

    protected void WaitFor(GameState state) => App.RunUntil(() =>
    {
        Level.Wait(0.1f);
        return IsOpen(state);
    });
}
