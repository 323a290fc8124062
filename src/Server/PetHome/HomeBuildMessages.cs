/*
 * Answers the requests that build and furnish the pet home. Map ties each message to a handler,
 * and each handler opens a Home for the player, lets a helper class over that Home make the
 * change, and packs the result code with the data the game redraws from. The change has to run
 * before the reply is built, because the lists and totals are read from the same Home and would
 * otherwise show the old state. A refusal carries this data too, so the game gets the state as it
 * stands.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The messages about what stands on the island and above it: furniture, decorations and skies.</summary>
internal sealed class HomeBuildMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.PETHOME_MAKE_FURNITURE, Make);
        routes.On(NetMessageId.PETHOME_ADD_FURNITURE, Place);
        routes.On(NetMessageId.PETHOME_BUY_DRAW, BuyPlan);
        routes.On(NetMessageId.PETHOME_SET_SKYID, SetSky);
        routes.On(NetMessageId.PETHOME_BUY_SKY_ITEM, BuySky);
        routes.On(NetMessageId.PETHOME_EDIT_DECORATE, Decorate);
        routes.On(NetMessageId.PETHOME_DELETE_DECORATE, PutAway);
    }

    private static Reply<MakeFurnitureResData> Make(Player player, MakeFurnitureReq request)
    {
        var home = new Home(player);
        var furniture = new HomeFurniture(home);
        var code = furniture.Make(request.furnitureId);
        // Created after Make has stored the new piece, so that nothing it reads of the player is
        // older than that.
        var room = new Room(player);
        return new(code, new MakeFurnitureResData
        {
            furnitureStateDateList = furniture.States,
            furnitureData = furniture.RecordOf(request.furnitureId),
            changeItemList = home.Bill.Totals,
            roomModeList = room.States(ofFloors: false),
            roomGroundList = room.States(ofFloors: true),
        });
    }

    private static Reply<AddFurnitureResData> Place(Player player, AddFurnitureReq request)
    {
        var furniture = new HomeFurniture(new Home(player));
        // Clearing ignores both ids; every other type counts as placing one piece.
        var code = request.type == AddFurnitureReq.ClearAll ? furniture.ClearAll() : furniture.Place(request.id, request.furnitureId);
        return new(code, new AddFurnitureResData
        {
            furniturePoint = furniture.Points.Find(point => point.id == request.id),
            unlockFurnitureList = furniture.Points,
            type = request.type,
        });
    }

    private static Reply<BuyDrawResData> BuyPlan(Player player, BuyDrawReq request)
    {
        var home = new Home(player);
        var furniture = new HomeFurniture(home);
        var code = furniture.BuyPlan(request.furnitureId, request.buyType);
        // The level rewards go along because a reward that is a plan shows the state of its
        // furniture, and buying that plan moves it from NoPlan to Plan or CanBeMade.
        return new(code, new BuyDrawResData
        {
            furnitureId = request.furnitureId,
            buyType = request.buyType,
            furnitureData = furniture.RecordOf(request.furnitureId),
            changeItemList = home.Bill.Totals,
            homeLevelRewardList = home.Rewards,
            furnitureStateDateList = furniture.States,
        });
    }

    private static Reply<SetSkyData> SetSky(Player player, SetSkyData request)
    {
        var home = new Home(player);
        var code = new HomeSkies(home).Set(request.skyId);
        // Answers with the sky in the home's state, not the requested one, so after a refusal the
        // game can return to it.
        return new(code, new SetSkyData(home.State.Sky));
    }

    private static Reply<BuySkyItemResData> BuySky(Player player, BuySkyItemReq request)
    {
        var home = new Home(player);
        var code = new HomeSkies(home).Buy(request.id);
        return new(code, new BuySkyItemResData { id = request.id, changeItemList = home.Bill.Totals });
    }

    private static Reply<EditDecorateData> Decorate(Player player, EditDecorateReq request)
    {
        var home = new Home(player);
        var decorations = new HomeDecorations(home);
        // For a new placement uuid gets the name just given, by which the game must later move or
        // remove it; otherwise it is the request's own.
        var code = decorations.Place(request, out var uuid);
        return new(code, new EditDecorateData
        {
            uuid = uuid,
            areaTotal = decorations.Space,
            currentArea = decorations.SpaceUsed,
            decorateList = home.State.Decorations,
        });
    }

    private static Reply<DeleteDecorateData> PutAway(Player player, DeleteDecorateReq request)
    {
        var home = new Home(player);
        var decorations = new HomeDecorations(home);
        // A uuid removes one placement, an id all copies of that decoration. A request that
        // matches nothing still answers OK, while an unknown type is refused before anything is
        // stored.
        var code = request.type switch
        {
            DeleteDecorateReq.One => decorations.PutAway(point => point.uuid == request.uuid),
            DeleteDecorateReq.AllOfKind => decorations.PutAway(point => point.id == request.id),
            DeleteDecorateReq.All => decorations.PutAway(_ => true),
            _ => NetWorkErrorCode.INVALID_PARAM,
        };
        return new(code, new DeleteDecorateData
        {
            areaTotal = decorations.Space,
            currentArea = decorations.SpaceUsed,
            decorateList = home.State.Decorations,
        });
    }
}
