using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Models.Recipes;

/// <summary>Something that a recipe says and nobody can build.</summary>
internal sealed class RecipeException(MarkupPlace place, string message) : Exception(message)
{
    public ContentProblem ToProblem() => new(place.File, place.Line, "", Message);
}
