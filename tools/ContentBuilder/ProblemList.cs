using System.Collections.Concurrent;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder;

/// <summary>Collects what is wrong with files that are built side by side.</summary>
internal sealed class ProblemList(string contentFolder)
{
    private readonly ConcurrentQueue<ContentProblem> found = new();

    /// <summary>Does something with a file; a mistake in it becomes a problem that names it. False when there was one.</summary>
    public bool Try(string file, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (RecipeException error)
        {
            found.Enqueue(error.ToProblem());
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            found.Enqueue(new ContentProblem(Path.GetRelativePath(contentFolder, file).Replace('\\', '/'), 0, "", error.Message));
        }

        return false;
    }

    public void AddTo(ICollection<ContentProblem> problems)
    {
        foreach (var problem in found.Distinct().OrderBy(problem => problem.File, StringComparer.Ordinal)) problems.Add(problem);
    }
}
