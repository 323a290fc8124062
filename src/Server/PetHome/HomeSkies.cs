/*
 * Sells skies for a pet home and sets the chosen one. Both paths look the sky up in the design's
 * table, and ownership is judged by the player's count of the sky's good, so what Buy gives
 * through the bill is what lets Set accept that id later. Buy itself leaves the chosen sky as it
 * is.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The skies of a home: buying one, and choosing one that the player has.</summary>
internal sealed class HomeSkies(Home home)
{
    private static readonly (int Way, int Goods, int Refusal)[] payments =
    [
        (3, Goods.Diamond, NetWorkErrorCode.PETHOME_DIAMOND_NOTENOUGH),
        (4, Goods.Coin, NetWorkErrorCode.PETHOME_COIN_NOTENOUGH),
        (5, Goods.HomeToken, NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH),
    ];

    public int Set(int id)
    {
        if (!IsOwned(id)) return NetWorkErrorCode.INVALID_PARAM;

        home.State.Sky = id;
        return home.Keep();
    }

    public int Buy(int id)
    {
        if (IsOwned(id)) return NetWorkErrorCode.USER_TRAVELDIARY_REWARD_HAS_EXCHANGED;
        if (home.Design.Skies.Find(row => row.Id == id) is not { } sky) return NetWorkErrorCode.INVALID_PARAM;

        // The order of the payments matters: the first way that has a price is the only one tried,
        // so too few diamonds refuse the purchase even if a coin price exists.
        foreach (var (way, goods, refusal) in payments)
        {
            if (HomeDesign.PriceOf(sky.SkyUnlockType, sky.SkyUnlockVar, way) is not { } price) continue;
            if (!home.Bill.Pay(goods, price)) return refusal;

            home.Bill.Give(sky.SkyGoodId, 1);
            return NetWorkErrorCode.OK;
        }

        return NetWorkErrorCode.INVALID_PARAM;
    }

    private bool IsOwned(int id) =>
        home.Design.Skies.Find(row => row.Id == id) is { } sky && home.Player.Goods.Count(sky.SkyGoodId) > 0;
}
