/*
 * Runs TemplateLinter over the plain files of the content, unless a stamp shows that its inputs
 * are still those of the last run without problems. The stamp covers the files, the assets they
 * may name, the engine, this checker and the game's declarations.
 */
using Brenvale.ContentBuilder;
using System.Reflection;

namespace Brenvale.ContentChecker;

/// <summary>Checks templates, scenes, themes and data when they, the engine or a declaration that they can name changed.</summary>
public static class TemplateCheck
{
    public static void Run(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var files = PlainFiles.In(contentFolder);
        // The game counts by its declarations, not as a whole assembly like the engine, so a
        // change within a method body alone causes no new check.
        var declarations = Declarations.Describe(Assembly.Load("Brenvale.Game").GetTypes());
        string[] code = [typeof(Engine.App).Assembly.Location, typeof(TemplateCheck).Assembly.Location];
        var inputs = code.Concat(InputsOf(contentFolder, files));
        var stamp = WorkFiles.Stamp(outputFolder, "templates", MakerCode.Builder, inputs, declarations);
        if (stamp.IsCurrent) return;

        var found = new TemplateLinter(contentFolder, outputFolder).Check(files);
        foreach (var problem in found) problems.Add(problem);
        // While problems remain no stamp is saved, so the next run checks again and reports them
        // again.
        if (found.Count == 0) stamp.TrySave();
    }

    /// <summary>The files themselves, and those whose names they may mention.</summary>
    private static IEnumerable<string> InputsOf(string contentFolder, IEnumerable<string> files)
    {
        // Adding or removing one of these files can make a reference right or wrong though no
        // template changed. Folders that don't exist are skipped.
        var named = new[] { "pictures", "sounds", "texts", "models", "island", "characters", "films" }
            .Select(folder => Path.Combine(contentFolder, folder))
            .Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories));
        return files.Select(file => Path.Combine(contentFolder, file)).Concat(named);
    }
}
