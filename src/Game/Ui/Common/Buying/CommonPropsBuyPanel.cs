using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Ui;

/// <summary>Sells any number of some goods for diamonds or coins.</summary>
public partial class CommonPropsBuyPanel : DataPanelBase
{
    private const int Max_Exchange_Ticket_Num = 9999;
    private const float ToastHeight = 155;

    /// <summary>The state that this dialog is opened as; inside a level nothing flies to a counter.</summary>
    public GameState State = GameState.CommonPropsBuyPanel;

    public Text Title = null!;
    public Image giftIcon = null!;
    public Image needGoodsIcon = null!;
    public Text tipText = null!;
    public Text needDiamondNumTxt = null!;
    public InputField ticketInputField = null!;
    public Button plusBtn = null!;
    public Button reduceBtn = null!;

    private CommonBuyGoodsData m_buyGoodsPrice = new(0, 0, 0);
    private int curTicketNum = 1;

    protected int Goods => m_buyGoodsPrice.GoodsId;

    private int NeedGoodsNum => curTicketNum * m_buyGoodsPrice.BuyPrice;

    public override void Init(object? data)
    {
        if (data is not CommonBuyGoodsData goods)
        {
            Log.Error("CommonPropsBuyPanel data is null");
            return;
        }

        m_buyGoodsPrice = goods;
        Title.Text = GoodItemsManager.Instance.GetIconName((GoodsType)goods.GoodsId);
        giftIcon.Sprite = IconOf(goods.GoodsId) ?? giftIcon.Sprite;
        needGoodsIcon.Sprite = IconOf(goods.BuyType) ?? needGoodsIcon.Sprite;
        tipText.Text = GoodItemsManager.Instance.GetGoodsDescription(goods.GoodsId);
        tipText.Owner.SetActive(tipText.Text != "");
        SetNumber(1);
    }

    public override void Reset()
    {
    }

    public void OnInputValueChanged(string text) => DealWithInputNum(text);

    public void OnInputValueEnd(string text) => DealWithInputNum(text, isFromEnd: true);

    public void OnClickPlus() => Step(1);

    public void OnClickReduce() => Step(-1);

    public void OnClickClose()
    {
        GoodItemsManager.Instance.OnPanelCloseAction.Raise();
        UIManager.Instance.HideUI(State);
    }

    /// <summary>Keeps the number within what is sold at once. An empty field is left alone until the player is done.</summary>
    private void DealWithInputNum(string text, bool isFromEnd = false)
    {
        if (text == "" && !isFromEnd) return;

        // A number that is too long to parse counts as the maximum.
        var wanted = text == "" ? 1 : int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : int.MaxValue;
        SetNumber(Math.Clamp(wanted, 1, Max_Exchange_Ticket_Num));
        if (wanted <= Max_Exchange_Ticket_Num) return;
        plusBtn.Interactable = false;
        UIManager.Instance.ShowToast(Texts.Get(TextId.PurchaseLimitReached), yPos: ToastHeight);
    }

    private void SetNumber(int number)
    {
        curTicketNum = number;
        reduceBtn.Interactable = number > 1;
        plusBtn.Interactable = true;
        ticketInputField.Text = number.ToString(CultureInfo.InvariantCulture);
        needDiamondNumTxt.Text = Texts.Number(NeedGoodsNum);
    }

    private void Step(int way)
    {
        if (ticketInputField.Text != "") DealWithInputNum((curTicketNum + way).ToString(CultureInfo.InvariantCulture));
    }

    private static Sprite? IconOf(int goods) => IconManager.Instance.GetSpriteByIconId(GoodItemsManager.Instance.GetIconId(goods));
}
