namespace Brenvale.Game.Tests.Economy;

/// <summary>Plays the simulated players' days, each in a process of its own, because they take minutes.</summary>
internal static class EconomyRun
{
    private const int Diamonds210 = 2, Diamonds380 = 3, Props25 = 8;

    private static readonly PlayerHabits[] players =
    [
        new("pays nothing", Models: 6, Videos: 8, HasMonthCard: false, []),
        new("has a month card", Models: 6, Videos: 4, HasMonthCard: true, []),
        new("buys now and then", Models: 6, Videos: 4, HasMonthCard: false,
            new() { [5] = Diamonds210, [24] = Diamonds380, [50] = Props25, [71] = Diamonds380, [100] = Diamonds210 }),
    ];

    /// <param name="player">From 0.</param>
    public static void Play(int player, int days) => new SimulatedPlayer(players[player]).Play(days);
}
