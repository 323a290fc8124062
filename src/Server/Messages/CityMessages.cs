using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Opens cities. One of the first world costs photos; the plane ticket for either world is counted by the game.</summary>
internal sealed class CityMessages : IMessages
{
    private const int FirstWorld = 1;
    private const int SecondWorld = 2;

    public void Map(MessageRoutes routes)
    {
        routes.AtLogin(TellPaidCities);
        routes.On(NetMessageId.WORLD2_UNLOCK_CITY, Unlock);
        routes.On(NetMessageId.WORLD2_UNLOCK_NORMAL_CITY, (Player player, ReqUnlockSecondCity request) =>
            Unlock(player, new() { type = FirstWorld, cityId = request.cityId }));
    }

    /// <summary>The player has opened the city through the server.</summary>
    public static bool IsPaid(Player player, int city) => player.Marks.Made(PaidMark(city)) is not null;

    private static string PaidMark(int city) => $"city/{city}";

    private static void TellPaidCities(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state) => state.paidCityList =
        [.. player.Tables.Rows<LevelConfig_LevelCity>().Select(row => row.Id).Where(city => IsPaid(player, city))];

    /// <summary>A city that is paid for is free from then on: a game that lost the reply asks again.</summary>
    private static Reply<UnlockSecondCityData> Unlock(Player player, ReqUnlockSecondCity request)
    {
        if (WorldOf(player, request.cityId) != request.type) return NetWorkErrorCode.INVALID_PARAM;
        if (request.type == SecondWorld && !new SecondWorldProgress(player).MayOpen(request.cityId)) return NetWorkErrorCode.BUSINESS_ERROR;

        var isFree = !player.Marks.Make(PaidMark(request.cityId)) || request.type == SecondWorld;
        var isPaid = isFree || player.Goods.Spend(Goods.Photo, CityPrice.Photos);
        return new Reply<UnlockSecondCityData>(isPaid ? NetWorkErrorCode.OK : NetWorkErrorCode.CITY_PHOTO_NOTENOUGH, new()
        {
            type = request.type,
            cityId = request.cityId,
            changeItemList = [player.Goods.Total(Goods.Photo)],
        });
    }

    private static int? WorldOf(Player player, int city)
    {
        if (player.Tables.Rows<WorldTwoLevelConfig_WorldTwoCity>().Exists(row => row.LevelCityId == city)) return SecondWorld;
        return player.Tables.Rows<LevelConfig_LevelCity>().Exists(row => row.Id == city) ? FirstWorld : null;
    }
}
