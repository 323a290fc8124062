using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Store;

/// <summary>A product that was bought or restored.</summary>
/// <param name="Answer">The kit's whole answer.</param>
internal sealed record Purchase(string Id, int Status, string Answer)
{
    public PayProductEnum Product => PayMgr.Instance.GetProductIdEnumByProductId(Id);

    public PlayerHierarchy_Product Row => ProductTable.Find(Id) ?? new();

    public bool IsRestore => Status == PayStatus.Restored;

    /// <summary>Gives the goods that the product's row lists.</summary>
    public void GiveGoods(int scene = 0)
    {
        foreach (var (type, count) in GoodItemsManager.Instance.ParseGoodsTeamByIdToDic(Row.RewardID))
            StoreServices.AddLocally(type, count, scene);
    }
}
