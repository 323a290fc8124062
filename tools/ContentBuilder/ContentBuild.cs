using Brenvale.ContentBuilder.Tables;
using Brenvale.ContentBuilder.Texts;

namespace Brenvale.ContentBuilder;

/// <summary>Turns the content folder into what the game loads.</summary>
public static class ContentBuild
{
    public static int Run(string[] args)
    {
        var (source, output) = (Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
        List<ContentProblem> problems = [];
        TableBuilder.Build(source, output, problems);
        TextLinter.Check(source, problems);

        foreach (var problem in problems) Console.WriteLine(problem);
        return problems.All(problem => problem.IsGap) ? 0 : 1;
    }
}
