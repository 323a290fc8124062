/*
 * Shows the VIP notice in the current language and, on yes, opens the month card offer before
 * closing itself.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Tells what VIP players get, and leads to the month card.</summary>
public sealed class VipTipInfo : Component
{
    public Text ContentInfoText = null!;

    protected override void OnCreated()
    {
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        Refresh();
    }

    /// <summary>
    /// The text holds line breaks as a backslash and an "n"; these two characters become a real
    /// line break.
    /// </summary>
    private void Refresh() => ContentInfoText.Text = Texts.Get(TextId.VipNotice).Replace("\\n", "\n");

    private void OnClickYesCallBack()
    {
        UIManager.Instance.ShowUI(GameState.VipBannerPopPanel, UIGroup.SECOND);
        OnCloseBtnCallBack();
    }

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.VipTipsInfo);
}
