namespace Brenvale.Game.Assets;

/// <summary>Downloads single bundles and, one after another, those of a level; raises the provider's signals about them.</summary>
internal sealed class LevelDownloads(AssetBundleStorage catalogue)
{
    // Two levels may wait for the same character.
    private readonly Dictionary<string, List<PuzzleName>> waitingLevels = [];

    /// <summary>True when the bundle is being downloaded afterwards.</summary>
    public bool StartBundle(string name, PuzzleName level)
    {
        if (waitingLevels.TryGetValue(name, out var levels))
        {
            if (!levels.Contains(level)) levels.Add(level);
            return true;
        }

        if (AssetProvider.IsLevelDownloaded(name)) return false;
        waitingLevels[name] = [level];
        catalogue.DownloadLevel(name);
        BrenAssetBundleManager.DownloadAssetBundle(name, isFound => FinishComplete(name, isFound), progress => SetProgress(name, progress));
        return true;
    }

    /// <summary>Starts the level's first missing bundle; false when none is missing.</summary>
    public bool StartNext(PuzzleName level) => BundlesOf(level).Any(name => StartBundle(name, level));

    private IEnumerable<string> BundlesOf(PuzzleName level) =>
        BundleNames.ToShow(level).Where(catalogue.IsExistBundle).Concat(BundleNames.ToPlay(level));

    private void FinishComplete(string name, bool isFound)
    {
        waitingLevels.Remove(name, out var levels);
        if (isFound) catalogue.SetLevelDownloaded(name);
        else catalogue.RemoveLevelFromInProgress(name);

        foreach (var level in levels!)
        {
            if (!isFound) AssetProvider.DownloadFailed.Raise(level);
            else if (level == PuzzleName.None || !StartNext(level)) AssetProvider.DownloadFinished.Raise(level);
        }
    }

    private void SetProgress(string name, float progress)
    {
        catalogue.SetProgress(name, progress);
        foreach (var level in waitingLevels[name].ToArray())
        {
            var figure = level == PuzzleName.None ? progress : ProgressOf(level);
            if (figure > 0) AssetProvider.DownloadProgressed.Raise(figure, level);
        }
    }

    private float ProgressOf(PuzzleName level) =>
        BundlesOf(level).Where(name => name != BundleNames.Character(level)).Average(catalogue.GetProgress);
}
