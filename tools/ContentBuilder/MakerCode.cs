using System.Reflection;

namespace Brenvale.ContentBuilder;

/// <summary>
/// The versions of the code behind each kind of result, which change with that code alone: a new rule for levels leaves pictures and
/// sounds as they are.
/// </summary>
internal static class MakerCode
{
    public static string Models { get; } = Of("Files", "Models");

    public static string Pictures { get; } = Of("Files", "Models", "Pictures");

    public static string Levels { get; } = Of("Files", "Models", "Pictures", "Levels");

    public static string Jigsaws { get; } = Of("Files", "Models", "Pictures", "Jigsaws");

    public static string Sounds { get; } = Of("Files", "Sounds");

    public static string Characters { get; } = Of("Files", "Models", "Pictures", "Sounds", "Characters");

    public static string Pets { get; } = Of("Files", "Models", "Pets");

    public static string Island { get; } = Of("Files", "Models", "Pictures", "Island");

    public static string Films { get; } = Of("Files", "Pictures", "Sounds", "Films");

    /// <summary>Of all that the builder does.</summary>
    public static string Builder { get; } = Of("Builder", "Files", "Sounds");

    private static string Of(params string[] parts) => string.Concat(
        typeof(MakerCode).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Where(data => parts.Contains(data.Key))
            .Select(data => data.Value));
}
