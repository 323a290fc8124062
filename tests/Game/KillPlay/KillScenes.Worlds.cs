/*
 * Lists kill scenes for the second world, its towers, the fortune trades and the festival. Most
 * get their starting state from a Setup script, but the piggy banks would take too long to play,
 * so their Arrange methods fill them with direct requests. Those requests go through Send, which
 * checks the replies and lets the game come to rest between them.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;
using static Brenvale.Game.Framework.PlayerStage;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>The second world and its towers, the fortune tower's trades, the diary and the festival.</summary>
internal static partial class KillScenes
{
    private const string SecondWorld = "click mainPageBtn; click secondWorldBtn; wait 2";
    /// <summary>
    /// Stops inside the running level with three characters chosen; the scene adds finishing it and
    /// claiming the reward.
    /// </summary>
    private const string ScoredLevel = $"{SecondWorld}; click WhistlerWeatherStation; wait 1; "
        + "click Card1; click Card2; click Card3; click btnOKObj; until BattleUI; wait 4";
    private const string FestivalRewards = $"{Festival}; click Anniversary1TabObj; wait 1";

    private static KillScene[] Worlds() =>
    [
        new("scored level", Rich, $"{ScoredLevel}; finish; until SecondWorldResultPanel; wait 6; click ClaimBtn; wait 4"),
        new("second world wheel", Rich, $"{SecondWorld}; click btnStart; wait 8")
        {
            Setup = "open SecondWorldTurnTablePanel; wait 1", IsRepeatable = true,
        },
        new("city gift", Veteran, "open CityGiftPanel; wait 1; click ReceiveBtn; wait 2") { IsRepeatable = true },
        new("piggy bank", Veteran, "open TowerPiggyBankPanel; wait 1; click \"Claim\"; wait 2")
        {
            Arrange = FillPiggyBank, Setup = "open TowerPiggyBankPanel; wait 1", // brings the day's tickets
        },
        new("second piggy bank", Veteran,
            "open TowerPiggyBankPanel; wait 1; click DiamondBtn; wait 1; click CommonDialog/YesBtnObj; wait 2")
        {
            Arrange = EmptyAndFillPiggyBank, Setup = "open TowerPiggyBankPanel; wait 1",
        },
        new("relive", Rich, "open FortuneReliveDialog; wait 1; click DiamondBtn; wait 2")
        {
            IsRepeatable = true,
        },
        new("fortune model", Rich, "open FortuneExchangeDialog; wait 1; click ExchangeBtnObj; wait 4")
        {
            Setup = "option GetTowerFragments; wait 1", IsRepeatable = true,
        },
        new("festival step", Rich, $"{FestivalRewards}; click Tile; wait 2")
        {
            Setup = "option Goods Diamond; option Amount 30; option SpendGoods; wait 1",
        },
        new("box of pieces", Rich, "open FestivalSelfChosePanel; wait 1; click Item; click receiveBtnObj; wait 2")
        {
            Setup = "option Goods Piece_Random_Bag1; option Amount 1; option GainGoods; wait 1",
        },
        new("VIP offer", Rich,
            $"click ShopEnter; try MonthCardItem/BuyBtn; try YesBtnObj; wait 1; {PaymentOnce}; click MonthCardItem/GetRewardBtn; wait 2"),
    ];

    /// <summary>Plays the first floor of the science tower so often that its bank is full; a lost floor pays a little, too.</summary>
    private static void FillPiggyBank()
    {
        // Serves as both the number of runs and the number of tickets added, so each run has one
        // to pay with.
        const int Floors = 75;
        const TowerAttributeValue Science = TowerAttributeValue.KJ;
        SkipToSunday(); // when all towers are open
        PlayerDataManager.Instance.AddGoods(GoodsType.Attribute_Tower_Ticket, Floors);
        // Needs at least one unlocked character, since the result of Find is used without a null
        // check.
        var character = CharacterDataManager.Instance.AllCharacterDatas.Find(data => data.IsUnlocked())!.Id;
        var result = new TowerReqChallengeLevelResult { towerTypeId = Science, fightList = [character], good = 1 };
        for (var i = 0; i < Floors; i++)
        {
            // One run is three requests in the order of play: pay the ticket, report the result,
            // take the reward. The same result object serves every run.
            Send(NetMessageId.TOWER_COST_TICKETS, new TowerStartRequest(Science, 1, 0, []));
            Send(NetMessageId.TOWER_CHALLENGE_LEVEL, result);
            Send(NetMessageId.TOWER_GET_TOKEN, new TowerRewardRequest(Science, 1, GetTowerLevelRewardType.Normal, 0));
        }
    }

    /// <summary>Only the first bank is free.</summary>
    private static void EmptyAndFillPiggyBank()
    {
        FillPiggyBank();
        // Takes the free bank, so that the one filled next is the one the script has to pay
        // diamonds for.
        Send(NetMessageId.TOWER_GET_PIGGY_BANK, new TowerRequest(TowerAttributeValue.KJ));
        FillPiggyBank();
    }

    /// <summary>
    /// DayOfWeek counts from Sunday as 0, so Wednesday gives (7 - 3) % 7 = 4 days. On a Sunday the
    /// remainder turns 7 into 0, and the clock stays where it is.
    /// </summary>
    private static void SkipToSunday() => TimeManager.Skip(TimeSpan.FromDays((7 - (int)TimeManager.Now.DayOfWeek) % 7));

    private static void Send(int message, object request)
    {
        NetWorkManager.Instance.Send<object>(message, request, reply => Assert.True(reply.IsOk), SendOptions.Silent);
        // Lets the request be worked off before the caller sends another that builds on it.
        App.Current.RunUntilIdle();
    }
}
