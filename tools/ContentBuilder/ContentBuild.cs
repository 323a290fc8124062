/*
 * Runs the whole content build from a source folder to an output folder, and returns 0 for success
 * and 1 for errors. Run takes the lock, stops early if the stamp of the last build still fits, and
 * otherwise calls BuildAll and saves a new stamp. BuildAll runs the steps in parallel, then copies
 * the plain files and writes the bundle index, and finally reports the problems. Gaps are listed
 * in a file and do not fail the build.
 */
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Characters;
using Brenvale.ContentBuilder.Films;
using Brenvale.ContentBuilder.Island;
using Brenvale.ContentBuilder.Jigsaws;
using Brenvale.ContentBuilder.Levels;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Pets;
using Brenvale.ContentBuilder.Pictures;
using Brenvale.ContentBuilder.Sounds;
using Brenvale.ContentBuilder.Tables;
using Brenvale.ContentBuilder.Texts;
using Brenvale.TableGenerator.Schema;

namespace Brenvale.ContentBuilder;

/// <summary>Turns the content folder into what the game loads.</summary>
public static class ContentBuild
{
    /// <summary>They run side by side; those that take long begin first.</summary>
    private static readonly Action<string, string, ICollection<ContentProblem>>[] Steps =
    [
        SoundBuilder.Build,
        LevelBuilder.Build,
        PictureBuilder.Build,
        FilmBuilder.Build,
        JigsawBuilder.Build,
        CharacterBuilder.Build,
        IslandBuilder.Build,
        BuildTables,
        (source, _, problems) => TextLinter.Check(source, problems),
        ModelBuilder.Build,
        PetBuilder.Build,
    ];

    private static string[] CodeFiles => [typeof(Engine.App).Assembly.Location, typeof(TableSchema).Assembly.Location];

    public static int Run(string[] args)
    {
        var (source, output) = (Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
        using var alone = WorkFiles.Lock(output);
        Directory.CreateDirectory(output);
        // Listed before the build, so that a source file changed while it runs makes the saved
        // stamp differ from the next listing.
        var inputs = FolderListing.Of(source);
        if (StampOf(inputs, output).IsCurrent) return 0;

        // No stamp is saved after errors, so the next run builds again and reports them anew.
        if (!BuildAll(source, output)) return 1;
        // Made afresh, because the stamp also covers the output folder, which the build has just
        // changed.
        StampOf(inputs, output).TrySave();
        return 0;
    }

    /// <summary>Most builds follow a change of code alone; this stamp lets them skip every step without reading the content.</summary>
    private static InputStamp StampOf(string inputs, string output) =>
        WorkFiles.Stamp(output, "all", MakerCode.Builder, CodeFiles, inputs + FolderListing.Of(output));

    private static bool BuildAll(string source, string output)
    {
        // Each step has a list of its own, so the steps need no lock between them. The list is put
        // in its slot before the step is called, so what a step found before it threw is still
        // reported.
        var found = new List<ContentProblem>[Steps.Length];
        var failures = new ProblemList(source);
        BuildProgress.Start();
        Parallel.For(0, Steps.Length, i => failures.Try(source, () => Steps[i](source, output, found[i] = [])));
        BuildProgress.End();
        failures.Try(source, () => PlainFiles.Copy(source, output));
        // Must follow the parallel steps, which write the bundles.
        failures.Try(source, () => BundleIndex.Write(output));
        BuildCache.ForgetUnused();

        var all = found.SelectMany(problems => problems).Concat(failures.All).ToLookup(problem => problem.IsGap);
        // Problems are records and equal by value, so the same one found by two steps is printed
        // once.
        foreach (var problem in all[false].Distinct()) Console.WriteLine(problem);
        if (all[true].Any()) ListGaps(all[true], WorkFiles.PathOf(output, "to-do.txt"));
        return !all[false].Any();
    }

    private static void BuildTables(string source, string output, ICollection<ContentProblem> problems)
    {
        TableBuilder.Build(source, output, problems);
        // The rows are checked if the tables gave nothing worse than gaps, which includes no
        // problems at all. The list is this step's own, so errors of other steps do not matter
        // here.
        if (problems.All(problem => problem.IsGap)) LevelRowLinter.Check(source, problems);
    }

    private static void ListGaps(IEnumerable<ContentProblem> gaps, string file)
    {
        File.WriteAllLines(file, gaps.Select(gap => gap.ToString()));
        Console.WriteLine($"content: {gaps.Count()} texts and pictures are still to be made; {file} lists them");
    }
}
