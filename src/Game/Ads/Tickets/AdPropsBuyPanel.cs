/*
 * Lets the player pick a number of tickets and buys them with diamonds. Typed text and both
 * buttons lead to Choose, which limits the count and brings price, field and buttons into line
 * with it. The purchase is answered through the store's TicketBuyAnswered, where OnBought closes
 * the panel on success and otherwise leaves it open.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>Sells ad tickets for diamonds.</summary>
public sealed class AdPropsBuyPanel : DataPanelBase
{
    private const int NotEnoughDiamonds = 328;
    private const float ToastHeight = 155;

    public Text NeedDiamondNumTxt = null!;
    public InputField TicketInputField = null!;
    public Button PlusBtn = null!;
    public Button ReduceBtn = null!;
    public SceneObject IconPosObj = null!;

    private int oriTicketNum = 1;
    private int curTicketNum = 1;

    private static UIManager Ui => UIManager.Instance;

    private static StoreManager Store => StoreManager.Instance;

    private int Price => curTicketNum * Store.GetAdTicketPrice();

    public static void Show(int count = 1) => Ui.ShowUIWithInputData(GameState.AdPropsBuyPanel, UIGroup.SECOND, count);

    public override void Init(object? data) => Choose(oriTicketNum = data as int? ?? 1);

    public override void Reset()
    {
    }

    public void OnInputValueChanged(string text)
    {
        // Parsed as long so that a number too big for int still reaches the limit in Choose.
        // Unreadable text, such as a field being cleared, is left alone until editing ends, when
        // the opening count returns.
        if (long.TryParse(text, CultureInfo.InvariantCulture, out var count)) Choose(count);
    }

    public void OnInputValueEnd(string text) =>
        Choose(long.TryParse(text, CultureInfo.InvariantCulture, out var count) ? count : oriTicketNum);

    public void OnClickPlus() => Choose(curTicketNum + 1);

    public void OnClickReduce() => Choose(curTicketNum - 1);

    public void OnClickExchangeTicket()
    {
        // The last valid count survives an emptied field, so without this check the player would
        // buy a number that is not on screen.
        if (TicketInputField.Text == "") return;
        if (PlayerDataManager.Instance.CanPay(GoodsType.Diamond, Price)) Store.RequestBuyAdTicketResData(curTicketNum);
        else OfferDiamonds();
    }

    public void OnClickClose() => Ui.HideOwn(GameState.AdPropsBuyPanel, this);

    protected override void OnCreated() => this.Listen(Store.TicketBuyAnswered, OnBought);

    private void Choose(long count)
    {
        curTicketNum = (int)Math.Clamp(count, 1, StoreTerms.MostAtOnce);
        // The buttons follow the requested count, not the limited one. At exactly the maximum,
        // plus stays enabled; one more press asks for too many, falls back to the maximum,
        // disables plus and shows the toast.
        ReduceBtn.Interactable = count > 1;
        NeedDiamondNumTxt.Text = Texts.Number(Price);
        // Written just when it differs, which also tidies input: "007" becomes "7".
        if (TicketInputField.Text != $"{curTicketNum}") TicketInputField.Text = $"{curTicketNum}";
        PlusBtn.Interactable = count <= StoreTerms.MostAtOnce;
        if (count > StoreTerms.MostAtOnce) Ui.ShowToast(Texts.Get(TextId.PurchaseLimitReached), yPos: ToastHeight);
    }

    private void OfferDiamonds() => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        Price, null, () => Ui.HideUI(GameState.BuyDiamondDialog), null, PushScene.Fortune_BuyDiamond, UIGroup.SECOND, true);

    private void OnBought(RemoteCallBackState state, BuyAdTicketResData? reply)
    {
        if (reply is null) return;
        if (reply.code == NotEnoughDiamonds) AdDialogs.Tell(TextId.GoodsTooFewDiamonds);
        else if (reply.code != NetWorkErrorCode.OK) AdDialogs.TellCode(reply.code);
        else
        {
            Ui.ShowAnimation(
                [CommonAnimationType.AdsTicket], [IconPosObj.Rect!.WorldCentre], UIGroup.SECOND, numArr: [Store.GetBuyAdTicketNum()]);
            OnClickClose();
        }
    }
}
