using Brenvale.Game.Kits;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Profile;

public sealed class SettingEntryTests : IDisposable
{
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
        Assert.Equal(shown, string.Join(' ', ofChannels.Where(SettingEntries.IsShown)));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void TheServerDecidesWhetherGiftCodesAreTaken(int value, bool isShown)
    {
        KitSettings.Channel = "taptap";
        CommonConfigManager.Instance.OnReply(new() { Data = [new() { id = 17, value = value }] });
        Assert.Equal(isShown, SettingEntries.IsShown(SettingFuncType.ExchangeCode));
    }
}
