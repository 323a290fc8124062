/*
 * Describes both gachas as DrawSetup values, which name the goods, messages, panels and report
 * scenes to use. Timed is a copy of Daily with a few members replaced, so a change to Daily
 * reaches the time-limited gacha too, unless Timed sets that member itself. DailyTimeGachaManager
 * reads Timed once and keeps it as its Setup.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The goods, messages and panels of the two gachas, which share tickets, result screens and the shop.</summary>
internal static class DailyGachaSetups
{
    public static DrawSetup Daily => new()
    {
        Ticket = GoodsType.DailyGacha_Ticket,
        TicketName = TextId.DailyDrawTickets,
        LevelTypes = [HunchItem.DailyLevel],
        EndCodes = [NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN, NetWorkErrorCode.GACHA_ACTIVITY_END],
        QuietCodes = [NetWorkErrorCode.GACHA_GIFT_REWARD_REPEAT_ERROR],
        DrawMessage = NetMessageId.DAILY_GACHA_HUNCH_ITEM,
        DetailsMessage = NetMessageId.DAILY_GACHA_HUNCH_DETAILS,
        ShopMessage = NetMessageId.DAILY_GACHA_HUNCH_SHOPLIST,
        BuyMessage = NetMessageId.DAILY_GACHA_HUNCH_BUY,
        BuyTicketMessage = NetMessageId.DAILY_GACHA_BUY_TICKET,
        SinglePanel = GameState.DailyGachaSinglePanel,
        TenPanel = GameState.DailyGachaTenPanel,
        KitProgressPanel = GameState.DailyGachaRewardKitPanel,
        CharacterProgressPanel = GameState.DailyGachaRewardCharactorPanel,
        BackdropOf = DailyGachaPictures.Backdrop,
        CoinsSpentScene = (int)ThinkingCoinsConsumeScene.Coins_DailyGachaBuyScene,
        CoinsGainedScene = (int)ThinkingCoinsProductScene.Coins_DailyGachaBuyScene,
        DiamondsSpentScene = (int)ThinkingDiamondsConsumeScene.Diamond_DailyGachaTicket,
        TipsScene = (int)ThinkingTipsProductScene.Tips_DailyGacha,
    };

    /// <summary>
    /// The end codes are Daily's two plus one, three in all; without the spread the first two would
    /// be lost. Ticket, shop messages and result panels stay those of Daily. The backdrop function
    /// reads TimeUpCurKit when it is called, so it follows a later pick although the setup is kept.
    /// </summary>
    public static DrawSetup Timed => Daily with
    {
        EndCodes = [.. Daily.EndCodes, NetWorkErrorCode.TIME_UP_CLOSURE_ERROR],
        DrawMessage = NetMessageId.DAILY_TIME_GACHA_HUNCH_ITEM,
        DetailsMessage = NetMessageId.DAILY_TIME_GACHA_HUNCH_DETAILS,

        // A returning kit can bring a character whose own kit is in another gacha.
        BackdropOf = kit => DailyGachaPictures.Backdrop(kit)
            ?? DailyGachaPictures.Backdrop((Kit)DailyTimeGachaManager.Instance.TimeUpCurKit),
        TipsScene = (int)ThinkingTipsProductScene.Tips_Gacha,
    };
}
