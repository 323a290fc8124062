namespace Brenvale.ContentBuilder;

/// <summary>Turns the content folder into what the game loads.</summary>
public static class ContentBuild
{
    public static int Run(string[] args)
    {
        Console.WriteLine($"content: {args[0]} -> {args[1]}");
        return 0;
    }
}
