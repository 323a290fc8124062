namespace Brenvale.Game.Tests.Economy;

/// <summary>How a simulated player plays and pays.</summary>
/// <param name="Models">Built on a day, new ones first.</param>
/// <param name="Videos">Watched on a day.</param>
/// <param name="HasMonthCard">Buys the month card again whenever it ends.</param>
/// <param name="Purchases">Products that are bought on some days.</param>
internal sealed record PlayerHabits(string Name, int Models, int Videos, bool HasMonthCard, Dictionary<int, int> Purchases);
