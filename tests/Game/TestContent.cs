namespace Brenvale.Game.Tests;

/// <summary>The built content of the game.</summary>
internal static class TestContent
{
    public static string Folder { get; } = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../content"));
}
