using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>A dialog that asks for a price in diamonds or coins. It closes first and then tells its opener the outcome.</summary>
public abstract class CurrencyDialog : Component
{
    public SceneObject Plate = null!;
    public Text Title = null!;
    public Text Info = null!;
    public Text Price = null!;
    public Image PriceIcon = null!;

    private protected Deal Terms { get; private set; } = new(GoodsType.Diamond, 0, null, null, null);

    protected abstract GameState State { get; }

    public void OnExchangeClick()
    {
        Panels.HideOwn(State, this);
        if (!PlayerData.CanPay(Terms.Currency, Terms.Price)) Terms.OnShort?.Invoke();
        else if (Terms.Scene is { } scene) Exchange(Terms.Price, (int)scene, Terms.Goods, () => Terms.OnPaid?.Invoke(), Terms.OnCancel);
        else Terms.OnPaid?.Invoke();
    }

    public void OnCancelClick()
    {
        Panels.HideOwn(State, this);
        Terms.OnCancel?.Invoke();
    }

    private protected void Offer(string title, string info, Deal terms)
    {
        Terms = terms;
        Plate.SetActive(title != "");
        Title.Text = title;
        Info.Text = info;
        Price.Text = Texts.Number(terms.Price);
        PriceIcon.Sprite = IconOf(terms.Currency);
    }

    /// <param name="Scene">Under which the dialog spends the diamonds; without one the opener takes the price.</param>
    private protected sealed record Deal(
        GoodsType Currency,
        int Price,
        Action? OnPaid,
        Action? OnShort,
        Action? OnCancel,
        ThinkingDiamondsConsumeScene? Scene = null,
        GoodsItemData? Goods = null);
}
