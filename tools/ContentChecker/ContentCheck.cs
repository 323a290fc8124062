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
        // Editors and "dotnet watch" build each project by itself, so that nobody has made the content yet.
        if (ContentBuild.Run([source, output]) != 0) return 1;
        using var alone = WorkFiles.Lock(output);
        List<ContentProblem> problems = [];
        TemplateCheck.Run(source, output, problems);
        HolderLinter.Check(source, problems);
        foreach (var problem in problems) Console.WriteLine(problem);
        return problems.Count == 0 ? 0 : 1;
    }
}
