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
    private static readonly char[] Digits = [.. "0123456789"];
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

        // Music takes longest and goes first. A long track needs some 300 MB meanwhile, so not every core records one. In the queue of the
        // shared threads they would wait for all levels, and be left over at the end.
        var found = new ProblemList(contentFolder);
        var open = new ConcurrentQueue<string>(names);
        var recorders = Enumerable.Range(0, Math.Max(Environment.ProcessorCount / 2, 1))
            .Select(_ => Task.Factory.StartNew(RecordOpen, default, TaskCreationOptions.LongRunning, TaskScheduler.Default)).ToArray();
        Task.WaitAll(recorders);
        found.AddTo(problems);
        DeleteOthers(names);

        void RecordOpen()
        {
            while (open.TryDequeue(out var name))
            {
                var score = Path.Combine(folder, name + ".xml");
                found.Try(score, () => BuildOne(name, score));
            }
        }
    }

    private void BuildOne(string name, string score)
    {
        var bundle = IsMusic(name) ? new BundleStore(outputFolder, Source + name[Music.Length..]) : null;
        var output = Path.Combine(outputFolder, ContentPaths.ToResource(Source + name) + SoundFile.Extension);
        var stamp = WorkFiles.Stamp(outputFolder, Source + name, MakerCode.Sounds, [score, instruments]);
        if (stamp.IsCurrent && (bundle?.IsComplete ?? File.Exists(output))) return;
        for (var variant = 1; File.Exists(FileOf(output, variant)); variant++) File.Delete(FileOf(output, variant));
        if (BuildCache.Take(stamp, outputFolder)) return;

        var markup = Cookbook.Open(contentFolder, score);
        var sounds = Enumerable.Range(0, ScoreReader.VariantsIn(markup)).Select(variant => Record(markup, variant)).ToList();
        if (bundle is null) Write(output, sounds);
        else Write(bundle, name[Music.Length..].ToLowerInvariant(), sounds[0]);
        BuildCache.Put(stamp, outputFolder, bundle?.Files ?? sounds.Select((_, variant) => FileOf(output, variant)));
    }

    private byte[] Record(Markup score, int variant)
    {
        var take = Recorder.Record(ScoreReader.Read(book.Value, score, variant));
        return SoundFile.Write(take.Sound.Left, take.Sound.Right, take.LoopStart);
    }

    private static bool IsMusic(string name) => name.StartsWith(Music, StringComparison.Ordinal);

    private static string NameOf(string folder, string file) =>
        Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');

    /// <summary>The variants of "pick" are called "pick2" and so on.</summary>
    private static string FileOf(string output, int variant) =>
        variant == 0 ? output : Path.ChangeExtension(output, null) + (variant + 1) + SoundFile.Extension;

    private static void Write(string output, List<byte[]> variants)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(output)!);
        for (var variant = 0; variant < variants.Count; variant++) File.WriteAllBytes(FileOf(output, variant), variants[variant]);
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
            var name = NameOf(folder, file);
            if (!names.Contains(name) && !names.Contains(name.TrimEnd(Digits))) File.Delete(file);
        }
    }
}
