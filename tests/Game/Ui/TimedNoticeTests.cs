/*
 * Checks the life of a timed notice: a delay, its start, the time it is shown, its end and a last
 * delay before its panel closes. Show fills in the data, and its two actions write "start " and
 * "end " into news, so a test sees what has been called and in which order. The app's clock is run
 * to just before and just after each change.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class TimedNoticeTests : IDisposable
{
    private const string Template = "prefab/UI/DynamicAnimations/VipTime_fx";
    private readonly PanelStage stage = new();
    private string news = "";

    public void Dispose() => stage.Dispose();

    private bool IsOpen => stage.Panels.IsOpenPanel(GameState.DynamicAniPanel);

    [Theory]
    [InlineData(ShowType.Time, "VIP|    30 s")]
    [InlineData(ShowType.Common, "    30 s")]
    public void ItShowsForItsTime(ShowType type, string shown)
    {
        // The start is due at 0.5 s, the end at 3.0 s and the closing at 3.5 s. The checks come at
        // 0.4, 0.6, 2.9, 3.1 and 3.6 s.
        Show(Template, type, 2.5f, 0.5f, 0.5f);
        stage.App.Run(0.4f);
        Assert.Equal("", news);
        stage.App.Run(0.2f);
        var panel = stage.Panels.GetObjByGameState(GameState.DynamicAniPanel)!;
        Assert.Equal(shown, string.Join('|', panel.GetAllBelow<Text>().Select(text => text.Text)));

        // Scenes of characters put panels aside; time goes on for them.
        panel.SetActive(false);
        stage.App.Run(2.3f);
        Assert.Equal("start ", news);
        stage.App.Run(0.2f);
        // EndAction runs before the closing delay, so the panel is still open here.
        Assert.Equal(("start end ", true), (news, IsOpen));
        stage.App.Run(0.5f);
        Assert.Equal(("start end ", false), (news, IsOpen));
    }

    [Theory]
    [InlineData(Template, "start end ")]
    [InlineData("", "end ")]
    [InlineData("UI/DynamicAnimations/VipTime_fx", "end ")]
    public void WithNoTimeOrNothingToShowItEndsAtOnce(string template, string expected)
    {
        // A known template without a duration still starts and ends. One that is empty or can't be
        // found only ends, so that a caller waiting for EndAction goes on in either case.
        Show(template, ShowType.Common, 0);
        Assert.Equal((expected, false), (news, IsOpen));
        stage.App.Get<GameWatch>().Allow($"There is no notice {template}.");
    }

    /// <summary>
    /// Both delays are 0 unless a test gives them, which lets the whole notice pass within the
    /// call.
    /// </summary>
    private void Show(string template, ShowType type, float seconds, float before = 0, float after = 0) =>
        stage.Panels.ShowDynamicAni(new DynamicAnimationData
        {
            AnimationPrefabPath = template,
            ShowType = type,
            ChangeData = "30 s",
            DurationTime = seconds,
            StartDelayTime = before,
            CloseDelayTime = after,
            StartAction = () => news += "start ",
            EndAction = () => news += "end ",
        });
}
