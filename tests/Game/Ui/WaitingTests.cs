/*
 * Checks the panels that cover a wait: the loading panel that appears late, the notice for a
 * network request, and the cover drawn over a change of screen. Each test shows its panel through
 * the stage's Panels, runs the app for a while and reads what can be seen.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class WaitingTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void OnlyASlowAnswerBringsTheLoadingPanelInSight()
    {
        var loading = stage.Panels.Show<LoadingPanel>(GameState.Loading, UIGroup.SECOND)!;
        // After 0.35 s the panel is open but still transparent, so a quick answer shows no
        // flicker; by 0.75 s it is opaque.
        loading.AppearLate();
        stage.App.Run(0.35f);
        Assert.Equal(0, loading.Get<PanelGroup>()!.Alpha);
        stage.App.Run(0.4f);
        Assert.Equal(1, loading.Get<PanelGroup>()!.Alpha);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARequestDarkensTheScreenIfItShouldAndSaysNothingTwice(bool isDark)
    {
        stage.Panels.ShowUIWithInputData(GameState.NetLoadingPanel, UIGroup.SECOND, isDark);
        stage.App.Frames(2);
        var waiting = stage.Panels.GetObjByGameState(GameState.NetLoadingPanel)!.Get<NetLoadingPanel>()!;
        // The background is hidden by a scale of zero and not by switching it off. The notice
        // shows in both cases.
        Assert.Equal((isDark, true), (waiting.Bg!.LocalScale != Vector3.Zero, waiting.Notice.IsActive));
        // The loading panel already tells of the wait, so the notice must go.
        stage.Panels.ShowUI(GameState.Loading);
        stage.App.Frames(2);
        Assert.False(waiting.Notice.IsActive);
    }

    [Fact]
    public void ACoverStaysForItsTimeAndThenShowsWhatHasChangedBehindIt()
    {
        var cover = stage.Panels.Show<SwitchPanel>(GameState.SwitchUI, UIGroup.FIRST)!;
        // The cover is full at 0.2 s, stays for 1 s and fades from 1.2 to 1.6 s. The checks at 0.3
        // and 1.1 s see it whole, and the one at 1.4 s sees it half gone.
        cover.InitData(SwitchStatus.Switch_Normal, Color.Black, Color.Clear, inTime: 0.2f, outTime: 0.4f, fdelay: 1);
        foreach (var (seconds, alpha) in new[] { (0.3f, 1f), (0.8f, 1f), (0.3f, 0.5f) })
        {
            stage.App.Run(seconds);
            Assert.Equal(alpha, cover.Get<Image>()!.Color.A, 0.15f);
        }

        // At 1.8 s the fade is over and the panel must have closed itself.
        stage.App.Run(0.4f);
        Assert.False(stage.Panels.IsOpenPanel(GameState.SwitchUI));
    }
}
