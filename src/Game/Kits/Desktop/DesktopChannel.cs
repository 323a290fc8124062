/*
 * Answers the game's questions about its channel with fixed values, the configured channel name
 * and the HasAds switch, and passes purchases on to the PracticeStore. AsyncPayInit hands the
 * store the receiver's name. Calls about roles, login screens and exit do nothing.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Store;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for the release channel: a desktop's allows what most rewards in the game need.</summary>
internal sealed class DesktopChannel : DesktopChannelAds
{
    /// <summary>
    /// Read anew at each ChannelToolsIsAdAvaiable call, so a change takes effect at the next
    /// question.
    /// </summary>
    public bool HasAds { get; set; } = true;

    private static PracticeStore Store => App.Current.Get<PracticeStore>();

    /// <summary>
    /// Returns the same object, so HasAds set from outside also holds for callers that go through
    /// the instance.
    /// </summary>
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

    /// <summary>
    /// Only the receiver is used; the user and the product list are ignored, as in the calls below.
    /// </summary>
    public void AsyncPayInit(object activity, string userId, string productIds, string receiver) => Store.Init(receiver);

    public void AsyncRequestProducts(string productIds) => Store.SendProducts();

    /// <summary>
    /// The store gets the id alone, so the title and price passed here have no influence on the
    /// purchase.
    /// </summary>
    public void AsyncBuyProduct(string userId, string productId, string title, string price) => Store.Buy(productId);

    public void AsyncRestoreCompletedTransactions(string query) => Store.Restore();

    public bool isHasLogin() => true;

    // A desktop has no channel account to tell about the player, and no exit dialog of its own.
    public void SetUserId(string userId)
    {
    }

    public void SubmitRoleData(string roleData)
    {
    }

    public void onCheckLoginUiClick()
    {
    }

    public void AsyncGameExit()
    {
    }
}
