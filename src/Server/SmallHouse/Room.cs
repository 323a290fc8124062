/*
 * Manages a player's small house: making models, placing models and decorations, changing the
 * floor and showing the room as the player's world. The constructor loads the stored state, the
 * design tables and the home, whose level sets the space. Placements are points in state.Points,
 * and the floor is one of them, so methods that clear the room put it back or spare it. Methods
 * check first, then change the state and end in Keep, which stores it and answers OK. Goods are
 * paid and given through the caller's Bill.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's small house during one request. What changes it answers a result code, and stores the change.</summary>
internal sealed class Room
{
    /// <summary>Everybody has this room and no other.</summary>
    public const int Number = 1;

    private const string Name = "smallHouse";
    private const string WelcomeMark = "smallHouse/welcome";
    private const int WelcomeTokens = 50;
    private const int WelcomeCopies = 2;
    private static readonly int[] welcomeDecorations = [11, 12, 13, 14];
    private const int ModelsForNextTheme = 4;

    private readonly Player player;
    private readonly RoomState state;
    private readonly RoomDesign design;
    private readonly Home home;

    public Room(Player player)
    {
        (this.player, state, design) = (player, player.Note<RoomState>(Name), new RoomDesign(player.Tables));
        home = new Home(player);
        // A new room starts with its floor as the only point. The state must be loaded by now, as
        // FloorPoint reads the floor and the name counter from it.
        if (state.Points.Count == 0) state.Points.Add(FloorPoint());
    }

    /// <summary>The room that is shown as the player's world; 0 when it is not.</summary>
    public int Shown => state.Shown;

    /// <summary>How many models were made for the room; floors don't count.</summary>
    public int MadeModels => design.Models.Count(model => !RoomDesign.IsFloor(model) && state.Made.Contains(model.Id));

    /// <summary>
    /// Can be negative while Place tries out a new point, which is how it notices that the room is
    /// full.
    /// </summary>
    public int SpaceLeft => Space - SpaceUsed;

    private int Space => design.SpaceAt(home.Level.Id);

    private int SpaceUsed => state.Points.Sum(SpaceOf);

    public SmallHouseItemData Describe() => new()
    {
        roomId = Number,
        groundBaseId = state.Floor,
        curSpace = SpaceUsed,
        totalSpace = Space,
        setDecoratePoint = state.Points,
    };

    /// <summary>The states of all models, or of all floors.</summary>
    public List<SmallHouseModeItem> States(bool ofFloors) =>
        [.. design.Models.Where(model => RoomDesign.IsFloor(model) == ofFloors).Select(model => new SmallHouseModeItem
        {
            id = model.Id,
            state = (int)StateOf(model),
        })];

    public List<DecorateServerBagData> Decorations() => design.Decorations.ConvertAll(decoration => new DecorateServerBagData
    {
        id = decoration.Id,
        sum = player.Goods.Count(decoration.GoodId),
    });

    public int CountOf(int id, int tag) => state.Points.Count(point => IsSame(point, id, tag));

    /// <summary>Gives a newcomer the first tokens and decorations, once.</summary>
    public void Welcome(Bill bill)
    {
        // Making the mark is both the check and the record, so a second call gives nothing.
        if (!player.Marks.Make(WelcomeMark)) return;

        bill.Give(Goods.HomeToken, WelcomeTokens);
        foreach (var id in welcomeDecorations)
        {
            // A decoration that the tables don't have is passed over, and the rest are still
            // given.
            if (design.FindDecoration(id) is { } decoration) bill.Give(decoration.GoodId, WelcomeCopies);
        }
    }

    public int Make(int modelId, Bill bill)
    {
        if (design.FindModel(modelId) is not { } model) return NetWorkErrorCode.INVALID_PARAM;

        // Plan, which means too few tokens, has no case here; the payment below refuses it with
        // its own code.
        switch (StateOf(model))
        {
            case HouseModelState.Made:
                return NetWorkErrorCode.SMALL_HOUSE_MAKE_REPEAT;
            case HouseModelState.NoPlan:
                return NetWorkErrorCode.INVALID_PARAM;
        }

        if (!bill.Pay(Goods.HomeToken, RoomDesign.PriceOf(model))) return NetWorkErrorCode.SMALL_HOUSE_MAKE_MODEL_ERROR;

        // Must come after the payment and before GivePlansAfter, which counts this model among the
        // made ones.
        state.Made.Add(modelId);
        player.Did(PlayerAct.MakeHouseModel, subject: modelId);
        GivePlansAfter(model, bill);
        return Keep();
    }

    /// <summary>Stores a new placement, or moves one; its name is then in the request.</summary>
    public int Place(EditHouseModelReq request)
    {
        var point = state.Points.Find(point => point.uuid == request.uuid);
        // A new placement has the name "" or "-1"; another name that isn't found is refused. A
        // known point may move, but not turn into a different model or decoration.
        if (!HasValidPlace(request) || (point is null ? request.uuid is not ("" or "-1") : !IsSame(point, request.roomModeId, request.tag)))
            return NetWorkErrorCode.INVALID_PARAM;

        if (point is null)
        {
            // Copies and space are checked for new points only, since a move changes neither.
            if (CheckCopy(request) is var refusal and not NetWorkErrorCode.OK) return refusal;

            // Added before the check because SpaceLeft sums the stored points. With 10 in total
            // and 8 used, a piece of 3 gives -1 and is taken out again.
            state.Points.Add(point = new() { id = request.roomModeId, tag = request.tag, uuid = NextName() });
            if (SpaceLeft < 0)
            {
                state.Points.Remove(point);
                return NetWorkErrorCode.SMALL_HOUSE_NO_SPACE;
            }
        }

        (point.pointInfoList, request.uuid) = (request.pointInfoList, point.uuid);
        return Keep();
    }

    /// <summary>Puts away all that matches; the floor stays.</summary>
    public void PutAway(Predicate<SmallHouseSetModelPoint> matches)
    {
        state.Points.RemoveAll(point => !IsFloor(point) && matches(point));
        Keep();
    }

    public int ChangeFloor(int floorId)
    {
        // Choosing the current floor again leaves the placements alone, while a real change below
        // clears them.
        if (floorId == state.Floor) return NetWorkErrorCode.OK;
        if (!state.Made.Contains(floorId) || design.FindModel(floorId) is not { } floor || !RoomDesign.IsFloor(floor))
            return NetWorkErrorCode.INVALID_PARAM;

        state.Floor = floorId;
        // Drops all placements. FloorPoint reads state.Floor, so the new floor has to be set
        // first.
        state.Points = [FloorPoint()];
        return Keep();
    }

    public int Show(int roomId)
    {
        // 0 stands for showing no room.
        if (roomId is not (0 or Number)) return NetWorkErrorCode.INVALID_PARAM;

        state.Shown = roomId;
        return Keep();
    }

    /// <summary>Replaces everything in the room, whatever it costs.</summary>
    public void Furnish(int floorId, IEnumerable<SmallHouseSetModelPoint> points)
    {
        (state.Floor, state.Shown) = (floorId, Number);
        state.Points = [FloorPoint()];
        foreach (var point in points)
        {
            // The given points are stored themselves, not copies, so the caller's objects get the
            // new names too.
            point.uuid = NextName();
            state.Points.Add(point);
            // Models count as made from now on, without tokens or plans; decorations are not added
            // to the player's goods.
            if (point.tag == HousePointTag.Model) state.Made.Add(point.id);
        }

        Keep();
    }

    private static bool IsSame(SmallHouseSetModelPoint point, int id, int tag) => point.id == id && point.tag == tag;

    /// <summary>
    /// The order matters: a made model stays Made whatever goods are left, and a missing plan
    /// outweighs missing tokens. With a plan and a price of 20, 15 tokens give Plan and 20 give
    /// CanBeMade. Free models need no plan.
    /// </summary>
    private HouseModelState StateOf(IslandRoom_RoomModel model)
    {
        if (state.Made.Contains(model.Id)) return HouseModelState.Made;
        if (!RoomDesign.IsFree(model) && player.Goods.Count(model.CompositeNeedDrawing) == 0) return HouseModelState.NoPlan;
        return player.Goods.Count(Goods.HomeToken) < RoomDesign.PriceOf(model) ? HouseModelState.Plan : HouseModelState.CanBeMade;
    }

    /// <summary>Some made models of a theme bring the plans of the next one.</summary>
    private void GivePlansAfter(IslandRoom_RoomModel made, Bill bill)
    {
        var count = design.Models.Count(model =>
            model.RoomKitId == made.RoomKitId && !RoomDesign.IsFloor(model) && state.Made.Contains(model.Id));
        // Holds again for each model made after the fourth, so the NoPlan filter below keeps plans
        // from being given twice. Floors don't count towards the four, but plans of the next
        // theme's floors are given too.
        if (count < ModelsForNextTheme) return;

        var next = design.Models.Where(model => model.RoomKitId == made.RoomKitId + 1);
        // ToList settles the choice before the first plan is given, because StateOf depends on the
        // player's goods.
        foreach (var model in next.Where(model => StateOf(model) == HouseModelState.NoPlan).ToList())
            bill.Give(model.CompositeNeedDrawing, 1);
    }

    /// <summary>
    /// The place must be five numbers, the fourth of them the scale within its limits, ends
    /// included. Null limits fail the pattern, which refuses unknown ids and floors, so a floor
    /// can't be placed or moved this way.
    /// </summary>
    private bool HasValidPlace(EditHouseModelReq request) =>
        request.pointInfoList is [_, _, _, var scale, _] && LimitsOf(request.roomModeId, request.tag) is var (least, most)
        && scale >= least && scale <= most && HousePointLimits.Allow(request.pointInfoList);

    /// <summary>The smallest and the largest scale; null for what can't be placed.</summary>
    private (int Least, int Most)? LimitsOf(int id, int tag) => tag switch
    {
        HousePointTag.Decoration when design.FindDecoration(id) is { } decoration => (decoration.MinScale, decoration.MaxScale),
        HousePointTag.Model when design.FindModel(id) is { } model && !RoomDesign.IsFloor(model) => (model.MinScale, model.MaxScale),
        _ => null,
    };

    /// <summary>
    /// Decorations are shared with the home: with 2 owned, one in the room and one in the home, a
    /// third is refused. A model must be made and can stand in the room once.
    /// </summary>
    private int CheckCopy(EditHouseModelReq request)
    {
        var placed = CountOf(request.roomModeId, request.tag);
        if (request.tag == HousePointTag.Decoration)
        {
            placed += new HomeDecorations(home).CountOf(request.roomModeId);
            // The row can't be null here, because Place has already found the decoration's limits
            // through HasValidPlace.
            var owned = player.Goods.Count(design.FindDecoration(request.roomModeId)!.GoodId);
            return placed < owned ? NetWorkErrorCode.OK : NetWorkErrorCode.SMALL_HOUSE_SUM_ERROR;
        }

        if (!state.Made.Contains(request.roomModeId)) return NetWorkErrorCode.SMALL_HOUSE_SUM_ERROR;
        return placed == 0 ? NetWorkErrorCode.OK : NetWorkErrorCode.SMALL_HOUSE_ADD_REPEAT;
    }

    /// <summary>
    /// A point whose row is missing from the tables takes no space.
    /// </summary>
    private int SpaceOf(SmallHouseSetModelPoint point) => point.tag == HousePointTag.Decoration
        ? design.FindDecoration(point.id)?.SpacesNum ?? 0
        : design.FindModel(point.id)?.SpacesNum ?? 0;

    private bool IsFloor(SmallHouseSetModelPoint point) => IsSame(point, state.Floor, HousePointTag.Model);

    private SmallHouseSetModelPoint FloorPoint() =>
        new() { id = state.Floor, tag = HousePointTag.Model, uuid = NextName(), pointInfoList = [0, 0, 0, 1000, 0] };

    /// <summary>
    /// Raises the stored counter first, so 7 gives the name "8", and the name of a point that was
    /// put away isn't used again.
    /// </summary>
    private string NextName() => $"{++state.Placements}";

    /// <summary>
    /// Answers OK so that a method can store its change and return its result in one step.
    /// </summary>
    private int Keep()
    {
        player.Keep(Name, state);
        return NetWorkErrorCode.OK;
    }
}
