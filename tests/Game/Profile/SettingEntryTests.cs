/*
 * Checks which entries the settings offer and what they do. SettingEntries answers both questions:
 * IsShown decides from the channel, the update flag and the server's configuration, and ActionOf
 * gives the action to run, or null when there is none. The tests therefore set KitSettings, feed a
 * reply to CommonConfigManager or change the login before asking. The remaining tests open panels
 * on the stage and read the pages recorded by the headless desktop.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Profile;

/// <summary>Which settings there are, and what they open.</summary>
public sealed class SettingEntryTests : IDisposable
{
    /// <summary>
    /// The entries that the channel test compares. Their order here is the order of the names in
    /// its expected strings.
    /// </summary>
    private static readonly SettingFuncType[] ofChannels =
    [
        SettingFuncType.BindAccount, SettingFuncType.RecoverBuy, SettingFuncType.CommentFeedback, SettingFuncType.QQCommentFeedback,
    ];

    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("hwglobal", "RecoverBuy")]
    [InlineData("huawei", "RecoverBuy")]
    [InlineData("oppo", "QQCommentFeedback")]
    [InlineData("tornel", "BindAccount")]
    [InlineData("taptap", "BindAccount QQCommentFeedback")]
    [InlineData("taptap", "BindAccount CommentFeedback", true)]
    [InlineData("cnArm", "")]
    public void AChannelShowsTheSettingsThatItOffers(string channel, string shown, bool looksForUpdates = false)
    {
        (KitSettings.Channel, KitSettings.IsCheckUpdate) = (channel, looksForUpdates);
        // On taptap the update flag swaps the feedback entry: QQCommentFeedback without it,
        // CommentFeedback with it. BindAccount is shown either way.
        Assert.Equal(shown, string.Join(' ', ofChannels.Where(SettingEntries.IsShown)));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void TheServerDecidesWhetherGiftCodesAreTaken(int value, bool isShown)
    {
        const int showsGiftCodes = 17;
        KitSettings.Channel = "taptap";
        // The reply is handed over directly, without a server. The entry with id 17 switches gift
        // codes on with 1 and off with 0, on the same channel.
        CommonConfigManager.Instance.OnReply(new() { Data = [new() { id = showsGiftCodes, value = value }] });
        Assert.Equal(isShown, SettingEntries.IsShown(SettingFuncType.ExchangeCode));
    }

    [Fact]
    public void ANewVersionIsFetchedFromTheChannelsPage()
    {
        var device = stage.App.Get<Device>();
        foreach (var (channel, isOnline) in new[] { ("tornel", true), ("oppo", true), ("oppo", false) })
        {
            (KitSettings.Channel, device.IsCutOff) = (channel, !isOnline);
            VersionUpdateItem.OpenUpdatePage();
        }

        // Three calls leave two pages: tornel has its own, oppo takes the general one, and the
        // call made while cut off opens nothing.
        string[] pages = [HttpUrlConfig.UpdateVersionTornelUrl, HttpUrlConfig.UpdateVersionUrl];
        Assert.Equal(pages.Select(page => new Uri(page)), ((HeadlessDesktop)device.Desktop).Opened);
    }

    [Fact]
    public void TheListOfLanguagesOpensAndCloses()
    {
        var settings = stage.Open<SettingPanel>(GameState.Setting);
        stage.App.Frames(2);
        // Each round presses the same button and notes whether the list is active, so the first
        // press opens it and the second closes it.
        Assert.Equal([true, false], new[] { 1, 2 }.Select(_ =>
        {
            settings.LanguageBtnCallBack();
            return settings.Languages.ActiveSelf;
        }));
    }

    [Fact]
    public void FeedbackIsWrittenFromTheSettings()
    {
        SettingEntries.ActionOf(SettingFuncType.CommentFeedback)!();
        Assert.True(stage.Panels.IsOpenPanel(GameState.CommentFeedbackPanel));
        stage.App.Frames(2);
        var field = stage.Find<CommentFeedbackPanel>(GameState.CommentFeedbackPanel).CommentField;
        Assert.Equal("a\0", string.Concat("a\uD83D".Select(letter => field.Check!("", 0, letter)))); // No emoji.
    }

    [Fact]
    public void OnlyOnePhoneIsBound()
    {
        var accounts = new SceneObject("Accounts").Add<KeepAccountSDKDataManagerNew>();
        Assert.NotNull(SettingEntries.ActionOf(SettingFuncType.BindAccount));
        // Once the login is by phone there is nothing left to bind, so the action turns from
        // present to null.
        accounts.LoginKeepAccountType = LoginKeepAccountType.phone;
        Assert.Null(SettingEntries.ActionOf(SettingFuncType.BindAccount));
    }
}
