using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Tells what VIP players get, and leads to whichever VIP offer is on sale.</summary>
public sealed class VipTipInfo : Component
{
    public Text ContentInfoText = null!;

    /// <summary>Opens the subscription where it is sold, else the month card.</summary>
    public static void ShowOffer()
    {
        var offer = SubscriptionDataManager.Instance.IsOpened() ? GameState.SubscriptionPoplPanel : GameState.VipBannerPopPanel;
        UIManager.Instance.ShowUI(offer, UIGroup.SECOND);
    }

    protected override void OnCreated()
    {
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        Refresh();
    }

    private void Refresh() => ContentInfoText.Text = Texts.Get(TextId.VipNotice).Replace("\\n", "\n");

    private void OnClickYesCallBack()
    {
        ShowOffer();
        OnCloseBtnCallBack();
    }

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.VipTipsInfo);
}
