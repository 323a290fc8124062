namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>What shapes need besides their own values.</summary>
/// <param name="Random">Gives the same numbers in every build.</param>
/// <param name="Content">The content folder: it has the fonts, and other models.</param>
internal sealed record Tools(Random Random, string Content)
{
    public static Tools For(string recipe, string contentFolder) =>
        new(new Random(Path.GetFileNameWithoutExtension(recipe).Aggregate(7, (sum, letter) => sum * 31 + letter)), contentFolder);
}
