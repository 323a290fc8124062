using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Writes the record of a pet home, which all its replies and the visitors get.</summary>
internal static class PetHomeRecord
{
    private const int GiftsADay = 5;

    public static PetHomeConfigResData Of(Player player)
    {
        var room = new Room(player);
        return new()
        {
            homeToken = player.Goods.Count(Goods.HomeToken),
            petList = Pet.RecordsOf(player),
            maxGiftTimes = GiftsADay,
            curRoom = room.Describe(),
            roomModeList = room.States(ofFloors: false),
            roomGroundList = room.States(ofFloors: true),
        };
    }
}
