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
            if (!int.TryParse(value?.ToString(), CultureInfo.InvariantCulture, out var count)) continue;
            if (!repair && IdIn(key, "char_") is { } character) Character.Find(player, character)?.Grant(form: count);
            if (TypeOf(key) is not { } type) continue;

            // Only a repair of a stored value can leave nothing.
            if (count <= 0 && !(repair && StoredGoods.ContainsKey(key))) continue;

            if (repair)
                player.Goods.Set(type, Math.Clamp(count, 0, GoodsLedger.Most));
            else
                player.Goods.Add(type, count);
        }
    }

    private static IEnumerable<KeyValuePair<string, JsonNode?>> Rewards(JsonObject message) =>
        message["itemsList"] is JsonArray list ? list.OfType<JsonObject>().SelectMany(item => item) : message["items"] as JsonObject ?? [];

    private static int? TypeOf(string key) => StoredGoods.TryGetValue(key, out var stored) ? stored : IdIn(key, "item_");

    private static int? IdIn(string key, string prefix) => key.StartsWith(prefix, StringComparison.Ordinal)
        && int.TryParse(key[(key.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture, out var id) ? id : null;
}
