using System.Collections.Concurrent;
using System.Xml;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder;

/// <summary>Collects what is wrong with files that are built side by side.</summary>
internal sealed class ProblemList(string contentFolder)
{
    private readonly ConcurrentQueue<ContentProblem> found = new();

    /// <summary>Does something with a file; whatever goes wrong becomes a problem that names it. False when there was one.</summary>
    public bool Try(string file, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error)
        {
            found.Enqueue(ToProblem(file, error));
            return false;
        }
    }

    /// <summary>All problems in the order of their files.</summary>
    public IEnumerable<ContentProblem> All => found.Distinct().OrderBy(problem => problem.File, StringComparer.Ordinal);

    public void AddTo(ICollection<ContentProblem> problems)
    {
        foreach (var problem in All) problems.Add(problem);
    }

    private ContentProblem ToProblem(string file, Exception error) => error switch
    {
        AggregateException { InnerException: { } first } => ToProblem(file, first),
        RecipeException mistake => mistake.ToProblem(),
        InvalidDataException or FormatException or XmlException => Describe(file, error.Message),
        IOException or UnauthorizedAccessException => Describe(file, error.Message),

        // A fault of the builder itself; whoever mends it needs to know where it happened.
        _ => Describe(file, error.ToString()),
    };

    private ContentProblem Describe(string file, string message) =>
        new(Path.GetRelativePath(contentFolder, file).Replace('\\', '/'), 0, "", message);
}
