using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The furniture of a home: its plans, the making, and the points on which it stands.</summary>
internal sealed class HomeFurniture(Home home)
{
    /// <summary>The way to a plan that everybody has.</summary>
    private const int FreeWay = 1;
    private const int FlyingType = 999;
    private const int SeasonToken = 123;

    /// <summary>The ways of paying for a plan: their goods, and the refusal when they are short.</summary>
    private static readonly Dictionary<int, (int Goods, int Refusal)> payments = new()
    {
        [3] = (Goods.Diamond, NetWorkErrorCode.PETHOME_DIAMOND_NOTENOUGH),
        [4] = (Goods.Coin, NetWorkErrorCode.PETHOME_COIN_NOTENOUGH),
        [5] = (Goods.HomeToken, NetWorkErrorCode.PETHOME_TOKEN_NOTENOUGH),
        [8] = (SeasonToken, NetWorkErrorCode.PETHOME_SEASON_TOKEN_NOTENOUGH),
    };

    private Player Player => home.Player;

    private HomeState State => home.State;

    /// <summary>All furniture of which the player has at least the plan.</summary>
    public List<FurnitureStateDate> States =>
        [.. home.Design.Furniture.Select(row => new FurnitureStateDate { id = row.Id, state = (int)StateOf(row) })
            .Where(item => item.state != (int)FurnitureState.NoPlan)];

    public List<FurniturePoint> Points => home.Design.BuildPoints.ConvertAll(point => new FurniturePoint
    {
        id = point.Id,
        state = home.IsOpen(point.Area) ? 1 : 0,
        furnitureId = State.Furniture.GetValueOrDefault(point.Id),
    });

    public static bool IsFree(PetHome_HomeFurniture row) => HomeDesign.PriceOf(row.DrawingUnlockType, "", FreeWay) is not null;

    public FurnitureState StateOf(PetHome_HomeFurniture row)
    {
        if (State.Made.Contains(row.Id)) return FurnitureState.Made;
        if (Player.Goods.Count(row.CompositeNeedDrawing) == 0) return FurnitureState.NoPlan;
        return Player.Goods.Count(Goods.HomeToken) < row.CompositeNeedToken ? FurnitureState.Plan : FurnitureState.CanBeMade;
    }

    public FurnitureStateDate RecordOf(int id) =>
        States.Find(item => item.id == id) ?? new() { id = id, state = (int)FurnitureState.NoPlan };

    public int Make(int id)
    {
        if (Find(id) is not { } row || StateOf(row) is var state && state == FurnitureState.NoPlan) return NetWorkErrorCode.INVALID_PARAM;
        if (state == FurnitureState.Made) return NetWorkErrorCode.SMALL_HOUSE_MAKE_REPEAT;
        if (!home.Bill.Pay(Goods.HomeToken, row.CompositeNeedToken)) return NetWorkErrorCode.SMALL_HOUSE_MAKE_MODEL_ERROR;

        State.Made.Add(id);
        Player.Did(PlayerAct.MakeFurniture, subject: id);
        if (row.FurnitureType == FlyingType) Player.Did(PlayerAct.MakeFlyingFurniture, subject: id);
        return home.Keep();
    }

    /// <summary>Puts a made piece on a point for its type, in an open area.</summary>
    public int Place(int pointId, int id)
    {
        var point = home.Design.BuildPoints.Find(row => row.Id == pointId);
        if (point is null || !home.IsOpen(point.Area) || !State.Made.Contains(id) || Find(id)?.FurnitureType != point.FurnitureType)
            return NetWorkErrorCode.INVALID_PARAM;

        State.Furniture[pointId] = id;
        return home.Keep();
    }

    public int ClearAll()
    {
        State.Furniture.Clear();
        return home.Keep();
    }

    /// <summary>Sells a plan by one of the ways that its row names. One that the player has costs nothing.</summary>
    public int BuyPlan(int id, int way)
    {
        if (Find(id) is not { } row || !payments.TryGetValue(way, out var payment)
            || HomeDesign.PriceOf(row.DrawingUnlockType, row.DrawingUnlockVar, way) is not { } price) return NetWorkErrorCode.INVALID_PARAM;
        if (StateOf(row) != FurnitureState.NoPlan) return NetWorkErrorCode.OK;
        if (!home.Bill.Pay(payment.Goods, price)) return payment.Refusal;

        home.Bill.Give(row.CompositeNeedDrawing, 1);
        return NetWorkErrorCode.OK;
    }

    private PetHome_HomeFurniture? Find(int id) => home.Design.Furniture.Find(row => row.Id == id);
}
