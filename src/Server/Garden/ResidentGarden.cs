namespace Brenvale.Server;

/// <summary>Grows the garden of a resident as far as its progress reaches.</summary>
internal static class ResidentGarden
{
    private const double LeastCare = 0.7;

    /// <param name="share">The resident's progress, from 0 to 1.</param>
    public static void Grow(Player player, Resident resident, double share)
    {
        var state = player.Note<GardenState>(Garden.Name);
        var reached = share * new Garden(player).Design.TopLevel;
        foreach (var property in Garden.Properties)
        {
            var care = LeastCare + (1 - LeastCare) * resident.Draw($"garden{property}");
            state.Levels[property] = (int)(reached * care);
        }

        player.Keep(Garden.Name, state);
    }
}
