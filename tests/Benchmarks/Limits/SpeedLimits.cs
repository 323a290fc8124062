namespace Brenvale.Benchmarks.Limits;

/// <summary>Measures the speed limits that need no window, and prints each figure beside its limit.</summary>
internal static class SpeedLimits
{
    private static readonly OrderedDictionary<string, Func<IEnumerable<Figure>>> Groups = new()
    {
        ["login"] = LoginLoading.Figures,
        ["downloads"] = DownloadCost.Figures,
        ["tabs"] = HomeTabs.Figures,
        ["lists"] = LevelLists.Figures,
        ["slides"] = CharacterShow.Figures,
        ["gallery"] = CharacterGallery.Figures,
        ["store"] = StoreScreen.Figures,
        ["rows"] = RecycledRows.Figures,
    };

    /// <summary>Measures the named groups, or all without a name; true when every limit is kept.</summary>
    public static bool Run(string[] names)
    {
        if (names.FirstOrDefault(name => !Groups.ContainsKey(name)) is { } unknown)
        {
            Console.Error.WriteLine($"There is no group {unknown}. Choose from: {string.Join(' ', Groups.Keys)}");
            return false;
        }

        var isKept = true;
        foreach (var figure in Groups.Where(group => names is [] || names.Contains(group.Key)).SelectMany(group => group.Value()))
        {
            Console.WriteLine(figure);
            isKept &= !figure.IsMissed;
        }

        return isKept;
    }
}
