/*
 * Lets the player choose how many of some goods to buy and shows the total price. Init takes the
 * goods and starts at 1. Typing and the plus and minus buttons all go through DealWithInputNum,
 * which limits the number and hands it to SetNumber, where the number, the field, the buttons and
 * the price are updated together. The payment reads the same number and price.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Protocol;

namespace Brenvale.Game.Ui;

/// <summary>Sells any number of some goods for diamonds or coins.</summary>
public partial class CommonPropsBuyPanel : DataPanelBase
{
    private const float ToastHeight = 155;

    /// <summary>The state that this dialog is opened as; inside a level nothing flies to a counter.</summary>
    public GameState State = GameState.CommonPropsBuyPanel;

    public Text Title = null!;
    public Image GiftIcon = null!;
    public Image NeedGoodsIcon = null!;
    public Text TipText = null!;
    public Text NeedDiamondNumTxt = null!;
    public InputField TicketInputField = null!;
    public Button PlusBtn = null!;
    public Button ReduceBtn = null!;

    private CommonBuyGoodsData buyGoodsPrice = new(0, 0, 0);
    private int curTicketNum = 1;

    protected int Goods => buyGoodsPrice.GoodsId;

    /// <summary>
    /// Computed from the current number, so SetNumber must store that before it writes the price: 3
    /// pieces at 200 show 600.
    /// </summary>
    private int NeedGoodsNum => curTicketNum * buyGoodsPrice.BuyPrice;

    public override void Init(object? data)
    {
        // Without goods the panel keeps its initial data, with goods id and price 0.
        if (data is not CommonBuyGoodsData goods)
        {
            Log.Error("CommonPropsBuyPanel data is null");
            return;
        }

        buyGoodsPrice = goods;
        Title.Text = GoodItemsManager.Instance.GetIconName((GoodsType)goods.GoodsId);
        // Goods without an icon keep the picture that is already there.
        GiftIcon.Sprite = IconOf(goods.GoodsId) ?? GiftIcon.Sprite;
        NeedGoodsIcon.Sprite = IconOf(goods.BuyType) ?? NeedGoodsIcon.Sprite;
        TipText.Text = GoodItemsManager.Instance.GetGoodsDescription(goods.GoodsId);
        TipText.Owner.SetActive(TipText.Text != "");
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
        GoodItemsManager.Instance.SalePanelClosed.Raise();
        UIManager.Instance.HideUI(State);
    }

    /// <summary>Keeps the number within what is sold at once. An empty field is left alone until the player is done.</summary>
    private void DealWithInputNum(string text, bool isFromEnd = false)
    {
        // Lets the player clear the field to type a new number; when typing ends, an empty field
        // becomes 1.
        if (text == "" && !isFromEnd) return;

        // A number that is too long to parse counts as the maximum.
        var wanted = text == "" ? 1 : int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : int.MaxValue;
        // "0" and "-5" become 1, and a number above the limit becomes the limit.
        SetNumber(Math.Clamp(wanted, 1, StoreTerms.MostAtOnce));
        if (wanted <= StoreTerms.MostAtOnce) return;
        // Must follow SetNumber, which switches plus on. Reaching the limit exactly leaves plus
        // on; one more press asks for limit + 1, is clamped back, switches plus off and shows the
        // toast. The next valid number switches it on again.
        PlusBtn.Interactable = false;
        UIManager.Instance.ShowToast(Texts.Get(TextId.PurchaseLimitReached), yPos: ToastHeight);
    }

    private void SetNumber(int number)
    {
        curTicketNum = number;
        ReduceBtn.Interactable = number > 1;
        PlusBtn.Interactable = true;
        TicketInputField.Text = number.ToString(CultureInfo.InvariantCulture);
        NeedDiamondNumTxt.Text = Texts.Number(NeedGoodsNum);
    }

    private void Step(int way)
    {
        // Steps go through the same limits as typed text; while the field is empty they do
        // nothing.
        if (TicketInputField.Text != "") DealWithInputNum((curTicketNum + way).ToString(CultureInfo.InvariantCulture));
    }

    private static Sprite? IconOf(int goods) => IconManager.Instance.GetSpriteByIconId(GoodItemsManager.Instance.GetIconId(goods));
}
