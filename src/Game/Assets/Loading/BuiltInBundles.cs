using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>Copies the bundles that come with the installed game into the local cache.</summary>
internal static class BuiltInBundles
{
    private const string CopiedVersionKey = "currentHotUpdateVersion";
    private const string CopiedBuildKey = "builtInBundleVersions";

    public static string FileOf(string name) => Path.Combine(App.Current.Files.Content ?? "", BundleList.Folder, name);

    /// <summary>Does nothing when this build's files are there already. A copy that failed is tried again at the next start.</summary>
    public static void CopyToDownloadFolder(AssetBundleStorage catalogue)
    {
        var settings = App.Current.Get<Settings>();
        var names = catalogue.LevelsInBuild.ToList();
        var build = string.Join('_', names.Select(catalogue.GetVersion));
        var isCopied = settings.GetInt(CopiedVersionKey) == HotUpdateVersion.CurrentHotUpdateVersion;
        if (isCopied && settings.GetText(CopiedBuildKey) == build && names.TrueForAll(DatabaseAssetBundle.BundleExist)) return;

        settings.Delete(CopiedVersionKey);
        if (names.Count(Copy) < names.Count) return;
        settings.Set(CopiedVersionKey, HotUpdateVersion.CurrentHotUpdateVersion);
        settings.Set(CopiedBuildKey, build);
    }

    private static bool Copy(string name)
    {
        var error = DatabaseAssetBundle.Read(FileOf(name)) is { } bytes
            ? DatabaseAssetBundle.Save(DatabaseAssetBundle.GetPathAssetBundle(name), bytes)
            : $"The installed game lacks the bundle {name}.";
        if (error is not null) Log.Warning(error);
        return error is null;
    }
}
