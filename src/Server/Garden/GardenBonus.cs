using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the garden adds to a player's scores. Everything that scores models asks here.</summary>
/// <param name="Percent">How many percent more the models of the property score.</param>
internal readonly record struct GardenBonus(int Level, int Percent)
{
    /// <param name="property">The main property, from 1 to 6; any other has no bonus.</param>
    public static GardenBonus Of(Player player, int property) => new Garden(player).BonusOf((CTreeMainPropertiesType)property);

    /// <summary>All six, from the first property.</summary>
    public static List<GardenBonus> All(Player player) => [.. Garden.Properties.Select(new Garden(player).BonusOf)];
}
