/*
 * Checks the dialogs in which a player picks a save, by opening a panel on a PanelStage, calling
 * its click handlers directly and reading the texts that result. The login type, the channel and
 * the network switch of the Device are set before the step that reads them, as they decide the
 * wording and the outcome. Risky choices lead on to a KeepDialogPanel, while a missing network
 * leads to a CommonDialog.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Profile;

/// <summary>The dialogs that let a player choose between the save of this device and that of an account.</summary>
public sealed class SaveChoiceTests : IDisposable
{
    private readonly PanelStage stage = new();
    /// <summary>
    /// The panel's wording follows the login state of this component, so a test sets it before
    /// opening the panel. Initializers run in order, so the stage exists first.
    /// </summary>
    private readonly KeepAccountSDKDataManagerNew accounts = new SceneObject("Accounts").Add<KeepAccountSDKDataManagerNew>();

    private TwoDataShowPanel Choice => stage.Find<TwoDataShowPanel>(GameState.TwoDataShowPanel);

    public void Dispose() => stage.Dispose();

    /// <param name="login">How the player has logged in.</param>
    /// <param name="hasCloudData">Whether the account that is being bound has a save already.</param>
    /// <param name="question">What is asked.</param>
    /// <param name="warning">What going on locally would cost; null when it needs no question.</param>
    [Theory]
    [InlineData(LoginKeepAccountType.device, false, TextId.SaveQuestion, "")]
    [InlineData(LoginKeepAccountType.device, true, TextId.SaveFoundQuestion, "replace")]
    [InlineData(LoginKeepAccountType.google_play, true, TextId.SaveQuestion, null)]
    public void GoingOnLocallyWarnsOfWhatIsLost(LoginKeepAccountType login, bool hasCloudData, int question, string? warning)
    {
        (accounts.LoginKeepAccountType, accounts.ThisDeviceHaveCloudData) = (login, hasCloudData);
        Open(GameState.TwoDataShowPanel);
        Assert.Equal(Texts.Get(question), Choice.Question.Text);

        Choice.OnClickSelectionLocation();
        // With a Google Play login nothing is asked and the panel closes at once. With a device
        // login it stays open beneath the KeepDialogPanel that carries the warning.
        Assert.Equal(warning is null, !stage.Panels.IsOpenPanel(GameState.TwoDataShowPanel));
        if (warning is null) return;
        var shown = stage.Find<KeepDialogPanel>(GameState.KeepDialogPanel).WarningText.Text;
        Assert.Contains(warning, shown, StringComparison.Ordinal);
    }

    [Fact]
    public void TheSaveOfAnAccountIsLoadedOnlyWithANetwork()
    {
        Open(GameState.TwoDataShowPanel);
        // This save carries no name, so the label falls back to SaveUnnamed, and that same label
        // is then quoted in the question.
        Choice.Cloud.Show(new() { IsNewData = false, LevelCompleteCount = 5 }, isNewer: true);
        Assert.Equal(Texts.Get(TextId.SaveUnnamed), Choice.Cloud.NameText.Text);
        Choice.OnClickSelectionCloud();
        var question = stage.Find<KeepDialogPanel>(GameState.KeepDialogPanel);
        Assert.Equal(Texts.Get(TextId.SaveLoadCloud, Choice.Cloud.NameText.Text), question.BodyText.Text);

        // The network goes only after the question is open, so the failure is met at the download
        // itself; the choice must then remain open for another try.
        stage.App.Get<Device>().IsCutOff = true;
        question.OnClickDownLoad();
        Assert.True(stage.Panels.IsOpenPanel(GameState.TwoDataShowPanel));
        Assert.Equal(Texts.Get(TextId.NoNetwork), stage.Find<CommonDialog>(GameState.CommonDialog).BodyInfoText.Text);
    }

    [Theory]
    [InlineData("tornel", TextId.SaveUploadToAccount, TextId.SaveLoadFromAccount)]
    [InlineData("hwglobal", TextId.SaveUpload, TextId.SaveLoad)]
    public void AChannelWithPhoneLoginSpeaksOfTheAccount(string channel, int upload, int download)
    {
        KitSettings.Channel = channel;
        Open(GameState.TwoDataUpdatePanel);
        var panel = stage.Find<TwoDataUpdatePanel>(GameState.TwoDataUpdatePanel);
        // The tornel channel gets the wordings that mention the account, hwglobal the plain ones.
        Assert.Equal((Texts.Get(upload), Texts.Get(download)), (panel.UploadText.Text, panel.DownloadText.Text));

        panel.Local.Show(new(), isNewer: false);
        stage.App.Get<Device>().IsCutOff = true;
        foreach (var choice in new[] { panel.OnClickUpload, panel.OnClickDownloadData })
        {
            choice();
            Assert.Equal(Texts.Get(TextId.NoNetwork), stage.Find<CommonDialog>(GameState.CommonDialog).BodyInfoText.Text);
            // Hiding the dialog makes the next round find one that its own choice opened, not the
            // one left from the upload.
            stage.Panels.HideUI(GameState.CommonDialog);
            stage.App.Frames(2);
        }
    }

    private void Open(GameState state)
    {
        // The two frames let the panel come up before a test reads its texts.
        stage.Panels.ShowUI(state);
        stage.App.Frames(2);
    }
}
