using System.Reflection;

namespace Brenvale.ContentBuilder;

/// <summary>
/// The versions of the code behind each kind of result, which change with that code alone: a new rule for levels leaves pictures and
/// sounds as they are.
/// </summary>
internal static class MakerCode
{
    public static string Models { get; } = Of("Shared", "Models");

    public static string Pictures { get; } = Of("Shared", "Models", "Pictures");

    public static string Levels { get; } = Of("Shared", "Models", "Pictures", "Levels");

    public static string Jigsaws { get; } = Of("Shared", "Models", "Pictures", "Jigsaws");

    public static string Sounds { get; } = Of("Shared", "Sounds");

    public static string Characters { get; } = Of("Shared", "Models", "Pictures", "Sounds", "Characters");

    public static string Pets { get; } = Of("Shared", "Models", "Pets");

    public static string Island { get; } = Of("Shared", "Models", "Pictures", "Island");

    public static string Films { get; } = Of("Shared", "Pictures", "Sounds", "Films");

    /// <summary>Of all that the builder does.</summary>
    public static string Builder { get; } = Of("Builder", "Shared");

    private static string Of(params string[] parts) => string.Concat(
        typeof(MakerCode).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Where(data => parts.Contains(data.Key))
            .Select(data => data.Value));
}
