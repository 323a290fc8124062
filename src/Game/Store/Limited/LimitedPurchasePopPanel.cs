/*
 * Presents the kit of one of the two limited offers and takes the player to it. OnCreated picks
 * the manager by IsDiversified and fills the panel through Show, so both flags must be set before
 * that. The button handlers then use the kit remembered there.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Announces the kit of a limited offer and leads to it.</summary>
public sealed class LimitedPurchasePopPanel : Component
{
    private Kit kit;

    /// <summary>Announces the second offer.</summary>
    public bool IsDiversified;
    public bool IsReOpened;
    public Text LeftTimeText = null!;
    public Text KitNameText = null!;
    public ModelPicture KitImage = null!;

    public void OnCloseBtnCallBack() =>
        Panels.HideUI(IsDiversified ? GameState.LimitedPurchaseDiversifiedPopPanel : GameState.LimitedPurchasePopPanel);

    public void OnGotoKitBtnCallBack()
    {
        OnCloseBtnCallBack();
        OpenKit(kit);
        // The kit's name becomes part of the event, so Jordan gives "event_jordan_click".
        OstrelMgr.Instance.SendAfData($"event_{kit}_click".ToLowerInvariant(), "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_coin_click, 1);
    }

    protected override void OnCreated()
    {
        if (IsDiversified) Show(LimitedPurchaseDiversifiedManager.Instance);
        else Show(LimitedPurchaseManager.Instance);
    }

    /// <summary>
    /// Generic because the two managers derive from different closed forms of LimitedPurchase.
    /// </summary>
    private void Show<T>(LimitedPurchase<T> offer)
        where T : LimitedPurchase<T>, new()
    {
        kit = offer.CurLimitedPurchaseKit;
        KitImage.Show(kit);
        KitNameText.Text = IsReOpened ? Texts.Labelled(TextId.StoreBackAgain, KitName(kit)) : KitName(kit);
        // Written once, so the time shown does not run while the panel is open.
        LeftTimeText.Text = offer.GetKitBuyLeftTime();
    }
}
