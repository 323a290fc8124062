using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Network;

public sealed class HwCheckLoginDialogTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("huawei", 3886, true)]
    [InlineData("honor", 3887, false)]
    public void ItNamesTheChannelAndStepsBeforeTheLoadingPanel(string channel, int name, bool closes)
    {
        KitSettings.Channel = channel;
        LanguageManager.Instance.InitLanguage();
        var panels = UIManager.Instance;
        panels.ShowUI(GameState.Loading);
        panels.ShowUI(GameState.HwCheckLoginDialog);
        var dialog = Resources.Load<SceneObject>("prefab/UI/Common/HwCheckLoginDialog")!.Copy(new SceneObject("Canvas").Add<Canvas>().Owner);
        app.Run(1);
        Assert.Contains(LanguageManager.Instance.GetInfoByID(name), dialog.FindDeep("desText")!.Get<Text>()!.Text, StringComparison.Ordinal);
        Assert.False(panels.IsOpenPanel(GameState.Loading));

        new Hand(app).Click("YesBtn");
        Assert.Equal(!closes, panels.IsOpenPanel(GameState.HwCheckLoginDialog));

        dialog.Get<HwCheckLoginDialog>()!.HideDialogAndShowLoading();
        Assert.Equal((false, true), (dialog.FindDeep("dialogObj")!.IsActive, dialog.FindDeep("loadingObj")!.IsActive));
    }
}
