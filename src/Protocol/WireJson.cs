using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brenvale.Protocol;

/// <summary>Reads and writes everything that the game and its server say to each other, under the exact names of fields.</summary>
public static class WireJson
{
    /// <summary>A null where a record has none, or a missing part, is an error: whoever reads a record may rely on it.</summary>
    public static JsonSerializerOptions Options { get; } = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Reads a record; throws a <see cref="JsonException"/> when the text does not hold one.</summary>
    public static T Read<T>(ReadOnlySpan<byte> json) =>
        JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException("null instead of a record");

    /// <summary>Writes a record as UTF-8 text.</summary>
    public static byte[] Write<T>(T record) => JsonSerializer.SerializeToUtf8Bytes(record, Options);

    /// <summary>
    /// Works out ahead how requests are written, which takes some milliseconds for the first one of each type. May run on any thread.
    /// </summary>
    public static void PrepareRequests()
    {
        foreach (var type in typeof(WireJson).Assembly.GetTypes())
        {
            var isRequest = type is { IsInterface: false, IsGenericType: false } && type.Name.Contains("Req", StringComparison.Ordinal);
            if (isRequest) Options.GetTypeInfo(type);
        }
    }
}
