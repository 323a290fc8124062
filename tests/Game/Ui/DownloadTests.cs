/*
 * Feeds the download panel with events raised by hand on AssetProvider, so nothing is really
 * downloaded. A test opens the panel, tells it with Init or InitDownLoadInfo what to wait for,
 * raises progress, failure or finish, and then looks at the percentage or at the panels still
 * open.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Ui;

public sealed class DownloadTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void APanelShowsOnlyItsOwnDownload()
    {
        Open().Init(PuzzleName.Windmill);
        AssetProvider.DownloadProgressed.Raise(0.38f, PuzzleName.Windmill);
        // This progress carries another name, so the 90 percent must not replace the 38.
        AssetProvider.DownloadProgressed.Raise(0.9f, PuzzleName.None);
        Assert.Equal("38%", Percent);
        AssetProvider.DownloadProgressed.Raise(1, PuzzleName.Windmill);
        // A full download shows text 1572 in place of "100%".
        Assert.Equal(stage.Say(1572), Percent);
        AssetProvider.DownloadFailed.Raise(PuzzleName.Windmill);
        Assert.Equal([GameState.CommonDialog], stage.Panels.OpenStates);
    }

    [Fact]
    public void EveryBundleOfAListCountsTheSame()
    {
        Open().InitDownLoadInfo(["a", "b", "c", "d"]);
        AssetProvider.DownloadProgressed.Raise(0.5f, PuzzleName.None);
        // One of four bundles is half done, which makes 0.5 / 4 = 12.5 percent, shown as 13.
        Assert.Equal("13%", Percent);
    }

    [Fact]
    public void WhoCancelsIsHeardAndHearsNoMore()
    {
        var isCancelled = false;
        AssetProvider.DownloadCancelled.Add(() => isCancelled = true);
        var panel = Open();
        panel.Init(PuzzleName.Windmill);
        panel.CancelDownload();
        Assert.True(isCancelled);
        // The event outlives the panel, so a handler left on it would still be called after the
        // panel has closed.
        Assert.False(AssetProvider.DownloadFinished.HasListeners);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void APanelStaysUntilItsOwnLevelIsThere()
    {
        Open().Init(PuzzleName.Windmill);
        AssetProvider.DownloadFinished.Raise(PuzzleName.DutchCottage);
        Assert.True(stage.Panels.IsOpenPanel(GameState.DownLoadPanel));
    }

    [Fact]
    public void AFailureInARunOfLevelsIsLeftToTheRun()
    {
        Open().Init(PuzzleName.Windmill, play: new PlayOptions { Kind = ComboPlay.Instance });
        // With ComboPlay the panel closes without the failure dialog that a single level gets.
        AssetProvider.DownloadFailed.Raise(PuzzleName.Windmill);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void ALevelThatIsThereAlreadyNeedsNoWait()
    {
        AssetProvider.Instance.IsNotEnterLevel = true;
        Open().Init(PuzzleName.Windmill);
        // No finish event is raised here. The panel finds out by itself and closes within two
        // frames.
        stage.App.Frames(2);
        Assert.Empty(stage.Panels.OpenStates);
    }

    private string Percent => stage.Read(GameState.DownLoadPanel, "PercentText");

    private DownloadButtonPanel Open() => stage.Panels.ShowUI(GameState.DownLoadPanel, UIGroup.SECOND)!.Get<DownloadButtonPanel>()!;
}
