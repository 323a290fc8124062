using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// Reads requests like <see cref="WireJson"/>, and also refuses a null in a list, so that no handler has to look for one.
/// </summary>
internal static class RequestJson
{
    public static JsonSerializerOptions Options { get; } = new(WireJson.Options)
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RefuseNullItems } },
    };

    private static void RefuseNullItems(JsonTypeInfo type)
    {
        if (type is not { Kind: JsonTypeInfoKind.Enumerable, ElementType.IsValueType: false }) return;
        type.OnDeserialized = static list =>
        {
            if (((IEnumerable)list).Cast<object?>().Contains(null)) throw new JsonException("null in a list");
        };
    }
}
