namespace Brenvale.Game.Tests.KillPlay;

/// <summary>One worker's share of many kills. Workers take different scenes, so each scene is rehearsed once.</summary>
internal sealed class LongKillPlay(IReadOnlyList<KillScene> scenes, int kills, int worker, int workers)
{
    /// <summary>Prints a line for each scene and each finding; false after any finding.</summary>
    public bool Run()
    {
        var findings = 0;
        foreach (var (index, scene) in scenes.Index().Where(scene => scene.Index % workers == worker))
        {
            List<string> outcomes = [];
            var trial = new Lazy<KillTrial>(() => new(scene));
            for (var kill = index; kill < kills; kill += scenes.Count) outcomes.Add(Kill(trial, scene));
            findings += outcomes.Count(outcome => outcome == "failed");
            var counts = outcomes.CountBy(outcome => outcome).Select(count => $"{count.Value} {count.Key}");
            Console.WriteLine($"{scene.Name}: {outcomes.Count} kills ({string.Join(", ", counts)})");
        }

        return findings == 0;
    }

    private static string Kill(Lazy<KillTrial> trial, KillScene scene)
    {
        try
        {
            return trial.Value.Kill(Random.Shared);
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            Console.WriteLine($"FINDING in \"{scene.Name}\": {fault.Message}");
            return "failed";
        }
        finally
        {
            FailOnGameFaultsAttribute.Forget();
        }
    }
}
