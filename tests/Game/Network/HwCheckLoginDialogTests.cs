/*
 * Checks the login dialog of two channels: the channel name in its text, and how it takes the
 * place of a loading panel. Each row sets the channel, opens a loading panel and then the dialog,
 * and presses the button.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Network;

public sealed class HwCheckLoginDialogTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("huawei", 3886, GameState.Loading, true)]
    [InlineData("honor", 3887, GameState.NetLoadingPanel, false)]
    public void ItNamesTheChannelAndStepsBeforeALoadingPanel(string channel, int name, GameState loading, bool closes)
    {
        KitSettings.Channel = channel;
        LanguageManager.Instance.InitLanguage();
        var panels = stage.Panels;
        // Opened first, so that the dialog has a loading panel to step before; that panel must be
        // closed afterwards.
        panels.ShowUI(loading);
        var dialog = panels.ShowUI(GameState.HwCheckLoginDialog)!;
        stage.App.Run(1);
        Assert.Contains(LanguageManager.Instance.GetInfoByID(name), dialog.FindDeep("desText")!.Get<Text>()!.Text,
            StringComparison.Ordinal);
        Assert.False(panels.IsOpenPanel(loading));

        stage.Hand.Click("YesBtn");
        // Over Loading the button closes the dialog. Over NetLoadingPanel it stays open, and
        // HideDialogAndShowLoading then swaps its question for its own loading picture.
        Assert.Equal(!closes, panels.IsOpenPanel(GameState.HwCheckLoginDialog));
        if (closes) return;

        dialog.Get<HwCheckLoginDialog>()!.HideDialogAndShowLoading();
        Assert.Equal((false, true), (dialog.FindDeep("dialogObj")!.IsActive, dialog.FindDeep("loadingObj")!.IsActive));
    }
}
