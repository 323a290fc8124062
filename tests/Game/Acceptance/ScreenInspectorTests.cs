using Brenvale.Engine;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Acceptance;

public sealed class ScreenInspectorTests
{
    [Theory]
    [InlineData("""<text size="300 40" text="Level {0}"/>""", "placeholder")]
    [InlineData("""<text size="120 40" text="Far too many words for one line"/>""", "runs over")]
    [InlineData("""<text size="60 400" text="Congratulations"/>""", "is cut")]
    [InlineData("""<image size="100 100"/>""", "picture is missing")]
    [InlineData("""<use part="PrimaryButton" at="bottom 0 -300" text="OK"/>""", "outside the screen")]
    public void AFaultOnTheScreenIsFound(string markup, string words)
    {
        using var stage = new PanelStage();
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, [("prefab/Faulty.xml", System.Text.Encoding.UTF8.GetBytes($"""<panel fill="true">{markup}</panel>"""))]);
        Bundle.Open(bundle.ToArray(), "faulty");
        Resources.Load<SceneObject>("prefab/Faulty")!.Copy(stage.Panels.uiCanvasList[0].Owner);
        stage.App.Run(2);
        stage.App.ExpectError(words);
    }
}
