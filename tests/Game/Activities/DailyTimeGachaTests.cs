/*
 * Plays the timed gacha, where a timed ticket lets the player pick one kit from a list and
 * ordinary gacha tickets then pay for the draws. The constructor leads each test to the list of
 * picks, so a test either calls Pick first or checks the list itself. The tests rest on the first
 * entry being kit 45, and use kit 49 as one that was not picked. Timed holds the running pick, its
 * character and the list, while the tickets for the draws are shared with the daily gacha.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class DailyTimeGachaTests : DailyGachaTest
{
    /// <summary>
    /// Runs before each test, after the base constructor has started the round. Enter has to come
    /// first, because TimeUpBtn is on the page that it opens.
    /// </summary>
    public DailyTimeGachaTests()
    {
        Enter();
        Click("TimeUpBtn");
    }

    [Fact]
    public void APickRunsForSevenDaysAndThenLeadsBackToTheList()
    {
        Pick(1);
        // The first entry is kit 45 and its pick takes the only timed ticket. While it runs, no
        // other kit of the list can be opened.
        Assert.Equal((45, 0), (Timed.TimeUpCurKit, Player.GetGoods(GoodsType.DailyGachaTimeTicket)));
        Assert.False(Timed.IsCurrentKitCanOpenInTimeUp((Kit)49));

        // Not every answer lists the kits again.
        Timed.ApplyOpenState(new() { kitId = -1, upCharId = -1, openState = -1 });
        // The answer above has -1 in its fields and no list, and must leave the list of an earlier
        // answer in place.
        Assert.Contains(49, Timed.TimeUpKitIds);
        var before = Tickets;
        Click("SceneOneBtn");
        CloseResults();

        // Eight days are safely past the seven that a pick runs. The page is still open, so it has
        // to notice the end by itself and tell of it in a dialog.
        SkipTo(TimeManager.Now.AddDays(8));
        Settle();
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("CommonDialog/YesBtnObj", "TimeUpBtn");

        // The single draw took one ordinary ticket, and the end of the pick took none.
        Assert.Equal((before - 1, GameState.DailyTimeGachaPickPanel), (Tickets, Ui.GetCurrentState()));
        Assert.True(Timed.IsCurrentKitCanOpenInTimeUp((Kit)49));

        // The first pick has used up the timed ticket, so a second pick needs a new one.
        Own(GoodsType.DailyGachaTimeTicket, 1);
        Pick(2);
        Assert.Contains(Timed.TimeUpCurKit, Player.ActivityKitList);
    }

    [Fact]
    public void APickWhoseAnswerWasLostRunsNevertheless()
    {
        // Only the answer is lost: the server has made the pick. After Cancel the page is opened
        // anew, its state is asked for again, and TimeUpBtn leads straight to the draw of kit 45
        // with the ticket spent.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.DAILY_TIME_GACHA_PICK_ID;
        Pick(1);
        Click("CommonDialog/CancelBtnObj");
        Ui.HideAllUI();
        Ui.ShowUI(GameState.DailyGachaPanel);
        Settle();
        Click("TimeUpBtn");
        Assert.Equal((true, 45), (Ui.IsOpenPanel(GameState.DailyTimeGachaPanel), Timed.TimeUpCurKit));
        Assert.Equal(0, Player.GetGoods(GoodsType.DailyGachaTimeTicket));
    }

    [Fact]
    public void APickThatComesTooLateSaysSo()
    {
        using var line = new BadLine(Game.App) { Code = NetWorkErrorCode.TIME_UP_CLOSURE_ERROR };
        Click("Pick1/PickBtn");
        // The fault is set between the two clicks, so that the refusal meets the pick itself and
        // not anything asked before it.
        line.Fault = LineFault.Refusal;
        Click("OpenBtn");
        Assert.Equal(Texts.Get(TextId.ActivityEnded), ToastText);
        Assert.False(Timed.IsRunning);
    }

    [Fact]
    public void ACharacterWhoIsNotThereYetHasNoPictureInTheList()
    {
        var picture = Game.Hand.Sight.Find("Pick1").Get<DailyTimeGachaPickItem>()!.CharacterImg.Owner;
        // The picture has to be there at first, or its absence at the end would prove nothing.
        Assert.True(picture.ActiveSelf);
        CharacterDataManager.Instance.UpdateCharacterShowStatusFromServer([Timed.TimeUpKitList.Find(entry => entry.id == 1)!.charId]);
        // The list is closed and shown again to build its rows from the new status, and the row is
        // looked up once more below.
        Ui.HideUI(GameState.DailyTimeGachaPickPanel);
        Ui.ShowUI(GameState.DailyTimeGachaPickPanel);
        Settle();
        Assert.False(Game.Hand.Sight.Find("Pick1").Get<DailyTimeGachaPickItem>()!.CharacterImg.Owner.ActiveSelf);
    }

    [Fact]
    public void APickStillTellsWhatIsCollectedAfterARestart()
    {
        Pick(1);
        var counts = Counts;
        // Two empty texts would also be equal after the restart.
        Assert.NotEmpty(counts);

        Game.Restart();
        Ui.ShowUI(GameState.DailyTimeGachaPanel);
        Settle();
        Assert.Equal(counts, Counts);
    }

    [Fact]
    public void ACharacterWithAllPiecesIsPresentedAfterTheNextDraw()
    {
        Pick(1);
        // The pieces belong to the character of the pick, so they can be given only after Pick.
        // They alone present nobody; the presentation comes with the next draw, and CloseResults
        // tells of it.
        Own(CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(Timed.TimeCharId, CharacterForm.First), 60);
        Click("SceneOneBtn");
        Assert.True(CloseResults());
    }

    [Fact]
    public void TheShopsDotGoesWithTheFirstLookAtIt()
    {
        Pick(1);
        // The first pass sees the dot, then opens the shop and comes back; the second finds it
        // gone.
        foreach (var isNew in new[] { true, false })
        {
            Assert.Equal(isNew, Panel<DailyDrawScreen>(GameState.DailyTimeGachaPanel).MoreDisRedPointObj.ActiveSelf);
            Click("MoreDisStoreObj", "DailyGachaStorePanel/BackBtn");
        }
    }

    [Fact]
    public void TheDetailsListThePickedKit()
    {
        Pick(1);

        ReadDetails(GameState.DailyTimeGachaDetailsPanel, (Kit)Timed.TimeUpCurKit);

        Assert.Equal(GameState.DailyTimeGachaPanel, Ui.GetCurrentState());
    }

    [Fact]
    public void APickWithoutATicketLeadsToTheStore()
    {
        // Without a ticket the same clicks as in any pick start nothing, and offer a way to the
        // store instead.
        Own(GoodsType.DailyGachaTimeTicket, 0);

        Pick(1);
        Settle(4);
        Click("jumpBtn");

        Assert.False(Timed.IsRunning);
        Settle();
        Assert.Contains(Ui.GetObjByGameState(GameState.StorePanel)!.GetAllBelow<Text>(), label => label.Text == "Timed Draw Ticket");
    }

    /// <summary>
    /// The same row is filled with one way after another, so only the way decides whether its
    /// button can be pressed.
    /// </summary>
    [Theory]
    [InlineData(CharacterGetManner.MysteryStore, true)]
    [InlineData(CharacterGetManner.ArenaShop, false)]
    [InlineData(CharacterGetManner.Tower, false)]
    public void OnlyAnOpenWayToTicketsCanBeTaken(CharacterGetManner way, bool isOpen) =>
        Assert.Equal(isOpen, ShowWay(way).JumpBtn.Interactable);

    /// <summary>Such as on another device.</summary>
    [Fact]
    public void APickThatWasReplacedElsewhereLeavesTheListOfEvents()
    {
        Pick(1);
        var before = Timed.TimeUpCurKit;
        // The order matters: 49 must first take the place of the picked kit in the list, so that
        // 0, which means no pick, can be seen to remove it. The 0 itself must not be listed.
        foreach (var kit in new[] { 49, 0 })
        {
            Answer(NetMessageId.DAILY_TIME_GACHA_DATA_CONFIG, new DailyTimeGachaConfigData { upKitId = kit }, () =>
            {
                Timed.RequestState();
                Settle();
            });
            Assert.Equal((kit, kit > 0), (Timed.TimeUpCurKit, Timed.IsRunning));
            Assert.Equal(kit > 0, Player.ActivityKitList.Contains(49));
            Assert.DoesNotContain(Player.ActivityKitList, listed => listed == before || listed == 0);
        }
    }

    [Fact]
    public void TheArenaWayOpensTheStoreOnceTheArenaHasAnswered()
    {
        // The arena's way is closed here, so its button is enabled by hand to reach what a click
        // on it does.
        ShowWay(CharacterGetManner.ArenaShop).JumpBtn.Interactable = true;

        Click("jumpBtn");
        Settle();

        Assert.True(Ui.IsOpenPanel(GameState.StorePanel));
    }

    [Fact]
    public void TheListBringsTheTicketOfANewRoundWhenAKitLeadsToIt()
    {
        Pick(1);
        Ui.HideAllUI();
        // By then the earlier pick is over and a new round has begun. The ticket spent on kit 45
        // must be back at 1 once the list is open, although no page of the gacha was visited on
        // the way.
        SkipTo(TimeManager.Now.AddDays(28));

        DailyGachaRoutes.GotoKit(49);
        Settle();

        Assert.Equal((GameState.DailyTimeGachaPickPanel, 1), (Ui.GetCurrentState(), Player.GetGoods(GoodsType.DailyGachaTimeTicket)));
    }

    [Fact]
    public void OnlyThePickedKitAndItsCharacterLeadToTheDraw()
    {
        Pick(1);
        var shop = Game.Hand.Sight.Find("DailyTimeGachaPanel/MoreDisStoreObj");
        Timed.Data!.isShowShop = 0;
        // A change to the data alone does not reach the open page; the announcement makes it look
        // again.
        DailyGachaManager.Announce();
        Assert.False(shop.ActiveSelf);

        // The daily draw has some of the other kits.
        var kits = Timed.TimeUpKitIds.FindAll(kit => kit != Timed.TimeUpCurKit && !Daily.GetIsContainKit((Kit)kit));
        var characters = Timed.TimeUpCharIds.Select(CharacterDataManager.Instance.GetCharacterDataById).OfType<CharacterData>()
            .Where(character => character.Id != Timed.TimeCharId && !Daily.GetIsContainKit((Kit)character.MannerData)).ToList();
        // With an empty list the two checks below would pass without trying a single route.
        Assert.True(kits.Count > 0 && characters.Count > 0);
        Ui.HideAllUI();
        // The route is the predicate here: it is tried for each kit and has to return false for
        // them all. That no panel has opened is checked apart, as a route could open one and still
        // return false.
        Assert.DoesNotContain(kits, DailyGachaRoutes.GotoKit);
        Assert.DoesNotContain(characters, DailyGachaRoutes.GotoCharacter);
        Assert.False(Ui.IsOpenPanel(GameState.DailyTimeGachaPanel));
        Assert.True(DailyGachaRoutes.GotoCharacter(CharacterDataManager.Instance.GetCharacterDataById(Timed.TimeCharId)!));
        Assert.True(Ui.IsOpenPanel(GameState.DailyTimeGachaPanel));
    }

    [Fact]
    public void TheKitScreenLeadsBackToTheListAndAfterAPickToTheDraw()
    {
        // Closed before a pick, the kit screen must uncover the list, or Pick would not find its
        // button. After the pick the same button must lead to the draw.
        Click("Pick1/LookBtn", "KitInfoPanel/closeBtn");
        Pick(1);

        Click("KitDetailBtn", "KitInfoPanel/closeBtn");
        Settle();

        Assert.True(Ui.IsOpenPanel(GameState.DailyTimeGachaPanel));
    }

    [Fact]
    public void ALockedModelOfAPickedKitThatBelongsToAnotherEventLeadsToTheDraw()
    {
        Timed.RequestPick(3, _ => { });
        Settle();
        Ui.HideAllUI();
        // Set before the kit screen is shown, so that it opens on the kit that was just picked.
        Player.CurrentKit = (Kit)Timed.TimeUpCurKit;
        Ui.ShowUI(GameState.KitInfoPanel);
        Settle();

        Click("KDomeChurchStyle", "CommonDialog/YesBtnObj");

        Assert.Equal(GameState.DailyTimeGachaPanel, Ui.GetCurrentState());
    }

    [Fact]
    public void OneConfirmationBuysOneTenDrawWhileBothScreensAreOpen()
    {
        Pick(1);
        // Twenty tickets tell one draw from two: 10 are left if a single screen hears the
        // confirmation, 0 if both do.
        Own(Ticket, 20);
        Ui.ShowUI(GameState.DailyGachaPanel);
        Ui.ShowUI(GameState.DailyTimeGachaPanel);
        Settle();

        Click("DailyTimeGachaPanel/SceneTenBtn", "YesBtn");
        CloseResults();

        Assert.Equal((10, 10), (Tickets, Timed.Data!.timeTotalHunchTimes));
        Assert.False(Ui.IsOpenPanel(GameState.DailyGachaSpecialPackagePanel));
    }

    private static string Counts => Panel<DailyDrawScreen>(GameState.DailyTimeGachaPanel).HaveCountText.Text;

    /// <summary>
    /// Opens the ways to a ticket from the counter, takes the row of the button found there and
    /// fills it anew with the given way. Needs the list of picks to be open.
    /// </summary>
    private TimeTicketHowToGetItem ShowWay(CharacterGetManner way)
    {
        Click("TimeTickets/AddBtn");
        var row = Game.Hand.Sight.Find("jumpBtn").Parent!.Get<TimeTicketHowToGetItem>()!;
        row.Init(way);
        return row;
    }

    /// <summary>
    /// The id is the entry's number in the list, not a kit: 1 stands for kit 45. Works only while
    /// the list is open.
    /// </summary>
    private void Pick(int id) => Click($"Pick{id}/PickBtn", "OpenBtn");
}
