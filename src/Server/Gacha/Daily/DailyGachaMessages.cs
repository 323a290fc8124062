/*
 * Connects the daily gacha's message ids to their handlers and fills its entry in the activity
 * overview. The handlers shared by gachas come from GachaMessages, which gets its gacha object
 * through Open; only the welcome tickets have a handler of their own here.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The daily gacha's messages.</summary>
internal sealed class DailyGachaMessages()
    : GachaMessages<DailyGacha>(ActivityOpenStateType.DailyGacha, NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN)
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.DAILY_GACHA_DATA_CONFIG, Read);
        routes.On(NetMessageId.DAILY_GACHA_HUNCH_ITEM, Draw);
        routes.On(NetMessageId.DAILY_GACHA_HUNCH_DETAILS, ReadDetails);
        routes.On(NetMessageId.DAILY_GACHA_FREE_RECEIVE, Welcome);
        routes.On(NetMessageId.DAILY_GACHA_BUY_TICKET, BuyTickets);
        routes.On(NetMessageId.DAILY_GACHA_HUNCH_SHOPLIST, ReadShop);
        routes.On(NetMessageId.DAILY_GACHA_HUNCH_BUY, Buy);
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        // Without a running round the record stays as the caller passed it, with no kits and no
        // red point added.
        if (!round.IsRunning) return;

        // The featured kit's state and times are copied from the record itself, so the caller must
        // have set those before this call.
        var gacha = Open(player, round);
        (record.kitIds, record.chars) = (gacha.KitIds, gacha.CharacterIds);
        (record.upKitId, record.upCharId, record.upOpenState) = (gacha.Featured.Kit, gacha.Featured.Character, record.openState);
        (record.upStartTime, record.upEndTime, record.upResTimes) = (record.startTime, record.endTime, record.resTimes);
        record.redPoint = gacha.HasRedPoint ? 1 : 0;
    }

    protected override DailyGacha Open(Player player, Round round) => new(player, round);

    private Reply<object> Welcome(Player player) => Answer(player, gacha => gacha.GiveWelcomeTickets());
}
