namespace Brenvale.Server;

/// <summary>Runs the game server by itself: dotnet run --project src/Server.</summary>
internal static class ServerProgram
{
    private static void Main() => Console.WriteLine("Brenvale game server");
}
