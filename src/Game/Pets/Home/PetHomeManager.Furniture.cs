using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The furniture: its plans, the making, and the build points of the island.</summary>
public sealed partial class PetHomeManager
{
    private const int PlacedOnIsland = 2;

    private readonly AccountLocal<List<FurnitureData>> furniture =
        new(() => [.. LocalModelManager.Instance.PetHome_HomeFurniture.GetAllBeans().Select(row => new FurnitureData(row))]);

    /// <summary>All furniture in the order of the table.</summary>
    public IReadOnlyList<FurnitureData> Furniture => furniture.Value;

    public static PetHome_HomeAreaPoint? GetHomeAreaPointById(int pointId) =>
        LocalModelManager.Instance.PetHome_HomeAreaPoint.GetBeanById(pointId);

    /// <summary>What flies belongs to this build point.</summary>
    public static bool IsFlyingPoint(int pointId) => GetHomeAreaPointById(pointId)?.FurnitureType == FurnitureData.FlyingType;

    public FurnitureData? GetFurnitureById(int id) => furniture.Value.Find(piece => piece.FurnitureId == id);

    public FurnitureData? GetFurnitureByDrawPaperId(int goodsId) => furniture.Value.Find(piece => piece.FurnitureNeedDrawId == goodsId);

    public int GetHaveBuildCount() => CountIn(FurnitureState.Synthesized);

    public int GetHaveDrawingFurnitureCount() => CountIn(FurnitureState.Drawing) + CountIn(FurnitureState.CanSynthesized);

    /// <summary>A piece stands on the island, with which the guide of the home is over.</summary>
    public bool HasPlacedFurniture() => GetAllUnlockFurniturePointDataList().Exists(point => point.furnitureId > 0);

    public bool GetFlyFurnitureIsUnlock() => furniture.Value.Exists(piece =>
        piece is { FurnitureType: FurnitureData.FlyingType, FurnitureState: FurnitureState.Synthesized });

    /// <summary>All that the player can collect for the island and the small house.</summary>
    public int GetBuildAndDecorateTotalCount() =>
        furniture.Value.Count + decorations.Count + SmallHouseManager.Instance.Data.Models.Count(model => !model.IsFloor);

    /// <summary>What fits a build point: new pieces first, then those that stand somewhere, then those that are made.</summary>
    public List<FurnitureData> GetFurnitureListByPointId(int pointId)
    {
        var type = GetHomeAreaPointById(pointId)?.FurnitureType;
        return [.. furniture.Value.Where(piece => piece.FurnitureType == type).OrderByDescending(piece => piece.IsShowNewTag)
            .ThenByDescending(piece => piece.IsInUse).ThenBy(piece => OrderOf(piece.FurnitureState)).ThenBy(piece => piece.FurnitureOrder)];
    }

    /// <summary>What is made: new pieces first, then those that stand somewhere.</summary>
    public List<FurnitureData> GetFurnitureList() =>
        [.. furniture.Value.Where(piece => piece.FurnitureState == FurnitureState.Synthesized)
            .OrderByDescending(piece => piece.IsShowNewTag).ThenByDescending(piece => piece.IsInUse)];

    /// <summary>What is not made yet: what can be made now comes first, then what has a plan.</summary>
    public List<FurnitureData> GetDrawFurnitureList() =>
        [.. furniture.Value.Where(piece => piece.FurnitureState != FurnitureState.Synthesized)
            .OrderBy(piece => OrderOf(piece.FurnitureState)).ThenBy(piece => piece.FurnitureOrder)];

    /// <summary>The build points of the player's island; empty until the server has answered.</summary>
    public List<FurniturePoint> GetAllUnlockFurniturePointDataList() => record.Value?.unlockFurnitureList ?? [];

    public FurniturePoint? GetUnlockFurniturePointById(int pointId) =>
        GetAllUnlockFurniturePointDataList().Find(point => point.id == pointId);

    /// <summary>Something made is new.</summary>
    public bool GetIsShowBuildRedPoint() => furniture.Value.Exists(piece => piece.IsShowNewTag);

    /// <summary>Something can be made.</summary>
    public bool GetIsShowDrawRedPoint() => CountIn(FurnitureState.CanSynthesized) > 0;

    public bool IsShowAllBuildAndDecorateRedPoint() => GetIsShowDrawRedPoint() || IsHaveDecorateNewTag() || GetIsShowBuildRedPoint();

    public void ResetFurnitureShowNewFlag() => furniture.Value.ForEach(piece => piece.IsShowNewTag = false);

    public void RequestMakeFurnitureData(int id, Action<NetReply<MakeFurnitureResData>> then) =>
        Change(NetMessageId.PETHOME_MAKE_FURNITURE, new MakeFurnitureReq(id), then, (home, made) =>
        {
            home.furnitureStateDateList = made.furnitureStateDateList;
            SmallHouseManager.Instance.UpdateHouseBuildAndGroundState(made.roomModeList, made.roomGroundList);
            if (made.furnitureData.state == (int)FurnitureState.Synthesized) GetFurnitureById(id)?.IsShowNewTag = true;
            ReportFurniture();
        });

    /// <summary>Puts a made piece on a build point, in place of what stands there.</summary>
    public void RequestAddFurnitureData(int id, int pointId, Action<NetReply<AddFurnitureResData>> then) =>
        RequestPlacing(new() { id = pointId, furnitureId = id }, then);

    /// <summary>Takes all furniture off the island.</summary>
    public void RequestDeleteAllFurniture(Action<NetReply<AddFurnitureResData>> then) =>
        RequestPlacing(new() { type = AddFurnitureReq.ClearAll }, then);

    /// <param name="way">One of the ways of paying that the piece names.</param>
    public void RequestBuyFurnitureData(int id, FurnitureUnlockType way, Action<NetReply<BuyDrawResData>> then) =>
        Change(NetMessageId.PETHOME_BUY_DRAW, new BuyDrawReq(id, (int)way), then, (home, bought) =>
        {
            home.furnitureStateDateList = bought.furnitureStateDateList;
            home.homeLevelRewardList = bought.homeLevelRewardList;
        });

    private static int OrderOf(FurnitureState state) => state switch
    {
        FurnitureState.CanSynthesized => 1,
        FurnitureState.Synthesized => 0,
        FurnitureState.Drawing => 2,
        _ => 3,
    };

    private int CountIn(FurnitureState state) => furniture.Value.Count(piece => piece.FurnitureState == state);

    private void RequestPlacing(AddFurnitureReq request, Action<NetReply<AddFurnitureResData>> then) =>
        Change(NetMessageId.PETHOME_ADD_FURNITURE, request, then, (home, placed) =>
        {
            home.unlockFurnitureList = placed.unlockFurnitureList;
            if (request.furnitureId > 0)
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_decor, request.furnitureId, PlacedOnIsland, -1);
        });

    private void ReportFurniture() => ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_decor, GetHaveBuildCount());
}
