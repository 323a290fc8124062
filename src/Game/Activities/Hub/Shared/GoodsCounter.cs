using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Keeps a chip's icon and number in step with what the player owns of some goods.</summary>
public sealed class GoodsCounter : Component
{
    public GoodsType Goods;
    public Image Icon = null!;
    public Text Count = null!;

    private int limit;
    private int onTheWay;

    /// <param name="most">Stands after the count, as in "3/5"; 0 for none.</param>
    public void Show(GoodsType goods, int most = 0)
    {
        (Goods, limit) = (goods, most);
        Refresh();
    }

    /// <summary>Leaves out goods that still fly to the counter. With 0 they have arrived.</summary>
    public void LeaveOut(int count)
    {
        onTheWay = count;
        Refresh();
    }

    protected override void OnStart()
    {
        Refresh();
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => Refresh());
    }

    private void Refresh()
    {
        var shown = PlayerDataManager.Instance.GetGoods(Goods) - onTheWay;
        Icon.Sprite = RewardPicture.IconOf(Goods);
        Count.Text = limit > 0 ? Texts.Progress(shown, limit) : Texts.Number(shown);
    }
}
