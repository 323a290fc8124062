using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>Furnishes the island of a resident as far as its progress reaches. The areas keep the decorations that they bring.</summary>
internal static class ResidentHome
{
    private const int EveryWhich = 3;
    private const int SecondPet = 3;

    /// <summary>False for a resident that shows something else: not all have an island, and some show their small house.</summary>
    /// <param name="share">The resident's progress, from 0 to 1.</param>
    public static bool TryFurnish(Player player, Resident resident, double share)
    {
        var home = new Home(player);
        var (state, design) = (home.State, home.Design);
        if (share == 0 || resident.Rule.House is not null || resident.Seed % EveryWhich != 0 || design.Levels.Count == 0) return false;

        state.IsFounded = true;
        state.Experience = design.Levels[(int)(share * (design.Levels.Count - 1))].TotalExp;
        foreach (var area in design.Areas.Where(area => area.HomeLv <= home.Level.Id)) state.OpenAreas.Add(area.Id);
        foreach (var point in design.BuildPoints.Where(point => home.IsOpen(point.Area))) Build(home, point, resident);
        state.Sky = design.Skies[(int)(resident.Draw("sky") * design.Skies.Count)].Id;
        Seat(home, 1, home.Rules.FirstPet);
        if (home.IsOpen(2)) Seat(home, 2, SecondPet);
        home.Keep();
        return true;
    }

    private static void Build(Home home, PetHome_HomeAreaPoint point, Resident resident)
    {
        var fitting = home.Design.Furniture.FindAll(row => row.FurnitureType == point.FurnitureType);
        var chosen = fitting[(int)(resident.Draw($"furniture{point.Id}") * fitting.Count)].Id;
        home.State.Made.Add(chosen);
        home.State.Furniture[point.Id] = chosen;
    }

    private static void Seat(Home home, int place, int pet)
    {
        Pet.Find(home.Player, pet)?.Grant();
        home.State.Places[place] = new HomePlace { Pet = pet, CountedUntil = home.Player.Now };
    }
}
