namespace Brenvale.ContentBuilder;

/// <summary>Finds the content folder for tools that are given only a recipe.</summary>
internal static class ContentFolder
{
    public static string Above(string recipe)
    {
        var folder = Path.GetDirectoryName(recipe);
        while (folder is not null && Path.GetFileName(folder) != "content") folder = Path.GetDirectoryName(folder);
        return folder ?? throw new InvalidDataException($"{recipe} lies in no folder named content");
    }
}
