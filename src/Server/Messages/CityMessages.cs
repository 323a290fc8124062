using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Takes the photos that a city of the first world costs.</summary>
internal sealed class CityMessages : IMessages
{
    private const int FirstWorld = 1;

    public void Map(MessageRoutes routes) => routes.On(NetMessageId.WORLD2_UNLOCK_CITY, Unlock);

    /// <summary>A city that is paid for is free from then on: a game that lost the reply asks again.</summary>
    private static Reply<UnlockSecondCityData> Unlock(Player player, ReqUnlockSecondCity request)
    {
        if (request.type != FirstWorld || !player.Tables.Rows<LevelConfig_LevelCity>().Exists(city => city.Id == request.cityId))
            return NetWorkErrorCode.INVALID_PARAM;

        var isFree = !player.Marks.Make($"city/{request.cityId}") || PlayerStatus.Of(player).NeedsNoPhotos;
        var isPaid = isFree || player.Goods.Spend(Goods.Photo, player.Rules.On<GoodsRules>("Goods").CityPhotos);
        return new Reply<UnlockSecondCityData>(isPaid ? NetWorkErrorCode.OK : NetWorkErrorCode.CITY_PHOTO_NOTENOUGH, new()
        {
            type = request.type,
            cityId = request.cityId,
            changeItemList = [new() { itemId = Goods.Photo, itemNum = player.Goods.Count(Goods.Photo) }],
        });
    }
}
