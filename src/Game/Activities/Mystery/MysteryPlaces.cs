namespace Brenvale.Game.Activities.Mystery;

/// <summary>Where the tasks lead: each to the place of a model, from near ones to far ones.</summary>
internal static class MysteryPlaces
{
    private static readonly PuzzleName[] levelTasks =
    [
        PuzzleName.WhaleBayIsland, PuzzleName.GlacierStationSealBay, PuzzleName.RainforestTreetopLodge, PuzzleName.PirateCoveSkullRock,
        PuzzleName.UnderseaDomeWreck, PuzzleName.DwarvenMineCrystalCave, PuzzleName.CairoPaintedTomb, PuzzleName.RainforestLostTemple,
        PuzzleName.VolcanoIslandCrater, PuzzleName.MayanPyramidTemple, PuzzleName.DragonsLairSleepingRoom, PuzzleName.IncaTerracesCitadel,
    ];

    private static readonly PuzzleName[] starTasks =
    [
        PuzzleName.BalloonFairFlowerField, PuzzleName.MushroomHollowCottage, PuzzleName.BeijingObservatory,
        PuzzleName.MoonRabbitInnCrescent, PuzzleName.JejuStoneGuardians, PuzzleName.WhistlerIcePalace,
        PuzzleName.PlanetariumHillArmillary, PuzzleName.SpaceElevatorOrbitRing,
    ];

    public static PuzzleName Of(MysteryBaseData task) => Of(task.Type, task.Id);

    /// <param name="kind">Whether it is a task for levels or for stars.</param>
    public static PuzzleName Of(int kind, int task)
    {
        var places = kind == MysteryLevelHandler.LevelType ? levelTasks : starTasks;
        return places[(task - 1) % places.Length];
    }
}
