using Brenvale.ContentBuilder;

namespace Brenvale.ContentChecker;

/// <summary>
/// Checks what the content names of the game's code. The content is made without that code, so that both can be built at the same time.
/// </summary>
internal static class ContentCheck
{
    /// <param name="source">The content as it is written.</param>
    /// <param name="output">The content as the game loads it.</param>
    public static int Run(string source, string output)
    {
        var stamp = WorkFiles.Stamp(
            output, "checked", MakerCode.Builder, CodeFiles, FolderListing.Of(source, output) + TemplateCheck.DescribeCode());
        if (stamp.IsCurrent) return 0;

        List<ContentProblem> problems = [];
        TemplateCheck.Run(source, output, problems);
        HolderLinter.Check(source, problems);
        foreach (var problem in problems) Console.WriteLine(problem);
        if (problems.Count > 0) return 1;
        stamp.Save();
        return 0;
    }

    private static IEnumerable<string> CodeFiles => [typeof(Engine.App).Assembly.Location, typeof(ContentCheck).Assembly.Location];
}
