/*
 * Clicks the buttons of the gallery one by one and expects each to open exactly one panel. Hiding
 * all panels after a click lets the next count start from none. In the end the log may hold
 * nothing above Info.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class PanelGalleryTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void EveryExampleOpensAPanelWithoutAComplaint()
    {
        var gallery = Resources.Load<SceneObject>("prefab/Gallery/Panels")!.Copy(stage.Panels.UiCanvasList[(int)UIGroup.BASE].Owner);
        stage.App.Frames(2);
        foreach (var button in gallery.GetAllBelow<Button>())
        {
            stage.Hand.Click(button.Owner);
            Assert.Single(stage.Panels.OpenStates);
            stage.App.Run(0.5f);
            stage.Panels.HideAllUI();
            stage.App.Frames();
        }

        Assert.DoesNotContain(stage.App.Log.Lines, line => line.Level != LogLevel.Info);
    }
}
