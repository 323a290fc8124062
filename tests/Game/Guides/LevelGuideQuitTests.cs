/*
 * Restarts the game in the middle of guided play and checks where each guide takes up again.
 * RestartIn relaunches the shared TestGame, waits for the loading panel to close and starts a
 * level, so each step relies on what was stored before the quit. The properties look up the hand,
 * the screen and the guides on each use, which keeps them valid after a restart.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Guides;

/// <summary>Quits the game inside every step of the guides that the level screen runs by itself.</summary>
public sealed class LevelGuideQuitTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.New, _ => AssetProvider.Instance.UseSimulatedPath = true);

    public LevelGuideQuitTests() => Level.WaitForScreen();

    private LevelHand Level => new(game.App);

    private BattlePanel Screen => (BattlePanel)Level.Screen;

    private BattleGestureGuide Gestures => Screen.GestureGuide;

    private Vector2 Middle => Screen.ModelArea.ScreenArea.Centre;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheFirstLevelGoesOnAfterAQuitAtEachGuidedPiece()
    {
        // The next part is right only if the piece of the round before was kept: the second
        // restart has to offer A6, not A2 again.
        foreach (var part in (string[])["A2", "A6", "A8", "A3", "A4"])
        {
            RestartIn(PuzzleName.Windmill);
            Assert.Equal(part, Level.PlaceNext().Part);
        }

        RestartIn(PuzzleName.Windmill);
        Level.FinishLevel();
        game.App.RunUntil(() => GuideHelper.Instance.IsGuideFinished(GuideIdType.CorePlayPuzzle));
    }

    [Fact]
    public void EachGestureIsTaughtAgainUntilItWasMade()
    {
        RestartIn(PuzzleName.DutchCottage);
        for (var placed = 0; placed < 3; placed++) Level.PlaceNext();

        // The three pieces were placed before this quit, so the zoom guide must come back without
        // another piece.
        RestartIn(PuzzleName.DutchCottage);
        Assert.True(Gestures.ScaleSceneGuide.IsActive);
        Zoom();

        RestartIn(PuzzleName.DutchCottage);
        Assert.False(Gestures.ScaleSceneGuide.IsActive);
        Zoom();
        Assert.True(Gestures.DragSceneGuide.IsActive);
        game.Hand.Drag(Middle, Middle + new Vector2(60, 0), 0.1f, button: 1);

        RestartIn(PuzzleName.DutchCottage);
        // The drag guide follows a zoom, so without this one the next check would pass even if the
        // drag were still to be taught.
        Zoom();
        Assert.False(Gestures.DragSceneGuide.IsActive);
        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.CorePlayScale));
    }

    [Fact]
    public void TheAutoFinishGiftWaitsThroughQuitsAndComesOnce()
    {
        // In the order in which they are clicked, so the slice below gives none, the first or
        // both.
        string[] buttons = ["receiveBtn", "AutoFinishFreeReceivePanel/CloseBtn"];
        PlayerDataManager.Instance.MarkUnlocked(City.Swiss);

        // The third quit comes before the server's answer, so the gift is offered once more.
        foreach (var done in (int[])[0, 1, 2, 2])
        {
            RestartIn(PuzzleName.RamenShop);
            foreach (var button in buttons[..done])
            {
                Level.Wait(0.5f);
                game.Hand.Click(button);
            }
        }

        // Lets the server's answer arrive before the last restart.
        game.App.RunUntilIdle();
        RestartIn(PuzzleName.RamenShop);
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.AutoFinishGuidePanel));
        Assert.Equal(2, PlayerDataManager.Instance.GetGoods(GoodsType.AutoFinishLevel));
    }

    private void RestartIn(PuzzleName level)
    {
        game.Restart();
        game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.Loading));
        Level.Start(level);
        Level.Wait(0.5f);
    }

    /// <summary>
    /// The pointer has to be over the model before the wheel turns.
    /// </summary>
    private void Zoom()
    {
        game.Hand.MoveTo(Middle);
        game.Hand.Wheel(1);
        Level.Wait(2.2f);
    }
}
