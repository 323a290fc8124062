using Brenvale.ContentBuilder;
using System.Reflection;

namespace Brenvale.ContentChecker;

/// <summary>Checks templates, scenes, themes and data when they, the engine or a declaration that they can name changed.</summary>
public static class TemplateCheck
{
    private static readonly Lazy<string> GameDeclarations = new(() => Declarations.Describe(Assembly.Load("Brenvale.Game").GetTypes()));

    public static void Run(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var files = PlainFiles.In(contentFolder);
        var stamp = WorkFiles.Stamp(outputFolder, "templates", MakerCode.Builder, InputsOf(contentFolder, files), DescribeCode());
        if (stamp.IsCurrent) return;

        var found = new TemplateLinter(contentFolder, outputFolder).Check(files);
        foreach (var problem in found) problems.Add(problem);
        if (found.Count == 0) stamp.Save();
    }

    /// <summary>Changes when a declaration of the game changes that templates can name.</summary>
    public static string DescribeCode() => GameDeclarations.Value;

    private static IEnumerable<string> InputsOf(string contentFolder, IEnumerable<string> files)
    {
        var named = new[] { "pictures", "sounds", "texts", "models", "characters", "films" }
            .Select(folder => Path.Combine(contentFolder, folder))
            .Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories));
        return [typeof(Engine.App).Assembly.Location, .. files.Select(file => Path.Combine(contentFolder, file)), .. named];
    }
}
