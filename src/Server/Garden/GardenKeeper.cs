namespace Brenvale.Server;

/// <summary>Who tends the garden: the owned character that adds most to the present flowers comes by itself.</summary>
/// <param name="Addition">Percent.</param>
internal readonly record struct GardenKeeper(Character? Character, int Addition)
{
    public static GardenKeeper Of(Player player, Garden garden) => Character.All(player)
        .Where(character => character.IsOwned)
        .Select(character => new GardenKeeper(character, garden.Design.CharacterAddition(character.Row, garden.Property)))
        .OrderByDescending(keeper => keeper.Addition)
        .ThenByDescending(keeper => keeper.Character!.State.Level)
        .FirstOrDefault();
}
