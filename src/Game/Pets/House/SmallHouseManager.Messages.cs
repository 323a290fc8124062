/*
 * Sends the requests of the small house and takes over what the answers bring. Requests that
 * change what stands in the room end in Finish, which adopts the room from the reply and then
 * reports a result code; the others update the state lists or shownRoom themselves and pass the
 * reply on. Adopt stores the room, redraws the scene and raises Changed. All this happens before
 * the caller's callback, which therefore finds the new state.
 */
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The messages of the house. A lost answer is asked for again on the player's wish; a refusal brings the room as it is.</summary>
public sealed partial class SmallHouseManager
{
    private const int OnlyRoom = 1;
    private const int PlacedInHouse = 3;

    public void RequestGetGlobalData(Action<NetReply> then) =>
        Send<SmallHouseConfigResData>(NetMessageId.HOUSE_GLOBAL_CONFIG, new SmallHouseConfigReq { curRoomId = OnlyRoom }, reply =>
        {
            if (reply.Data is { } house)
            {
                // The bag and the states come before the room, because adopting it draws it and
                // wakes listeners, and decorations in the room are looked up in the bag by their
                // id.
                PetHomeManager.Instance.UpdateDecorateBagData(house.myDecorateList);
                UpdateHouseBuildAndGroundState(house.roomModeList, house.roomGroundList);
                Adopt(house.curRoom);
            }

            then(reply);
        });

    public void RequestMakeHouseModelData(int modelId, Action<NetReply> then) =>
        Send<MakeHouseModelResData>(NetMessageId.HOUSE_MAKE_MODEL, new MakeHouseModelReq { modelId = modelId }, reply =>
        {
            // The tag is set before the update below raises Changed; otherwise the tray would be
            // sorted without it. A refusal that carries lists still updates the states, but tags
            // nothing.
            if (reply.Data is { } made)
            {

                // What was just made comes first in its tray.
                if (reply.IsOk) Data.FindModel(modelId)?.HaveNewTag = true;
                UpdateHouseBuildAndGroundState(made.roomModeList, made.roomGroundList);
            }

            then(reply);
        });

    /// <summary>Stores a piece where it stands now.</summary>
    /// <param name="then">Gets the result code, or null without an answer.</param>
    public void RequestEditModelItem(DecorateObjItem piece, Action<int?> then)
    {
        var (model, request) = (piece.Model, new EditHouseModelReq
        {
            roomId = OnlyRoom,
            roomModeId = piece.Model.Id,
            tag = piece.Model.Tag,
            uuid = piece.UUID,
            pointInfoList = piece.Current.ToNumbers(),
        });
        Send<EditHouseModelData>(NetMessageId.HOUSE_ADD_FURNITURE, request, reply =>
        {
            if (reply.IsOk) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_decor, model.Id, PlacedInHouse, -1);
            Finish(reply, reply.Data?.curRoom, then);
        });
    }

    public void RequestDeleteModelItem(DeleteHouseModelReq request, Action<int?> then)
    {
        // The caller's own request object is completed here, so callers leave the room id out.
        request.roomId = OnlyRoom;
        Send<SmallHouseRoomData>(NetMessageId.HOUSE_DELETE_FURNITURE, request, reply => Finish(reply, reply.Data?.curRoom, then));
    }

    public void RequestDeleteAllModelItem(Action<int?> then) => Send<SmallHouseRoomData>(
        NetMessageId.HOUSE_DELETE_ALL_FURNITURE, new DeleteAllHouseModelReq { roomId = OnlyRoom },
        reply => Finish(reply, reply.Data?.curRoom, then));

    /// <summary>Makes the house the player's world, or no longer.</summary>
    public void RequestSmallHousePersonSetData(bool isShown, Action<NetReply> then) => Send<SmallHousePersonSetResData>(
        NetMessageId.HOUSE_PERSONA_SETTING, new SmallHousePersonSetReq { lookRoomId = isShown ? OnlyRoom : 0 }, reply =>
        {
            // The server's value is kept, not the one sent; a failed request leaves the old one.
            if (reply.IsOk) shownRoom.Value = reply.Data.lookRoomId;
            then(reply);
        });

    /// <summary>Changes the floor, which puts everything on it away.</summary>
    public void RequestReplaceGroundBase(int floorId, Action<int?> then) => Send<SmallHouseItemData>(
        NetMessageId.HOUSE_RESET_GROUND_BASE, new SmallHouseResetGroundReq { roomId = OnlyRoom, groundBaseId = floorId },
        reply => Finish(reply, reply.Data, then));

    /// <summary>Takes over complete lists of states; empty ones change nothing.</summary>
    public void UpdateHouseBuildAndGroundState(List<SmallHouseModeItem> models, List<SmallHouseModeItem> floors)
    {
        Data.UpdateStates(models);
        Data.UpdateStates(floors);
        Changed.Raise();
    }

    private static void Send<T>(int message, object request, Action<NetReply<T>> then) =>
        NetWorkManager.Instance.Send(message, request, then, new() { OfferRetry = true });

    private void Finish(NetReply reply, SmallHouseItemData? room, Action<int?> then)
    {
        Adopt(room);
        // Success gives OK and a refusal gives the server's code. Null remains for a request that
        // got no answer, so callers can tell it from a refusal.
        then(reply.IsOk ? NetWorkErrorCode.OK : reply.IsRefused ? reply.Code : null);
    }

    private void Adopt(SmallHouseItemData? room)
    {
        // A reply without a room keeps the last known one and raises nothing.
        if (room is null) return;

        Data.Room = room;
        // This draws the room in sight. During a visit that is the other player's, so an own room
        // adopted meanwhile is stored but not shown.
        ShowRoom();
        Changed.Raise();
    }
}
