/*
 * Answers a player's small house requests and adds the room to the login state and to profiles.
 * Each handler wraps the player in a new Room, lets it carry out the request and describes it
 * afterwards, so a reply shows the room after the change. Reading the house and making a model
 * also pass one Bill to the room, and its totals go out with the reply. The handlers themselves
 * check little more than that a request names Room.Number; the outcome comes from the code that
 * Room returns.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The messages of the small house. Every reply, a refusal as well, carries the room as it is.</summary>
internal sealed class SmallHouseMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.HOUSE_GLOBAL_CONFIG, Read);
        routes.On(NetMessageId.HOUSE_MAKE_MODEL, Make);
        routes.On(NetMessageId.HOUSE_ADD_FURNITURE, Place);
        routes.On(NetMessageId.HOUSE_DELETE_FURNITURE, PutAway);
        routes.On(NetMessageId.HOUSE_DELETE_ALL_FURNITURE, PutAllAway);
        routes.On(NetMessageId.HOUSE_PERSONA_SETTING, Show);
        routes.On(NetMessageId.HOUSE_RESET_GROUND_BASE, ChangeFloor);
        routes.AtLogin((player, _, state) =>
        {
            var room = new Room(player);
            (state.curSkyRoom, state.curRoomId, state.lookRoomId) = (room.Describe(), Room.Number, room.Shown);
        });
        routes.AtProfile((viewed, card) =>
        {
            var room = new Room(viewed);
            card.lookRoomId = room.Shown;
            // A profile carries the whole room only when Shown is not 0, while the login state
            // gets it in either case.
            if (room.Shown != 0) card.allLandRoom = room.Describe();
        });
    }

    private static Reply<SmallHouseConfigResData> Read(Player player, SmallHouseConfigReq request)
    {
        var (room, bill) = (new Room(player), new Bill(player));
        // Welcome has to run before the reply is built, because the lists and the bill's totals
        // are read from what it leaves behind.
        room.Welcome(bill);
        return new SmallHouseConfigResData
        {
            curRoom = room.Describe(),
            myDecorateList = room.Decorations(),
            roomModeList = room.States(ofFloors: false),
            roomGroundList = room.States(ofFloors: true),
            changeItemList = bill.Totals,
        };
    }

    private static Reply<MakeHouseModelResData> Make(Player player, MakeHouseModelReq request)
    {
        var (room, bill) = (new Room(player), new Bill(player));
        // Both lists and the totals are read after Make, so they are current whether the code is
        // OK or a refusal.
        var code = room.Make(request.modelId, bill);
        return new(code, new MakeHouseModelResData
        {
            modelId = request.modelId,
            roomModeList = room.States(ofFloors: false),
            roomGroundList = room.States(ofFloors: true),
            changeItemList = bill.Totals,
        });
    }

    private static Reply<EditHouseModelData> Place(Player player, EditHouseModelReq request)
    {
        var room = new Room(player);
        // A request for another room never reaches Room.Place, but its reply still describes the
        // room beside the code.
        var code = request.roomId == Room.Number ? room.Place(request) : NetWorkErrorCode.INVALID_PARAM;
        return new(code, new EditHouseModelData { uuid = request.uuid, curRoom = room.Describe() });
    }

    /// <summary>
    /// For One the uuid decides. Any other type matches by id and tag together, which can hit
    /// several points at once.
    /// </summary>
    private static Reply<SmallHouseRoomData> PutAway(Player player, DeleteHouseModelReq request) => Clear(player, request.roomId, point =>
        request.type == DeleteHouseModelReq.One ? point.uuid == request.uuid : point.id == request.id && point.tag == request.tag);

    private static Reply<SmallHouseRoomData> PutAllAway(Player player, DeleteAllHouseModelReq request) =>
        Clear(player, request.roomId, _ => true);

    private static Reply<SmallHouseRoomData> Clear(Player player, int roomId, Predicate<SmallHouseSetModelPoint> matches)
    {
        if (roomId != Room.Number) return NetWorkErrorCode.INVALID_PARAM;

        var room = new Room(player);
        room.PutAway(matches);
        return new SmallHouseRoomData { curRoom = room.Describe() };
    }

    private static Reply<SmallHousePersonSetResData> Show(Player player, SmallHousePersonSetReq request)
    {
        var room = new Room(player);
        // Arguments are evaluated from left to right, so Show has done its work before Shown and
        // Describe are read.
        return new(room.Show(request.lookRoomId), new SmallHousePersonSetResData { lookRoomId = room.Shown, curRoom = room.Describe() });
    }

    private static Reply<SmallHouseItemData> ChangeFloor(Player player, SmallHouseResetGroundReq request)
    {
        var room = new Room(player);
        var code = request.roomId == Room.Number ? room.ChangeFloor(request.groundBaseId) : NetWorkErrorCode.INVALID_PARAM;
        return new(code, room.Describe());
    }
}
