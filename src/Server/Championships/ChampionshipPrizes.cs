/*
 * Draws the contents of reward boxes and pays rewards out. Fill settles the draw and returns it as
 * data, and Pay gives exactly the items in that data, so the same object must be paid and shown. A
 * second Fill would draw other contents. Describe lists the closed boxes as goods and draws
 * nothing.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Fills rewards: their boxes are drawn once, and pay what the player then sees in them.</summary>
internal sealed class ChampionshipPrizes(Player player, int character)
{
    public const int Box = 117;

    private const int Percent = 100;

    private readonly ChampionshipRules rules = ChampionshipRules.Of(player);

    public ChampionshipsAutoRewardData Fill(int boxes, Dictionary<int, int> goods) => new()
    {
        boxDataList = [.. Enumerable.Range(0, boxes).Select(_ => new ChampionshipsBoxData(Box, FillBox()))],
        goodsItemList = ListOf(goods),
    };

    /// <summary>What a reward holds, with its boxes closed.</summary>
    public static List<CBagItem> Describe(int boxes, Dictionary<int, int> goods) => [StoreGoods.Item(Box, boxes), .. ListOf(goods)];

    public static void Pay(ChampionshipsAutoRewardData reward, Bill bill)
    {
        foreach (var item in reward.goodsItemList.Concat(reward.boxDataList.SelectMany(box => box.boxRewardList)))
            bill.Give(item.itemId, item.itemNum);
    }

    private static List<CBagItem> ListOf(Dictionary<int, int> goods) => [.. goods.Select(each => StoreGoods.Item(each.Key, each.Value))];

    private List<CBagItem> FillBox()
    {
        // Equal materials are merged: draws of 7, 7 and 9 become two of 7 and one of 9.
        List<CBagItem> items = [.. Enumerable.Range(0, rules.Box.Materials).Select(_ => DrawMaterial()).CountBy(material => material)
            .Select(each => StoreGoods.Item(each.Key, each.Value))];
        if (rules.Box.Coins > 0) items.Add(StoreGoods.Item(Goods.Coin, rules.Box.Coins));
        // Next gives 0 to 99, so a chance of 10 wins on 0 to 9, and 0 never wins.
        if (PieceOf(character) is > 0 and var piece && player.Random.Next(Percent) < rules.Box.PieceChance)
            items.Add(StoreGoods.Item(piece, 1));
        return items;
    }

    private int PieceOf(int id) =>
        Character.Numbers(player.Tables.Rows<Charactors_Charactor>().Find(row => row.Id == id)?.NormalUnlockType ?? "").FirstOrDefault();

    private int DrawMaterial()
    {
        // Subtracts weights until the number drops below 0. With weights 5 and 3, a draw of 6
        // leaves 1, then -2, and picks the second. At least one weight must be positive, or First
        // throws.
        var drawn = player.Random.Next(rules.Box.Weights.Values.Sum());
        return rules.Box.Weights.First(each => (drawn -= each.Value) < 0).Key;
    }
}
