namespace Brenvale.Game.Pets;

/// <summary>Reads the columns that list the ways to a plan or a sky.</summary>
internal static class HomeWays
{
    public static List<FurnitureUnlockType> TypesOf(string ways) =>
        [.. ways.Split('_').Select(part => (FurnitureUnlockType)IdList.Number(part))];

    public static List<int> ValuesOf(string values) => [.. values.Split('_').Select(IdList.Number)];
}
