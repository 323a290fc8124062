/*
 * Walks through level downloads in the whole game, with its panels, dialogs and scenes. Failures
 * are brought about by stopping the local server or cutting the device off, and the tests then
 * check what the player sees and where the game ends up. Where real downloads matter, the
 * simulated path is switched off first. As panels and scenes change over several frames, the tests
 * run the app until the state they need has come.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Profile;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Assets;

public sealed class LevelDownloadWalkTests
{
    [Fact]
    public void ALevelWhoseServerStopsHalfwayShowsADialogAndOpensAtTheNextTry()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        var (app, panels, server) = (game.App, UIManager.Instance, game.App.Get<LocalServer>());
        AssetProvider.Instance.UseSimulatedPath = false;
        AssetProvider.DownloadProgressed.Add(StopServerAfterFirstBundle);

        AssetProvider.DownloadODR(PuzzleName.LTB);
        Assert.True(panels.IsOpenPanel(GameState.DownLoadPanel));
        // The closing of the download panel marks the end of the try, whichever way it went.
        app.RunUntil(() => !panels.IsOpenPanel(GameState.DownLoadPanel));
        Assert.True(panels.IsOpenPanel(GameState.CommonDialog));
        Assert.False(AssetProvider.IsLevelDownloaded(PuzzleName.LTB));

        server.Start();
        // The dialog of the first failure is still open and is closed before the second try.
        panels.HideUI(GameState.CommonDialog);
        AssetProvider.DownloadODR(PuzzleName.LTB);
        // A finished download goes on to open the level by itself, so the test waits for the scene
        // and not for the download.
        app.RunUntil(() => app.Get<Scenes>().Active == "LevelLTB");
        Assert.False(panels.IsOpenPanel(GameState.DownLoadPanel));

        void StopServerAfterFirstBundle(float progress, PuzzleName level)
        {
            // A level has four bundles, so 0.25 is reached when the first is complete. Smaller
            // figures are reports from within it.
            if (progress < 0.25f) return;
            // The handler takes itself off, or it would stop the server again during the second
            // try.
            AssetProvider.DownloadProgressed.Remove(StopServerAfterFirstBundle);
            server.Stop();
        }
    }

    [Fact]
    public void WithoutANetworkAListOfBundlesFailsAndThePlayerIsToldWhy()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        var answers = new List<string>();
        game.App.Get<Device>().IsCutOff = true;
        AssetProvider.DownloadMultiAsset(["ltb"], () => answers.Add("done"), () => answers.Add("failed"));
        // No frame is run before this, so the failure has to be reported within the call.
        Assert.Equal(["failed"], answers);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
    }

    [Fact]
    public void AWorldThatCannotBeFetchedGivesWayToTheWindmill()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        AssetProvider.Instance.UseSimulatedPath = false;
        PuzzleManager.Instance.StartPuzzle(PuzzleName.Windmill);
        game.App.RunUntil(() => game.App.Get<Scenes>().Active == "LevelWindmill" && GameApp.State.CurrentState is PuzzleLevelState);
        // The world to return to is now one that isn't on the device, and the next line takes away
        // the means to fetch it.
        PlayerWorldManager.Instance.SetCurrentPlayerWorldName($"{PuzzleName.LTB}");
        game.App.Get<Device>().IsCutOff = true;
        PuzzleManager.Instance.ExitBattle();
        // The windmill's scene was active before the exit too. Waiting for the loaded selection
        // state is what makes the check below tell something.
        game.App.RunUntil(() => GameApp.State.CurrentState is SelectLevelState { IsSceneLoaded: true });
        Assert.Equal("LevelWindmill", game.App.Get<Scenes>().Active);
    }

    [Fact]
    public void AGameThatIsInstalledWholeDownloadsNothingAndNeedsNoCache()
    {
        var isWhole = false;
        // The callback reads the variable when it runs, so changing it and restarting gives a game
        // that is installed whole.
        using var game = new TestGame(PlayerStage.FirstCity, app => app.Get<AssetBundleManager>().IsInstalledWhole = isWhole);
        var levels = new[] { PuzzleName.Windmill, PuzzleName.LTB };
        Assert.Equal([true, false], levels.Select(AssetProvider.IsLevelDownloaded));
        Assert.True(SettingEntries.IsShown(SettingFuncType.DeleteResource));

        isWhole = true;
        game.Restart();
        Assert.Equal([true, true], levels.Select(AssetProvider.IsLevelDownloaded));
        // With nothing to delete, the setting for it disappears, and there is no cache folder on
        // disk.
        Assert.Equal((false, false), (
            SettingEntries.IsShown(SettingFuncType.DeleteResource), Directory.Exists(DatabaseAssetBundle.GetDirectoryPath)));
    }
}
