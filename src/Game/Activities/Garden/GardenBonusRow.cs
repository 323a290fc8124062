using Brenvale.Engine;

namespace Brenvale.Game.Activities.Garden;

/// <summary>What characters of one rarity add, with the flowers' property and without it.</summary>
public sealed class GardenBonusRow : Component
{
    public Text Rarity = null!;
    public Text Matching = null!;
    public Text Others = null!;

    public void Show(string rarity, float matching, float others) =>
        (Rarity.Text, Matching.Text, Others.Text) = (rarity, Percent(matching), Percent(others));

    private static string Percent(float fraction) => $"+{Texts.Percent(MathF.Round(fraction * 100))}";
}
