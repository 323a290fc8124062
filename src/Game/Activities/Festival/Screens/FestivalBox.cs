using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Festival;

/// <summary>A box whose content the player chooses.</summary>
/// <param name="IsBrowse">The player may only look.</param>
public sealed record FestivalBox(GoodsType Goods, bool IsBrowse)
{
    /// <summary>How many things the player takes out of it.</summary>
    public int Picks => Math.Max(LocalModelManager.Instance.Goods_GoodsItem.GetBeanById((int)Goods)?.EffectCount ?? 1, 1);

    public List<Goods_RandomBag> Choices =>
        [.. LocalModelManager.Instance.Goods_RandomBag.GetAllBeans().Where(row => row.GroupId == (int)Goods)];

    public static bool IsBox(GoodsType goods) => GoodItemsManager.Instance.GetSubType(goods) == GoodsSubType.SelfSelectBag;

    /// <summary>Opens the next box that the player has; false without one.</summary>
    public static bool OfferHeld()
    {
        if (FindHeld() is not { } held) return false;

        Show(held, isBrowse: false);
        return true;
    }

    /// <summary>The next box that the player has; null without one.</summary>
    public static GoodsType? FindHeld() => LocalModelManager.Instance.Goods_GoodsItem.GetAllBeans()
        .Select(row => (GoodsType?)row.Id)
        .FirstOrDefault(goods => IsBox(goods!.Value) && PlayerDataManager.Instance.GetGoods(goods.Value) > 0
            && new FestivalBox(goods.Value, IsBrowse: false).Choices.Count > 0);

    public static void Show(GoodsType box, bool isBrowse) =>
        UIManager.Instance.ShowUIWithInputData(GameState.FestivalSelfChosePanel, UIGroup.SECOND, new FestivalBox(box, isBrowse));
}
