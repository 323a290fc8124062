using Brenvale.Game.Kits;

namespace Brenvale.Game.Pets;

/// <summary>What analytics learn of the pet home's pass.</summary>
internal static class PassReports
{
    private const int Pass = 10;
    private const int SkyFromPass = 6;

    private static ThinkingMgr Events => ThinkingMgr.Instance;

    public static void Level(int level, int hearts) => Events.Dispatch(ThinkingEventKey.event_bppet_level, level, Pass, hearts);

    /// <param name="source">The task, or 1 for a purchase.</param>
    /// <param name="times">How often hearts were bought; -1 for a task.</param>
    public static void Hearts(int source, int times, int gained, int hearts) =>
        Events.Dispatch(ThinkingEventKey.event_bppet_mission, source, times, gained, hearts);

    public static void SkyWon(int sky) => Events.Dispatch(ThinkingEventKey.island_sky_collect, sky, SkyFromPass, 1);

    public static void BoxOpened(int opened) => Events.Dispatch(ThinkingEventKey.event_bp_box, Pass, opened);

    /// <param name="source">3 for the pass, 4 for a box.</param>
    public static void DecorationWon(int source, int decoration) =>
        Events.Dispatch(ThinkingEventKey.event_island_decor2, source, decoration, 1);
}
