using System.Collections.Concurrent;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Sounds.Instruments;
using Brenvale.ContentBuilder.Sounds.Scores;
using Brenvale.ContentBuilder.Sounds.Studio;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Sounds;

/// <summary>Plays the scores of content/sounds: effects become files of the game, music comes in bundles of its own.</summary>
public sealed class SoundBuilder
{
    private const string Source = "sounds";
    private const string Music = "music/";
    private readonly string contentFolder;
    private readonly string outputFolder;
    private readonly string instruments;
    private readonly Lazy<InstrumentBook> book;

    private SoundBuilder(string contentFolder, string outputFolder)
    {
        (this.contentFolder, this.outputFolder) = (contentFolder, outputFolder);
        instruments = Path.Combine(contentFolder, InstrumentBook.File);
        book = new Lazy<InstrumentBook>(() => new InstrumentBook(Cookbook.Open(contentFolder, instruments)));
    }

    /// <summary>Records what changed, and takes away sounds whose score is gone.</summary>
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems) =>
        new SoundBuilder(contentFolder, outputFolder).Build(problems);

    private void Build(ICollection<ContentProblem> problems)
    {
        if (!File.Exists(instruments)) return;
        var folder = Path.Combine(contentFolder, Source);
        var names = Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Where(file => file != instruments)
            .Select(file => NameOf(folder, file)).OrderByDescending(IsMusic).ToList();

        // Music takes longest and goes first.
        var found = new ConcurrentQueue<ContentProblem>();
        Parallel.ForEach(Partitioner.Create(names, loadBalance: true), name => Build(name, found));
        DeleteOthers(names);
        foreach (var problem in found.Distinct().OrderBy(problem => problem.File, StringComparer.Ordinal)) problems.Add(problem);
    }

    private void Build(string name, ConcurrentQueue<ContentProblem> problems)
    {
        var score = Path.Combine(contentFolder, Source, name + ".xml");
        var bundle = IsMusic(name) ? new BundleStore(outputFolder, $"{Source}/{name[Music.Length..]}") : null;
        var output = Path.Combine(outputFolder, ContentPaths.ToResource($"{Source}/{name}") + SoundFile.Extension);
        var stamp = WorkFiles.Stamp(outputFolder, $"{Source}/{name}", [score, instruments]);
        if (stamp.IsCurrent && (bundle?.IsComplete ?? File.Exists(output))) return;
        try
        {
            var take = Recorder.Record(ScoreReader.Read(book.Value, Cookbook.Open(contentFolder, score)));
            var sound = SoundFile.Write(take.Sound.Left, take.Sound.Right, take.LoopStart);
            if (bundle is null) Write(output, sound);
            else Write(bundle, name[Music.Length..].ToLowerInvariant(), sound);
            stamp.Save();
        }
        catch (RecipeException error)
        {
            problems.Enqueue(error.ToProblem());
        }
    }

    private static bool IsMusic(string name) => name.StartsWith(Music, StringComparison.Ordinal);

    private static string NameOf(string folder, string file) => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');

    private static void Write(string file, byte[] sound)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, sound);
    }

    private static void Write(BundleStore bundle, string name, byte[] sound)
    {
        bundle.Add(name, (name + SoundFile.Extension, sound));
        bundle.Finish();
    }

    private void DeleteOthers(List<string> names)
    {
        BundleStore.DeleteOthers(outputFolder, Source, names.Where(IsMusic).Select(name => name[Music.Length..]));
        var folder = Path.Combine(outputFolder, ContentPaths.ToResource(Source + "/")!);
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.GetFiles(folder, "*" + SoundFile.Extension, SearchOption.AllDirectories))
        {
            if (!names.Contains(NameOf(folder, file))) File.Delete(file);
        }
    }
}
