/*
 * Turns the rewards of a claimed mail into entries of the player's goods. Book walks the key and
 * value pairs that Rewards finds, lets TypeOf translate each key into a goods type, and skips
 * pairs with an unknown key or without a positive whole count.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Brenvale.Server;

/// <summary>Books what a claimed mail grants, so that the goods that the game then shows exist.</summary>
internal static class MailRewards
{
    private const int RepairMail = 4;

    /// <summary>Goods that the game also knows by the name under which it stores them.</summary>
    private static readonly Dictionary<string, int> StoredGoods = new()
    {
        ["bren_diamond"] = Goods.Diamond,
        ["bren_coin"] = Goods.Coin,
        ["TipsNum"] = Goods.Tip,
        ["UpstairDelayGoods"] = Goods.Delay,
    };

    public static void Book(Player player, JsonObject message)
    {
        var repair = (int?)message["type"] == RepairMail;
        foreach (var (key, value) in Rewards(message))
        {
            if (TypeOf(key) is not { } type || !int.TryParse(value?.ToString(), CultureInfo.InvariantCulture, out var count) || count <= 0)
                continue;

            // A repair mail states the count to end up with, capped at the ledger's limit; other
            // mails add to what is there.
            if (repair)
                player.Goods.Set(type, Math.Min(count, GoodsLedger.Most));
            else
                player.Goods.Add(type, count);
        }
    }

    /// <summary>
    /// An itemsList wins over items, and its objects are flattened into one sequence.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, JsonNode?>> Rewards(JsonObject message) =>
        message["itemsList"] is JsonArray list ? list.OfType<JsonObject>().SelectMany(item => item) : message["items"] as JsonObject ?? [];

    private static int? TypeOf(string key)
    {
        if (StoredGoods.TryGetValue(key, out var stored)) return stored;
        // The number after the last underscore is the type: item_3_12 gives 12.
        return key.StartsWith("item_") && int.TryParse(key[(key.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture, out var type)
            ? type
            : null;
    }
}
