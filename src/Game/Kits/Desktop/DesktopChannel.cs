namespace Brenvale.Game.Kits;

/// <summary>Stands in for the release channel: a desktop's allows what most rewards in the game need.</summary>
internal sealed class DesktopChannel
{
    public bool HasAds { get; set; } = true;

    public DesktopChannel getInstance() => this;

    public string ChannelToolsGetChannelName(object activity) => KitSettings.Channel;

    public bool ChannelToolsIsSupportRemoveAd(object activity) => true;

    public bool ChannelToolsIsAdAvaiable(object activity) => HasAds;

    public bool ChannelToolsIsSupportShared(object activity) => true;

    public bool ChannelToolsIsHeteromorphismScreen(object activity) => false;

    public bool ChannelToolsIsSupportThirdSdkQuit(object activity) => false;

    public bool ChannelToolsIsShowThirdPartGameCenter(object activity) => false;

    public void ChannelToolsShowThirdPartGameCenter(object activity)
    {
    }

    public string ChannelToolsGetDataConfig(object activity, string key) => "";

    public void setPayType(int payType)
    {
    }

    public void setCurServerTime(long time)
    {
    }
}
