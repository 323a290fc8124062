using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>What the tables say about the models, floors and decorations of the small house.</summary>
internal sealed class RoomDesign(DesignTables tables)
{
    public const int FirstFloor = 1;

    private const int FloorType = 1;
    private const int FirstTheme = 1;

    public List<IslandRoom_RoomModel> Models => tables.Rows<IslandRoom_RoomModel>();

    public List<PetHome_HomeDecorate> Decorations => tables.Rows<PetHome_HomeDecorate>();

    public static bool IsFloor(IslandRoom_RoomModel model) => model.FurnitureType == FloorType;

    /// <summary>The plans of the first theme are everybody's.</summary>
    public static bool IsFree(IslandRoom_RoomModel model) => model.RoomKitId == FirstTheme;

    /// <summary>The price in home tokens.</summary>
    public static int PriceOf(IslandRoom_RoomModel model) =>
        StoreGoods.Numbers(model.CompositeNeedToken, '_') is [_, var count] ? count : 0;

    public IslandRoom_RoomModel? FindModel(int id) => Models.Find(model => model.Id == id);

    public PetHome_HomeDecorate? FindDecoration(int id) => Decorations.Find(decoration => decoration.Id == id);

    /// <summary>The space of a room in a home of some level.</summary>
    public int SpaceAt(int homeLevel) =>
        tables.Rows<IslandRoom_RoomUnlock>().Where(row => row.Var <= homeLevel).Select(row => row.SpaceLimit).DefaultIfEmpty().Max();
}
