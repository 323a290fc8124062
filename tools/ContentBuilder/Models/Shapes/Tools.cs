namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>What shapes need besides their own values.</summary>
/// <param name="Random">Gives the same numbers in every build.</param>
/// <param name="Fonts">The folder of the game's fonts.</param>
internal sealed record Tools(Random Random, string Fonts)
{
    public static Tools For(string recipe, string contentFolder) =>
        new(new Random(Path.GetFileNameWithoutExtension(recipe).Aggregate(7, (sum, letter) => sum * 31 + letter)), Path.Combine(contentFolder, "fonts"));
}
