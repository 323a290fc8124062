/*
 * Shows the price and contents of the paid row and starts its purchase. The contents come as one
 * string: '|' divides the special list from the ordinary one, ',' divides entries, and '_' divides
 * the parts of an entry. OnStart fills one group of cells from each list, and PurchaseSucceeded
 * closes the panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Pets;

/// <summary>Sells the paid row of the pass, and shows what it holds.</summary>
public sealed class PetHomeBattlePrivilegePanel : Component
{
    private const int PartsOfEntry = 3;

    /// <summary>The special things, of which there is one each.</summary>
    public CommonRewardInfoItem Item1 = null!;

    public CommonRewardInfoItem Item2 = null!;
    public Text PriceText = null!;

    private static PayProductEnum Product => PetHomeBattleManager.Instance.GetCurrentProduct();

    protected override void OnStart()
    {
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => OnCloseBtnCallBack());
        PriceLabel.Show(PriceText, PayMgr.Instance.GetProductIdByProductIdEnum(Product));
        // Unless there are exactly two lists, both groups stay unfilled; the price is already
        // shown by then.
        if (PetHomeBattleManager.Instance.GetBoundsPreviewStr().Split('|') is not [var special, var ordinary]) return;

        Item1.ShowCopies(EntriesOf(special), Show);
        Item2.ShowCopies(EntriesOf(ordinary), Show);
    }

    /// <summary>
    /// The first part is not used: "1_20_5" gives goods 20 with a count of 5. An entry without
    /// exactly three parts is dropped.
    /// </summary>
    private static List<(GoodsType Goods, int Count)> EntriesOf(string list) =>
        [.. list.Split(',').Select(entry => entry.Split('_')).Where(parts => parts.Length == PartsOfEntry)
            .Select(parts => ((GoodsType)IdList.Number(parts[1]), IdList.Number(parts[2])))];

    private static void Show(CommonRewardInfoItem cell, (GoodsType Goods, int Count) entry) =>
        cell.ShowGoods(entry.Goods, entry.Count == 1 ? "" : Texts.Times(entry.Count));

    private void OnBuyBtnCallBack() => PayMgr.Instance.BuyProduct(Product, PurchaseEnterType.None, true, true);

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.PetHomeBattlePrivilegePanel);
}
