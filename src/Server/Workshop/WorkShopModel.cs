using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A model that the workshop trades.</summary>
/// <param name="Id">Its row in the table of trades.</param>
/// <param name="IsOwned">Also true when the player has it from elsewhere.</param>
internal sealed record WorkShopModel(int Id, int Level, List<CBagItem> Fragments, bool IsOwned)
{
    /// <summary>The models of the present event in their order. A damaged row costs only its own model.</summary>
    public static List<WorkShopModel> All(Player player)
    {
        var rows = player.Tables.Rows<WorkShopConfig_WorkShopLevelExchange>();
        var owned = Unlocks.Of(player).Levels.ConvertAll(level => level.id);
        return [.. StoreGoods.Numbers(Season(player)?.RelateDatas, '_').Select(id => rows.Find(row => row.Id == id))
            .OfType<WorkShopConfig_WorkShopLevelExchange>()
            .Select(row => new WorkShopModel(row.Id, row.LevelID, Read(row.FragmentArry), owned.Contains(row.LevelID)))
            .Where(model => model.Fragments.Count > 0)];
    }

    /// <summary>Gives all models if this item of the diamond prices is their whole kit.</summary>
    public static void GiveBoughtKit(Player player, int item)
    {
        const int forDiamonds = 1;
        if (Season(player) is not { BuyType: forDiamonds } season || season.BuyValueId != item) return;
        foreach (var model in All(player)) Unlocks.GrantLevel(player, model.Level);
    }

    public bool IsAffordable(Player player) => Fragments.TrueForAll(part => player.Goods.Count(part.itemId) >= part.itemNum);

    public WorkShopLevel Describe(Player player) => new(Id, Level, Fragments, IsOwned ? WorkShopModelExchangeStatus.Exchanged
        : IsAffordable(player) ? WorkShopModelExchangeStatus.CanExchange : WorkShopModelExchangeStatus.UnExchange);

    private static WorkShopConfig_WorkShopActivityItem? Season(Player player) =>
        player.Tables.Rows<WorkShopConfig_WorkShopActivityItem>().Find(row => row.Id == WorkShopResData.Id);

    private static List<CBagItem> Read(string text) => [.. text.Split(',').Select(part => StoreGoods.Numbers(part, '_'))
        .Where(part => part is [> 0, > 0]).Select(part => StoreGoods.Item(part[0], part[1]))];
}
