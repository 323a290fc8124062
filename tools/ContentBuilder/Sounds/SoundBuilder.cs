/*
 * Turns each score into sound files, several at a time. Build opens the way only if there is an
 * instruments file; BuildAll lists the scores, removes outputs that no longer have one, and lets a
 * few threads take names from a shared queue. For each name, BuildOne either reuses the earlier
 * result or records the score and writes a bundle or plain files, whose list it hands to the
 * result to keep. The threads share the instrument book, the queue and the list of problems.
 */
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
    private const string Folder = "sounds";
    private const string Music = "music/";
    private readonly string contentFolder;
    private readonly string outputFolder;
    private readonly string instruments;
    private readonly Lazy<InstrumentBook> book;

    private SoundBuilder(string contentFolder, string outputFolder)
    {
        (this.contentFolder, this.outputFolder) = (contentFolder, outputFolder);
        instruments = Path.Combine(contentFolder, InstrumentBook.File);
        // Opened at the first recording, so not at all if every result is reused. Lazy lets one
        // thread do it while the others wait.
        book = new Lazy<InstrumentBook>(() => new InstrumentBook(Cookbook.Open(contentFolder, instruments)));
    }

    /// <summary>Records what changed, and takes away sounds whose score is gone.</summary>
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var builder = new SoundBuilder(contentFolder, outputFolder);
        // Without instruments nothing is recorded, and nothing old is deleted either.
        if (File.Exists(builder.instruments)) builder.BuildAll(problems);
    }

    private void BuildAll(ICollection<ContentProblem> problems)
    {
        var folder = Path.Combine(contentFolder, Folder);
        // A name is the path below the folder, with forward slashes and no extension, which
        // IsMusic and the output paths rely on. True sorts above false, so descending order puts
        // music first.
        var names = Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'))
            .Where(name => name + ".xml" != Path.GetFileName(InstrumentBook.File)).OrderByDescending(IsMusic).ToList();
        BuildResult.DeleteOthers(outputFolder, Folder, names);

        // Music takes longest and goes first. A long track needs some 300 MB meanwhile, so not every core records one. In the queue of the
        // shared threads they would wait for all levels, and be left over at the end.
        var found = new ProblemList(contentFolder);
        var open = new ConcurrentQueue<string>(names);
        // Half the processors, but at least one: 8 give 4 recorders.
        var recorders = Enumerable.Range(0, Math.Max(Environment.ProcessorCount / 2, 1))
            .Select(_ => Task.Factory.StartNew(RecordOpen, default, TaskCreationOptions.LongRunning, TaskScheduler.Default)).ToArray();
        // The caller's collection is only touched after all recorders are done, by this thread
        // alone.
        Task.WaitAll(recorders);
        found.AddTo(problems);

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
        // A sound depends on the instruments as well as on its score, so both are named as
        // sources.
        var result = new BuildResult(outputFolder, $"{Folder}/{name}", MakerCode.Sounds, [score, instruments]);
        if (result.TryReuse()) return;

        var markup = Cookbook.Open(contentFolder, score);
        // Nothing is recorded yet: music takes only the first variant, and effects run through all
        // of them once. There is at least one, so First finds it.
        var sounds = Enumerable.Range(0, ScoreReader.VariantsIn(markup)).Select(variant => Record(markup, variant));
        result.Keep(IsMusic(name) ? WriteBundle(name[Music.Length..].ToLowerInvariant(), sounds.First()) : WriteFiles(name, [.. sounds]));
    }

    private byte[] Record(Markup score, int variant)
    {
        // The score is read anew for each variant, because the choice between slashes and the
        // random draws depend on it.
        var take = Recorder.Record(ScoreReader.Read(book.Value, score, variant));
        return SoundFile.Write(take.Sound.Left, take.Sound.Right, take.LoopStart);
    }

    private static bool IsMusic(string name) => name.StartsWith(Music, StringComparison.Ordinal);

    private IReadOnlyList<string> WriteBundle(string name, byte[] sound)
    {
        var bundles = new BundleWriter(outputFolder);
        // The bundle and the one sound in it share the lower-case name that BuildOne made without
        // the "music/" in front.
        bundles.Add(name, (name + SoundFile.Extension, sound));
        return bundles.Files;
    }

    /// <summary>The variants of "pick" are called "pick2" and so on.</summary>
    private IReadOnlyList<string> WriteFiles(string name, IReadOnlyList<byte[]> variants)
    {
        var path = Path.Combine(outputFolder, ContentPaths.ToResource($"{Folder}/{name}")!);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // The first variant keeps the plain name and the second gets a 2, so the numbers run one
        // ahead of the index.
        string[] files = [.. variants.Select((_, i) => path + (i == 0 ? "" : $"{i + 1}") + SoundFile.Extension)];
        for (var i = 0; i < files.Length; i++) File.WriteAllBytes(files[i], variants[i]);
        return files;
    }
}
