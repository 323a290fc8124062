/*
 * Connects the time-limited gacha's messages to its handlers and reports the player's pick in the
 * activity overview. Drawing and details use the handlers inherited from GachaMessages, while
 * Visit and Pick pass through Answer to the TimeGacha that Open creates.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The time-limited gacha's messages; its tickets and shop are the daily gacha's.</summary>
internal sealed class TimeGachaMessages()
    : GachaMessages<TimeGacha>(ActivityOpenStateType.DailyTimeGacha, NetWorkErrorCode.TIME_UP_CLOSURE_ERROR)
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.DAILY_TIME_GACHA_DATA_CONFIG, Visit);
        routes.On(NetMessageId.DAILY_TIME_GACHA_HUNCH_ITEM, Draw);
        routes.On(NetMessageId.DAILY_TIME_GACHA_HUNCH_DETAILS, ReadDetails);
        routes.On(NetMessageId.DAILY_TIME_GACHA_PICK_ID, Pick);
    }

    /// <summary>The record tells of the player's pick, not of the calendar's round.</summary>
    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        if (!round.IsRunning) return;

        // DescribePick only reads; Visit would also hand out the round's ticket, which a mere look
        // at the overview must not do.
        var state = Open(player, round).DescribePick();
        (record.openState, record.kitId, record.upCharId) = (state.openState, state.upKitId, state.upCharId);
        (record.startTime, record.endTime, record.resTimes) = (state.starDate, state.endDate, state.upResTimes);
        record.timeReopenUpList = state.timeReopenUpList;
        // The id is above 0 only while a pick runs. Without this check a player with no pick would
        // pull changeTime down to 0. The minimum keeps an earlier change: 1000 with an end at 800
        // becomes 800, but 700 stays.
        if (state.id > 0) record.changeTime = Math.Min(record.changeTime, state.endDate);
    }

    protected override TimeGacha Open(Player player, Round round) => new(player, round);

    private Reply<object> Visit(Player player) => Answer(player, gacha => gacha.Visit());

    private Reply<object> Pick(Player player, DailyTimePickIdReqData request) => Answer(player, gacha => gacha.Pick(request.id));
}
