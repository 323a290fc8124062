using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>Frees space: finds the downloaded levels that may go, then deletes them, one level a frame. Card pictures stay.</summary>
public sealed class DeleteResourceManager : KeptSingleton<DeleteResourceManager>
{
    private const int MaxTextureNum = 3;

    private readonly List<PuzzleName> found = [];
    private Routine? measuring;
    private Routine? deleting;
    private int deleted;

    /// <summary>Raised after each level with its name, the number deleted so far and the total.</summary>
    public Signal<string, int, int> FileDeleted { get; } = new();

    /// <summary>Raised with the number deleted so far and the total.</summary>
    public Signal<int, int> Cancelled { get; } = new();

    /// <summary>Raised with true when measuring has ended.</summary>
    public Signal<bool> SizeKnown { get; } = new();

    public void Init()
    {
        deleting?.Stop();
        StopCalculateFileInfo();
    }

    public int GetNeedDeleteModelCount() => found.Count;

    public bool GetInCalculate() => measuring is { IsDone: false };

    public void StartCalculateFileInfo()
    {
        if (GetInCalculate() || deleting is { IsDone: false }) return;
        found.Clear();
        measuring = StartRoutine(Measure());
    }

    public void StopCalculateFileInfo()
    {
        measuring?.Stop();
        found.Clear();
    }

    /// <summary>Deletes the levels that the last measuring found.</summary>
    public void DeleteModelFile()
    {
        if (deleting is { IsDone: false }) return;
        deleted = 0;
        deleting = StartRoutine(Delete([.. found]));
    }

    public void CancelDelete()
    {
        deleting?.Stop();
        Cancelled.Raise(deleted, found.Count);
    }

    /// <summary>The levels that are never deleted: those of the installed game, and that of the player's own world.</summary>
    public List<PuzzleName> GetMyLocalPuzzleNameList() =>
        [.. AssetProvider.Instance.PuzzleLocalList.Union([PlayerWorldManager.Instance.GetCurrentPlayerWorldPuzzleName()])];

    private static IEnumerable<string> BundlesOf(PuzzleName level) =>
        Enumerable.Range(0, MaxTextureNum).Select(index => BundleNames.Part(level, index)).Prepend(BundleNames.Scene(level));

    private IEnumerator Measure()
    {
        yield return null;
        foreach (var level in Enum.GetValues<PuzzleName>().Except(GetMyLocalPuzzleNameList()).Where(AssetProvider.IsLevelDownloaded))
        {
            if (BundlesOf(level).Any(DatabaseAssetBundle.BundleExist)) found.Add(level);
            yield return null;
        }

        measuring!.Stop();
        SizeKnown.Raise(true);
    }

    private IEnumerator Delete(PuzzleName[] levels)
    {
        foreach (var level in levels)
        {
            foreach (var name in BundlesOf(level))
            {
                AssetProvider.Instance.SetLevelNoDownload(name);
                AssetBundleManager.Instance.UnloadAssetBundle(name, force: true);
                DatabaseAssetBundle.DeleteBundle(name);
            }

            FileDeleted.Raise(level.ToString(), ++deleted, levels.Length);
            yield return null;
        }
    }
}
