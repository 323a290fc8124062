namespace Brenvale.ContentBuilder.Island;

/// <summary>How the pieces of one kind are found by the game.</summary>
/// <param name="Root">The first element of a recipe of this kind.</param>
/// <param name="Table">The table whose rows name these pieces.</param>
/// <param name="Column">The column that names them.</param>
/// <param name="InstalledAt">The resource folder of those that come with the game.</param>
/// <param name="IsInstalled">All pieces of this kind come with the game.</param>
internal sealed record PieceKind(string Root, string Table, string Column, string InstalledAt, bool IsInstalled)
{
    private const string RoomModels = "tables/IslandRoom/RoomModel.csv";
    private const string RoomFolder = "SmallHouse/Prefab";

    public static readonly PieceKind Floor = new("floor", RoomModels, "FurniturePrefab", RoomFolder, IsInstalled: false);
    public static readonly PieceKind House = new("house", RoomModels, "FurniturePrefab", RoomFolder, IsInstalled: false);
    public static readonly PieceKind Decoration =
        new("decoration", "tables/PetHome/HomeDecorate.csv", "Prefab", "PetHome/Decorate/Prefab", IsInstalled: true);

    public static readonly PieceKind Furniture =
        new("furniture", "tables/PetHome/HomeFurniture.csv", "FurniturePrefab", "PetHome/Builds/Prefabs", IsInstalled: true);

    /// <summary>What hangs in one of the skies over the island.</summary>
    public static readonly PieceKind Sky =
        new("sky", "tables/PetHome/HomeSky.csv", "SkyConfigure", "PetHome/Sky/Prefabs", IsInstalled: true);

    public static readonly PieceKind[] All = [Floor, House, Decoration, Furniture, Sky];

    /// <summary>The player drags pieces of this kind about, so that they need a mark and a box.</summary>
    public bool IsMovable => this == House || this == Decoration;
}
