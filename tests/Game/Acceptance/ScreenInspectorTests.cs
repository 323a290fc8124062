/*
 * Puts small faulty layouts on a panel stage and expects the error that names the fault. Show
 * turns the markup into a real prefab and lets the app run, which is enough for some faults to be
 * reported; for others the test then calls the ScreenInspector itself. Cases whose words are null
 * hold layouts for which no error is expected.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Acceptance;

public sealed class ScreenInspectorTests
{
    [Theory]
    [InlineData("""<text size="300 40" text="Level {0}"/>""", "placeholder")]
    [InlineData("""<text size="300 40" text="NaN%"/>""", "no text for players")]
    [InlineData("""<text size="120 40" text="Far too many words for one line"/>""", "runs over")]
    [InlineData("""<text size="60 400" text="Congratulations"/>""", "is cut")]
    [InlineData("""<image size="100 100"/>""", "picture is missing")]
    [InlineData("""<use part="PrimaryButton" at="bottom 0 -300" text="OK"/>""", "outside the screen")]
    public void AFaultOnTheScreenIsFound(string markup, string words)
    {
        // No inspection is asked for here: the error has to come up by itself while Show lets the
        // app run.
        using var stage = new PanelStage();
        Show(stage, markup);
        stage.App.ExpectError(words);
    }

    [Theory]
    [InlineData("""<text size="300 40" text="Name"/><text size="300 40" text="Price"/>""", "lies over")]
    [InlineData("""<text size="300 40" text="Name of it"/><box color="#FF0000" size="40 40"/>""", "is covered in part")]
    [InlineData("""<image sprite="icons/gift" size="60 60"/><text at="centre 60 0" text="Many coins"/>""", "runs onto the picture")]
    [InlineData("""<text size="300 40" text="Name"/><box color="#FF0000" size="300 90"/><text size="300 40" text="Price"/>""", null)]
    [InlineData("""<text size="300 40" text="9.99"><box color="#FF0000" size="90 4"/></text>""", null)]
    [InlineData("""<image sprite="icons/gift" size="60 60"/><text text="Coin"/>""", null)]
    public void AnUnreadableTextIsFound(string markup, string? words)
    {
        using var stage = new PanelStage();
        Show(stage, markup);
        // The rows without words mark the limits of this check: a text that a later box hides
        // completely, a line that belongs to the text which it crosses, and a short text that
        // stays on its picture.
        stage.App.Get<ScreenInspector>().LookForUnreadableTexts();
        if (words is not null) stage.App.ExpectError(words);
    }

    [Fact]
    public void AChangeThatIsNotDrawnIsFound()
    {
        using var stage = new PanelStage();
        Show(stage, """<image sprite="icons/gift" size="60 60"/>""");
        var picture = stage.App.World.Find("image")!.Get<Image>()!;
        // Empties the drawn mesh behind the picture's back. The picture itself has not changed, so
        // what is drawn no longer agrees with it.
        picture.CurrentMesh().Clear();
        stage.App.Get<ScreenInspector>().LookForOutdatedDrawings();
        stage.App.ExpectError("is drawn as it was");
    }

    [Fact]
    public void AControlThatShowsAnEarlierStateIsFound()
    {
        using var stage = new PanelStage();
        Show(stage, """<use part="PrimaryButton" text="OK"/>""");
        var button = stage.App.World.FindComponent<Button>()!;
        (button.Interactable, button.DisabledTint) = (false, Color.Black);
        // No frame runs after the button was changed, so it still shows the look from before when
        // it is inspected.
        stage.App.Get<ScreenInspector>().LookForOutdatedDrawings();
        stage.App.ExpectError("shows an earlier state");
    }

    [Theory]
    [InlineData(90, null)]
    [InlineData(0, "looks another way")]
    [InlineData(270, "looks another way")]
    public void WhoWalksSidewaysIsFound(float turn, string? words)
    {
        // The walker moves along +X. Turned by 90 degrees it faces that way and is left alone; at
        // 0 it walks sideways and at 270 backwards, and both are reported.
        using var stage = new PanelStage();
        new SceneObject("Walker") { LocalAngles = new Vector3(0, turn, 0) }.Add<WalkerToTheRight>();
        stage.App.Run(6);
        if (words is not null) stage.App.ExpectError(words);
    }

    /// <summary>
    /// Wraps the markup in a panel that fills the screen, packs it into a bundle in memory and
    /// copies the loaded prefab below the first canvas. It takes the same way as real content, so
    /// the parts and sprites named in the markup are resolved as usual.
    /// </summary>
    private static void Show(PanelStage stage, string markup)
    {
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, [("prefab/Faulty.xml", System.Text.Encoding.UTF8.GetBytes($"""<panel fill="true">{markup}</panel>"""))]);
        Bundle.Open(bundle.ToArray(), "faulty");
        Resources.Load<SceneObject>("prefab/Faulty")!.Copy(stage.Panels.UiCanvasList[0].Owner);
        stage.App.Run(2);
    }

    private sealed class WalkerToTheRight : Component
    {
        /// <summary>
        /// Multiplying by the frame time gives 2 units a second, whatever the frame rate.
        /// </summary>
        protected override void OnFrame() => Owner.LocalPosition += Vector3.UnitX * (2 * App.Current.Clock.FrameTime);
    }
}
