using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brenvale.Server;

/// <summary>The server's own rules: one JSON file a subject, read when first needed.</summary>
internal sealed class RuleBook(string folder, Action<string> log)
{
    private static readonly JsonSerializerOptions Lenient = new(JsonSerializerDefaults.Web)
    {
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter() },
    };

    private readonly ConcurrentDictionary<string, object> subjects = [];

    /// <summary>The rules on a subject; as a new <typeparamref name="T"/> has them when the file is missing or damaged.</summary>
    public T On<T>(string subject) where T : class, new() => (T)subjects.GetOrAdd(subject, Read<T>);

    private T Read<T>(string subject) where T : class, new()
    {
        var path = Path.Combine(folder, subject + ".json");
        if (!File.Exists(path)) return new T();
        try
        {
            using var file = File.OpenRead(path);
            return JsonSerializer.Deserialize<T>(file, Lenient) ?? new T();
        }
        catch (JsonException problem)
        {
            log($"{path} is damaged: {problem.Message}");
            return new T();
        }
    }
}
