/*
 * Chains the start of a run through callbacks. Begin clears the run and draws its levels, Fetch
 * downloads the files that this device lacks, and Enter books the entry and opens the first
 * puzzle. Enter comes last so that a cancelled download costs no entry.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Starts a run: draws its levels, fetches their files, spends the entry, and only then begins to play.</summary>
internal static class CombosStart
{
    private static CombosPopManager Combos => CombosPopManager.Instance;

    private static ComBosPuzzleManager Run => ComBosPuzzleManager.Instance;

    public static void Begin()
    {
        Run.ResetData();
        Combos.DrawRun(reply =>
        {
            if (ActivityDialogs.Accept(reply)) Fetch([.. reply.Data!.challengesLevelList ?? []]);
        });
    }

    /// <summary>
    /// A retry passes the same levels, and files that have arrived meanwhile drop out of the
    /// missing ones.
    /// </summary>
    private static void Fetch(List<int> levels)
    {
        var files = levels.SelectMany(level => BundleNames.ToPlay((PuzzleName)level)).Distinct();
        var missing = files.Where(file => !AssetProvider.IsLevelDownloaded(file)).ToList();
        if (missing.Count == 0) Enter();
        else AssetProvider.DownloadMultiAsset(missing, Enter, () =>
            RequestDialogs.AskToRetry(TextId.CombosDownloadCancelled, () => Fetch(levels)));
    }

    private static void Enter() => Combos.Enter(reply =>
    {
        if (ActivityDialogs.Accept(reply, () => Combos.Query(_ => { }))) Run.StartPuzzle(Run.GetChallengeLevel());
    });
}
