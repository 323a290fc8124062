/*
 * Checks the short messages that ShowToast puts over the other panels: how long they stand, how
 * they fade, and what happens when one replaces another. A toast closes by itself and then runs
 * the action it was given. The tests run the app's clock to moments just before and after the
 * expected change.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class ToastTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AToastLetsTouchesThroughAndGoesByItself()
    {
        stage.Panels.ShowCommonConfirmDialog(new CommonConfirmDialogData { InfoText = "Below" });
        var told = 0;
        stage.Panels.ShowToast("Not enough coins", () => told++);
        stage.App.Run(1.7f);
        Assert.True(stage.Panels.IsOpenPanel(GameState.ToastPrefab));
        // infoText belongs to the dialog below, so the toast must not catch touches.
        Assert.True(stage.Hand.Sight.CanTouch("infoText"));
        stage.App.Run(0.2f);
        Assert.Equal((false, 1), (stage.Panels.IsOpenPanel(GameState.ToastPrefab), told));
    }

    [Theory]
    [InlineData("Copied", 0.8f)]
    [InlineData("Not enough coins for this model yet.", 1.8f)]
    [InlineData("コインが足りないので、まだ買えません。", 1.9f)]
    [InlineData("This model waits for its city, the city waits for its last model, and that one waits for you to come and build it.", 4)]
    public void AMessageStandsStillUntilItIsRead(string message, float seconds)
    {
        // Longer messages stand longer, and Japanese characters count for more: 19 of them get 1.9
        // s, about as much as 36 characters of English.
        stage.Panels.ShowToast(message);
        stage.App.Run(seconds - 0.1f);
        Assert.Equal(1, stage.Find<ToastHandler>(GameState.ToastPrefab).ToastTxt.Alpha);
        stage.App.Run(0.3f);
        // 0.2 s after its time the toast has begun to fade but is not gone.
        Assert.InRange(stage.Find<ToastHandler>(GameState.ToastPrefab).ToastTxt.Alpha, 0.1f, 0.95f);
    }

    [Fact]
    public void ANewToastReplacesTheOldOneAndStaysWhenItComesFromItsEnd()
    {
        var told = new List<string>();
        stage.Panels.ShowToast("first", () => told.Add("first"));
        stage.App.Run(1);
        // The third toast is shown from the end of the second, so the closing of the second must
        // not take the third with it.
        stage.Panels.ShowToast("second", () => stage.Panels.ShowToast("third"));
        stage.App.Run(1.9f);
        Assert.Equal("third", stage.Read(GameState.ToastPrefab, "Label"));
        stage.App.Run(0.5f);
        Assert.True(stage.Panels.IsOpenPanel(GameState.ToastPrefab));
        // The action of a toast that was replaced is never run.
        Assert.Empty(told);
    }
}
