/*
 * Connects the wish gacha's message ids to its methods. Every handler goes through Answer in the
 * base class, which replies with the closed code unless the round is running, opens the gacha,
 * runs the work and keeps the state, so no handler stores anything itself. Describe is separate:
 * it adds the gacha to the activity list and opens it without keeping it.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The gacha's messages.</summary>
internal sealed class WishGachaMessages() : GachaMessages<WishGacha>(ActivityOpenStateType.Gacha, NetWorkErrorCode.GACHA_ACTIVITY_END)
{
    private const int WishMode = 1;

    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.GACHA_DATA_CONFIG, Read);
        routes.On(NetMessageId.GACHA_MAKE_WISH, Wish);
        routes.On(NetMessageId.GACHA_HUNCH_ITEM, Draw);
        routes.On(NetMessageId.GACHA_HUNCH_DETAILS, ReadDetails);
        routes.On(NetMessageId.GACHA_HUNCH_SHOPLIST, ReadShop);
        routes.On(NetMessageId.GACHA_HUNCH_BUY, Buy);
        routes.On(NetMessageId.GACHA_GET_GIFT_LIST, ReadGifts);
        routes.On(NetMessageId.GACHA_GET_GIFT_REWARD, ClaimGift);
        routes.On(NetMessageId.GACHA_BUY_TICKET, BuyTickets);
        routes.On(NetMessageId.GACHA_TICKET_EXCHANGE_COIN, Exchange);
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        // Outside a running round the record's gacha fields stay as the caller left them.
        if (!round.IsRunning) return;

        var gacha = Open(player, round);
        (record.gachaMode, record.kitIds, record.chars) = (WishMode, gacha.KitIds, gacha.CharacterIds);
        (record.kitId, record.redPoint) = (gacha.KitIds.FirstOrDefault(), gacha.RedPoint);
    }

    /// <summary>
    /// A new instance for each call, so prizes and bill start empty with every request.
    /// </summary>
    protected override WishGacha Open(Player player, Round round) => new(player, round);

    private Reply<object> Wish(Player player, MakeWishReqData request) => Answer(player, gacha => gacha.Wish(request.kitId));

    private Reply<object> ReadGifts(Player player) => Answer(player, gacha => gacha.Gifts.Describe());

    private Reply<object> ClaimGift(Player player, GiftRewardReqData request) => Answer(player, gacha => gacha.Gifts.Claim(request));

    private Reply<object> Exchange(Player player) => Answer(player, gacha => gacha.ExchangeTickets());
}
