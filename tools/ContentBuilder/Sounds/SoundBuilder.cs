using System.Collections.Concurrent;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Sounds.Instruments;
using Brenvale.ContentBuilder.Sounds.Scores;
using Brenvale.ContentBuilder.Sounds.Studio;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Sounds;

/// <summary>Plays the scores of content/sounds: effects become files of the game, music comes in bundles of its own.</summary>
public static class SoundBuilder
{
    private const string Source = "sounds";
    private const string Music = "music/";

    /// <summary>Records what changed, and takes away sounds whose score is gone.</summary>
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var folder = Path.Combine(contentFolder, Source);
        var instruments = Path.Combine(contentFolder, InstrumentBook.File);
        if (!File.Exists(instruments)) return;

        var scores = Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Where(file => file != instruments)
            .ToDictionary(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'));
        var book = new Lazy<InstrumentBook>(() => new InstrumentBook(Cookbook.Open(contentFolder, instruments)));
        var found = new ConcurrentQueue<ContentProblem>();
        // Music takes longest: it goes first.
        var order = scores.OrderByDescending(score => score.Key.StartsWith(Music, StringComparison.Ordinal)).ToList();
        Parallel.ForEach(Partitioner.Create(order, loadBalance: true), score =>
        {
            try
            {
                BuildOne(score.Key, score.Value);
            }
            catch (RecipeException error)
            {
                found.Enqueue(error.ToProblem());
            }
        });
        DeleteOthers(outputFolder, scores.Keys);
        foreach (var problem in found.Distinct().OrderBy(problem => problem.File, StringComparer.Ordinal)) problems.Add(problem);

        void BuildOne(string name, string file)
        {
            var bundle = name.StartsWith(Music, StringComparison.Ordinal) ? new BundleStore(outputFolder, $"{Source}/{name[Music.Length..]}") : null;
            var output = FileOf(outputFolder, name);
            var stamp = WorkFiles.Stamp(outputFolder, $"{Source}/{name}", [file, instruments]);
            if (stamp.IsCurrent && (bundle?.IsComplete ?? File.Exists(output))) return;

            var take = Recorder.Record(ScoreReader.Read(book.Value, Cookbook.Open(contentFolder, file)));
            var sound = SoundFile.Write(take.Sound.Left, take.Sound.Right, take.LoopStart);
            if (bundle is null) Write(output, sound);
            else WriteBundle(bundle, name[Music.Length..].ToLowerInvariant(), sound);
            stamp.Save();
        }
    }

    private static string FileOf(string outputFolder, string name) =>
        Path.Combine(outputFolder, ContentPaths.ToResource($"{Source}/{name}") + SoundFile.Extension);

    private static void Write(string file, byte[] sound)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, sound);
    }

    private static void WriteBundle(BundleStore bundle, string name, byte[] sound)
    {
        bundle.Add(name, (name + SoundFile.Extension, sound));
        bundle.Finish();
    }

    private static void DeleteOthers(string outputFolder, ICollection<string> scores)
    {
        var kept = scores.Select(name => Path.GetFullPath(FileOf(outputFolder, name))).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(outputFolder, "*" + SoundFile.Extension, SearchOption.AllDirectories))
        {
            if (!kept.Contains(Path.GetFullPath(file))) File.Delete(file);
        }

        var music = scores.Where(name => name.StartsWith(Music, StringComparison.Ordinal)).Select(name => name[Music.Length..]);
        BundleStore.DeleteOthers(outputFolder, Source, music);
    }
}
