using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Ui;

public sealed class TimedNoticeTests : IDisposable
{
    private const string Template = "prefab/UI/DynamicAnimations/VipTime_fx";
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });
    private string news = "";

    public TimedNoticeTests()
    {
        GameStart.Prepare(app);
        Resources.Load<SceneObject>("prefab/UI/UIManager")!.Copy();
    }

    public void Dispose() => app.Dispose();

    private static bool IsOpen => UIManager.Instance.IsOpenPanel(GameState.DynamicAniPanel);

    [Theory]
    [InlineData(ShowType.Time, "VIP|    30 s")]
    [InlineData(ShowType.Common, "    30 s")]
    public void ItShowsForItsTime(ShowType type, string shown)
    {
        Show(Template, type, 2.5f, 0.5f, 0.5f);
        app.Run(0.4f);
        Assert.Equal("", news);
        app.Run(0.2f);
        var panel = UIManager.Instance.GetObjByGameState(GameState.DynamicAniPanel)!;
        Assert.Equal(shown, string.Join('|', panel.GetAllBelow<Text>().Select(text => text.Text)));

        // Scenes of characters put panels aside; time goes on for them.
        panel.SetActive(false);
        app.Run(2.3f);
        Assert.Equal("start ", news);
        app.Run(0.2f);
        Assert.Equal(("start end ", true), (news, IsOpen));
        app.Run(0.5f);
        Assert.Equal(("start end ", false), (news, IsOpen));
    }

    [Theory]
    [InlineData(Template, "start end ")]
    [InlineData("", "end ")]
    [InlineData("UI/DynamicAnimations/VipTime_fx", "end ")]
    public void WithNoTimeOrNothingToShowItEndsAtOnce(string template, string expected)
    {
        Show(template, ShowType.Common, 0);
        Assert.Equal((expected, false), (news, IsOpen));
    }

    private void Show(string template, ShowType type, float seconds, float before = 0, float after = 0) =>
        UIManager.Instance.ShowDynamicAni(new DynamicAnimationData
        {
            animationPrefabPath = template,
            showType = type,
            changeData = "30 s",
            durationTime = seconds,
            startDelayTime = before,
            closeDelayTime = after,
            startAcition = () => news += "start ",
            endAcition = () => news += "end ",
        });
}
