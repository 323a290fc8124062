using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brenvale.Game.Store;

/// <summary>A JSON answer of the purchase kit. Every member is read as text; one that is missing is empty.</summary>
internal readonly struct KitMessage(JsonNode? node)
{
    public bool IsObject => node is JsonObject;

    public int Status => (int)Number("status");

    /// <summary>The elements, if this is an array.</summary>
    public List<KitMessage> Items => node is JsonArray items ? [.. items.Select(item => new KitMessage(item))] : [];

    public List<KitMessage> Results => new KitMessage((node as JsonObject)?["result"]).Items;

    public string this[string member] => (node as JsonObject)?[member]?.ToString() ?? "";

    public static KitMessage Parse(string text)
    {
        try
        {
            return new KitMessage(text == "" ? null : JsonNode.Parse(text));
        }
        catch (JsonException)
        {
            return default;
        }
    }

    /// <summary>0 when the member is no whole number.</summary>
    public long Number(string member) => long.TryParse(this[member], CultureInfo.InvariantCulture, out var number) ? number : 0;
}
