/*
 * Starts a game whose home scene is a level's finished model, and checks that it stands clear of
 * the bars, turns with a drag and stays in place under the right button. The world's name is set
 * first and takes effect through the restart.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle;

/// <summary>Finished models that stand in the player's own world.</summary>
public sealed class HomeModelTests
{
    /// <param name="isLowered">It makes room for the bars above; a few tall models don't.</param>
    [Theory]
    [InlineData(PuzzleName.RamenShop, true)]
    [InlineData(PuzzleName.Showa, true)]
    [InlineData((PuzzleName)1256, false)]
    public void EveryModelCanBeTurnedAndClearsTheBars(PuzzleName level, bool isLowered)
    {
        // The simulated path is switched on during the start, and the game is disposed even when
        // an assertion fails.
        using var game = new TestGame(PlayerStage.Rich, _ => AssetProvider.Instance.UseSimulatedPath = true);
        PlayerWorldManager.Instance.SetCurrentPlayerWorldName($"{level}");
        game.Restart();
        var camera = game.App.World.FindComponent<SLCameraControl>()!;
        Assert.Equal($"Level{level}", game.App.Get<Scenes>().Active);

        var middle = new Vector2(game.App.Screen.Width / 2f, game.App.Screen.Height / 2f);
        var target = game.App.World.Find("Target")!.Position;
        // Screen heights grow upwards, so a lowered model has a smaller Y than the middle.
        Assert.Equal(isLowered, camera.CameraCam!.WorldToScreen(target).Y < middle.Y - 2);

        var yaw = camera.Yaw;
        game.Hand.Drag(middle, middle + new Vector2(60, 0), 0.2f);
        game.App.Run(0.5f);
        Assert.True(MathF.Abs(camera.Yaw - yaw) > 10);

        // It can't be carried out of sight.
        var seen = camera.CameraCam.WorldToScreen(target).X;
        game.Hand.Drag(middle, middle + new Vector2(60, 0), 0.2f, button: 1);
        game.App.Run(0.5f);
        // The 2 pixels of tolerance are far below the 60 that the pointer travels.
        Assert.Equal(seen, camera.CameraCam.WorldToScreen(target).X, 2f);
    }
}
