using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brenvale.Game.Tests.Sessions;

/// <summary>A field in which a manager keeps a plain value or a list of them.</summary>
/// <param name="Name">As in "PuzzleManager.IsReplay".</param>
internal sealed record ManagerField(string Name, object Owner, FieldInfo Field)
{
    private static readonly JsonSerializerOptions options = new()
    {
        Converters = { new JsonStringEnumConverter() },
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    /// <summary>The value as it stands in the lists of this folder.</summary>
    public string Text
    {
        get => JsonSerializer.Serialize(Field.GetValue(Owner), Field.FieldType, options);
        set => Field.SetValue(Owner, JsonSerializer.Deserialize(value, Field.FieldType, options));
    }

    public static bool Fits(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string)
        || (type.IsGenericType && type.Namespace!.StartsWith("System", StringComparison.Ordinal)
            && (type.IsValueType ? Nullable.GetUnderlyingType(type) is not null : type.GetInterface("IEnumerable") is not null)
            && type.GetGenericArguments().All(Fits));
}
