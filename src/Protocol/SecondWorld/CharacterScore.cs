namespace Brenvale.Protocol;

/// <summary>What a character is worth in a scored level. The game and the server compute it alike.</summary>
/// <param name="Own">The character's own score.</param>
/// <param name="InLevel">The level's share of it.</param>
/// <param name="Total">That share and the garden's score.</param>
public readonly record struct CharacterScore(float Own, float InLevel, float Total)
{
    /// <summary>What the garden gives each character of the second world before it has grown.</summary>
    public const int GardenBase = 3000;

    private const float Thousandths = 1000;

    /// <param name="attribute">The character's main property.</param>
    /// <param name="knowledge">The bonus for lit continents, in thousandths.</param>
    /// <param name="starRoad">The bonus of the star road, in thousandths.</param>
    /// <param name="percent">What the level counts of the character's property.</param>
    /// <param name="garden">The garden's score.</param>
    public static CharacterScore Of(int attribute, int knowledge, int starRoad, float percent, float garden)
    {
        var own = (knowledge / Thousandths + 1) * attribute;
        var (inLevel, bonus) = (percent / 100 * own, starRoad / Thousandths + 1);
        return new(own, bonus * inLevel, bonus * (inLevel + garden));
    }

    /// <param name="growth">The garden's growth in percent.</param>
    public static float Garden(int growth, int levelScore = GardenBase) => MathF.Ceiling((growth + 100) / 100f * levelScore);
}
