namespace Brenvale.Engine;

/// <summary>
/// Where a file of the content folder is found by the game: templates/UI/Shop/row.xml is the resource "prefab/UI/Shop/row".
/// </summary>
public static class ContentPaths
{
    private static readonly (string Folder, string Resources)[] Table =
    [
        ("templates/", "prefab/"),
        ("scenes/", "scenes/"),
        ("theme/", "theme/"),
        ("fonts/", "fonts/"),
        ("shaders/", "shaders/"),
        ("sounds/", "Sound/"),
        ("tables/", "ExcelData/"),
        ("pictures/", ""),
        ("data/", ""),
    ];

    /// <summary>The place in the built content of a file of the content folder, or null when the game does not load it by path.</summary>
    public static string? ToResource(string file)
    {
        foreach (var (folder, resources) in Table)
        {
            if (file.StartsWith(folder, StringComparison.Ordinal)) return resources + file[folder.Length..];
        }

        return null;
    }

    /// <summary>The file that a template, scene or theme file was made from; other paths come back as they are.</summary>
    public static string ToSource(string resource)
    {
        foreach (var (folder, resources) in Table)
        {
            if (resources.Length > 0 && resource.StartsWith(resources, StringComparison.Ordinal))
                return folder + resource[resources.Length..];
        }

        return resource;
    }
}
