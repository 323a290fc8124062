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
    private const string Source = "sounds/";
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
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var builder = new SoundBuilder(contentFolder, outputFolder);
        if (File.Exists(builder.instruments)) builder.BuildAll(problems);
    }

    private void BuildAll(ICollection<ContentProblem> problems)
    {
        var folder = Path.Combine(contentFolder, Source);
        var names = Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Where(file => file != instruments)
            .Select(file => NameOf(folder, file)).OrderByDescending(IsMusic).ToList();

        // Music takes longest and goes first.
        var found = new ProblemList(contentFolder);
        Parallel.ForEach(Partitioner.Create(names, loadBalance: true), name =>
        {
            var score = Path.Combine(folder, name + ".xml");
            found.Try(score, () => BuildOne(name, score));
        });
        found.AddTo(problems);
        DeleteOthers(names);
    }

    private void BuildOne(string name, string score)
    {
        var bundle = IsMusic(name) ? new BundleStore(outputFolder, Source + name[Music.Length..]) : null;
        var output = Path.Combine(outputFolder, ContentPaths.ToResource(Source + name) + SoundFile.Extension);
        var stamp = WorkFiles.Stamp(outputFolder, Source + name, MakerCode.Sounds, [score, instruments]);
        if (stamp.IsCurrent && (bundle?.IsComplete ?? File.Exists(output))) return;
        if (BuildCache.Take(stamp, outputFolder)) return;

        var take = Recorder.Record(ScoreReader.Read(book.Value, Cookbook.Open(contentFolder, score)));
        var sound = SoundFile.Write(take.Sound.Left, take.Sound.Right, take.LoopStart);
        if (bundle is null) Write(output, sound);
        else Write(bundle, name[Music.Length..].ToLowerInvariant(), sound);
        BuildCache.Put(stamp, outputFolder, bundle?.Files ?? [output]);
    }

    private static bool IsMusic(string name) => name.StartsWith(Music, StringComparison.Ordinal);

    private static string NameOf(string folder, string file) =>
        Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');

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
        BundleStore.DeleteOthers(outputFolder, Source.TrimEnd('/'), names.Where(IsMusic).Select(name => name[Music.Length..]));
        var folder = Path.Combine(outputFolder, ContentPaths.ToResource(Source)!);
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.GetFiles(folder, "*" + SoundFile.Extension, SearchOption.AllDirectories))
        {
            if (!names.Contains(NameOf(folder, file))) File.Delete(file);
        }
    }
}
