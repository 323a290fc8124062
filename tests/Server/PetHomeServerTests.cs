/*
 * Plays the pet home through the server's messages and checks the reply codes, the goods and the
 * state of places, furniture and decorations. A test logs a player in, sends requests through
 * small helpers such as Open, Collect and Decorate, and moves the shared Clock by hand, since
 * searching and surprises depend on the time that has passed. Most tests start from AtHome, which
 * puts the hamster on place 1 at midnight. The server keeps a player's state between calls, so the
 * steps of a test build on each other and cannot be reordered.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>The pet home with the game's own tables.</summary>
public sealed class PetHomeServerTests : ServerTest
{
    private const int Hamster = 2, AcornCottage = 1, LogSeesaw = 2, FlowerTub = 11, HousePoint = 1, PlayPoint = 2;
    /// <summary>
    /// Plan and CanBeMade are furniture states as the client receives them; SeesawPlan is the item
    /// whose possession moves the seesaw to one of them.
    /// </summary>
    private const int Plan = 2, CanBeMade = 4, SeesawPlan = 3102;

    /// <summary>
    /// xUnit builds a new instance for each test case, so the tables are in place before any player
    /// logs in.
    /// </summary>
    public PetHomeServerTests() => UseGameTables();

    [Fact]
    public async Task TheGuideLeadsFromTheFirstPetToAPlacedPieceAndGivesNothingTwice()
    {
        var player = await LogIn();
        // Opening with the guide flag is enough to find the hamster on the first place with 60
        // tokens waiting; no pieces, unlocking or move are needed.
        var home = await Open(player, isGuide: true);
        Assert.Equal((1, 1, Hamster, 60), (home.homeLevel, home.skyId, home.petPointList[0].petId, home.petPointList[0].rewardToken));
        Assert.Equal([AreaPoint.CanOpen, 0, 0, 0, 0], home.unlockAreaList.Select(area => area.state));

        // The 60 tokens count twice over, as home tokens to spend and as experience for the home
        // level.
        var collected = (await player.Send<PetHomeConfigResData>(PETHOME_TOKEN_RECEIVE, new object())).data!;
        Assert.Equal((60, 60, 1), (collected.homeToken, collected.totalExp, collected.rewardPointList.Single()));
        // The guide flag is sent a second time on purpose: the 60 tokens must not appear again.
        Assert.Equal(0, (await Open(player, isGuide: true)).petPointList[0].rewardToken);

        var area = (await player.Send<UnlockAreaResData>(PETHOME_UNLOCK_AREA, new UnlockAreaReq(1))).data!;
        Assert.Equal((5, 5), (area.decorateRes.decorateList.Count, area.decorateRes.rewardItemList.Count));
        Assert.Equal(HomeLevelReward.Taken, area.homeLevelRewardList[0].state);
        // Opening the area again is refused with 323, but the reply still carries the five
        // decorations, so their number shows that none was added twice.
        var again = await player.Send<UnlockAreaResData>(PETHOME_UNLOCK_AREA, new UnlockAreaReq(1));
        Assert.Equal((323, 5), (again.code, again.data!.decorateRes.decorateList.Count));
        var locked = await player.Send<UnlockAreaResData>(PETHOME_UNLOCK_AREA, new UnlockAreaReq(2));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, locked.code);

        Assert.Equal(0, (await Make(player, AcornCottage)).code);
        Assert.Equal(325, (await Make(player, AcornCottage)).code);
        // Of the 60 tokens 10 are left after one opened area, one cottage and three refusals, so
        // the second attempt to make the cottage was not charged.
        Assert.Equal(10, await player.Count(Goods.HomeToken));
        // A piece of furniture fits only a point of its own sort, so the cottage is refused on the
        // play point before it is accepted on the house point.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Place(player, AcornCottage, PlayPoint)).code);
        Assert.Equal(AcornCottage, (await Place(player, AcornCottage, HousePoint)).data!.furniturePoint!.furnitureId);
        Assert.Equal(AcornCottage, (await Open(player)).unlockFurnitureList[0].furnitureId);
    }

    [Fact]
    public async Task APlaceGivesEightHoursADayAndWhatIsFullWaits()
    {
        var player = await AtHome();
        Clock.Now += TimeSpan.FromHours(3);
        // The search yields one token a minute: three hours give 180 tokens and 180 minutes.
        Assert.Equal((180, 180), Search(await Open(player)));
        Assert.Equal(180, (await Collect(player)).homeToken);
        Clock.Now += TimeSpan.FromHours(7);
        // It is now ten o'clock, but a day allows 480 minutes. 180 of them are collected, so 300
        // tokens wait while the minutes stand at the full 480.
        Assert.Equal((300, 480), Search(await Open(player)));
        Clock.Now += TimeSpan.FromHours(1);
        // With the whole day's share collected the minutes read -1, which tells a finished day
        // from a search that has just begun, where they read 0.
        Assert.Equal((0, -1), Search(await Collect(player)));

        Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal((480, 480), Search(await Open(player)));
        // The place has been full since the day before, so this day adds nothing and uses up none
        // of its own minutes. After collecting, the search starts anew at 0 instead of ending at
        // -1.
        Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal((0, 0), Search(await Collect(player)));
    }

    [Fact]
    public async Task ThePetsSearchGoesOnOverMidnight()
    {
        var player = await AtHome();
        // The hamster is sent away at midnight and invited at 18:00, so that its eight hours run
        // until 02:00 of the next day.
        await Move(player, PetHomeUpdatePetStateReq.SendAway);
        Clock.Now += TimeSpan.FromHours(18);
        await Move(player, PetHomeUpdatePetStateReq.Invite);
        Clock.Now += TimeSpan.FromHours(8);
        Assert.Equal((480, 480), Search(await Open(player)));
        // Of the 480 minutes 360 fell before midnight and 120 after it. Those 120 still count for
        // the new day once the tokens are collected.
        Assert.Equal((0, 120), Search(await Collect(player)));
        Clock.Now += TimeSpan.FromHours(8);
        // Eight more hours would give 480 tokens, but the new day has only 480 - 120 = 360 minutes
        // left.
        Assert.Equal((360, 480), Search(await Open(player)));
    }

    [Fact]
    public async Task AMovedPetLeavesItsFormerPlace()
    {
        // The second place has to be paid with what the hamster finds.
        var player = await AtHome();
        // Six days give 6 x 480 = 2880 tokens. They have to be collected daily, because a full
        // place stops searching.
        for (var day = 0; day < 6; day++)
        {
            Clock.Now += TimeSpan.FromDays(1);
            await Collect(player);
        }

        // These replies are not checked; an area that stayed closed would show up in the last
        // assertion, where the hamster has to stand on place 2.
        foreach (var area in new[] { 1, 2 }) await player.Send<UnlockAreaResData>(PETHOME_UNLOCK_AREA, new UnlockAreaReq(area));
        await Move(player, PetHomeUpdatePetStateReq.Invite, place: 2);
        // The first place must read 0: a move takes the pet away from there and does not leave it
        // searching on two places.
        Assert.Equal([0, Hamster], (await Open(player)).petPointList.Take(2).Select(place => place.petId));
    }

    [Fact]
    public async Task TokensRaiseTheLevelWhichBringsPlansRoomAndAttributes()
    {
        var player = await AtHome();
        Clock.Now += TimeSpan.FromHours(8);
        var home = await Collect(player);
        // The 480 tokens collected are 480 experience. Level 2 takes 200 of it, which leaves 280
        // of the 300 needed for the next level.
        Assert.Equal((1, 2, 280, 300), (home.beforeHomeLevel, home.homeLevel, home.leftExp, home.needExp));
        Assert.Equal((25, 30, 2), (home.beforeAreaNum, home.currentAreaNum, home.homeAttribList[6].attribVal));
        // The rise is reported once, in the reply to the collection; the next opening already
        // gives 2 as the level before.
        Assert.Equal((2, 30), ((await Open(player)).beforeHomeLevel, home.decorateRes.areaTotal));

        var taken = (await player.Send<ReceiveHomeLevelRewardData>(PETHOME_LEVEL_REWARD, new ReceiveHomeLevelRewardReq(2))).data!;
        // The player holds 480 tokens and the seesaw costs 600, so the reward brings the state to
        // Plan and not to CanBeMade.
        Assert.Equal(Plan, taken.furnitureStateDateList.Find(item => item.id == LogSeesaw)!.state);
        Assert.Equal(SeesawPlan, taken.changeItemList.Single().itemId);
        // The reply to the second request is ignored; what matters is that the number of plans
        // stays at one.
        await player.Send<ReceiveHomeLevelRewardData>(PETHOME_LEVEL_REWARD, new ReceiveHomeLevelRewardReq(2));
        Assert.Equal(1, await player.Count(SeesawPlan));
        var locked = await player.Send<ReceiveHomeLevelRewardData>(PETHOME_LEVEL_REWARD, new ReceiveHomeLevelRewardReq(3));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, locked.code);
    }

    /// <param name="tokens">The seesaw costs 600.</param>
    [Theory]
    [InlineData(599, Plan)]
    [InlineData(600, CanBeMade)]
    public async Task APlanWithEnoughTokensCanBeMade(int tokens, int state)
    {
        var player = await AtHome();
        // The plan is handed over as an ordinary item, without the level reward: the state follows
        // from the goods the player holds when the home is opened.
        await player.Add(SeesawPlan, 1);
        await player.Add(Goods.HomeToken, tokens);
        Assert.Equal(state, (await Open(player)).furnitureStateDateList.Find(item => item.id == LogSeesaw)!.state);
    }

    /// <summary>
    /// A row names the furniture, the way of paying, the goods, the price and the code for a
    /// shortage. Furniture 15, for example, is bought by way 4 for 6000 coins, and too few coins
    /// give 327.
    /// </summary>
    [Theory]
    [InlineData(15, 4, Goods.Coin, 6000, 327)]
    [InlineData(17, 5, Goods.HomeToken, 2000, 329)]
    [InlineData(18, 3, Goods.Diamond, 120, 328)]
    [InlineData(19, 8, 123, 30, 330)]
    public async Task APlanIsBoughtOnceByTheWayOfItsRow(int furniture, int way, int goods, int price, int shortage)
    {
        var player = await AtHome();
        Assert.Equal(shortage, (await BuyPlan(player, furniture, way)).code);
        await player.Add(goods, price + 5);
        Assert.Equal(0, (await BuyPlan(player, furniture, way)).code);
        // The second purchase also answers 0 but takes nothing: price + 5 was added, and 5 are
        // left after both.
        Assert.Equal(0, (await BuyPlan(player, furniture, way)).code);
        Assert.Equal(5, await player.Count(goods));
        // The other way only has to differ from the one in the row, hence 3 for way 4 and 4 for
        // the rest. It is refused although the player already has the plan.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await BuyPlan(player, furniture, way == 4 ? 3 : 4)).code);
    }

    [Fact]
    public async Task ADecorationStandsOnceOnTheIslandOrInTheHouse()
    {
        var player = await AtHome();
        // One item 3311 is one copy of the flower tub. The island and the house draw on the same
        // copies.
        await player.Add(3300 + FlowerTub, 1);
        var placed = (await Decorate(player, "-1", 5000, 0, 6000, 1000, 0)).data!;
        Assert.Equal((1, 25, 1), (placed.currentArea, placed.areaTotal, placed.decorateList.Count));
        // The uuid -1 asks for a new piece, and the only copy is already standing, which gives
        // 341.
        Assert.Equal(341, (await Decorate(player, "-1", 0, 0, 0, 1000, 0)).code);
        var inHouse = new EditHouseModelReq { roomId = 1, roomModeId = FlowerTub, tag = 1, pointInfoList = [0, 900, 0, 1000, 0] };
        Assert.Equal(NetWorkErrorCode.SMALL_HOUSE_SUM_ERROR, (await player.Send<EditHouseModelData>(HOUSE_ADD_FURNITURE, inHouse)).code);
        // The first number has a limit that 90000 exceeds, while the last number of the next call
        // may be 90000.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Decorate(player, placed.uuid, 90000, 0, 0, 1000, 0)).code);
        // With the uuid of a standing piece the same message moves it, so no second copy is needed
        // and the list still holds one entry.
        await Decorate(player, placed.uuid, 7000, 0, 8000, 1200, 90000);
        Assert.Equal([7000, 0, 8000, 1200, 90000], (await Open(player)).decorateRes.decorateList.Single().pointInfoList);

        // Removing the tub from the island frees its copy. The house then accepts the request it
        // refused before, and now the island is refused.
        await player.Send<DeleteDecorateData>(PETHOME_DELETE_DECORATE, new DeleteDecorateReq(DeleteDecorateReq.AllOfKind, "", FlowerTub));
        Assert.Equal(0, (await player.Send<EditHouseModelData>(HOUSE_ADD_FURNITURE, inHouse)).code);
        Assert.Equal(341, (await Decorate(player, "-1", 5000, 0, 6000, 1000, 0)).code);
    }

    [Fact]
    public async Task TheIslandHoldsAsManyDecorationsAsItHasSpaceFor()
    {
        const int OtherDecoration = 12;
        var player = await AtHome();
        // 30 copies are more than the 25 spaces of a level 1 home, so the space runs out first and
        // not the copies.
        await player.Add(3300 + FlowerTub, 30);
        // The fourth number is the scale, from 700 to 1300 with both ends allowed: 1300 passes
        // here and 700 below, while 699 and 1301 are refused.
        var first = (await Decorate(player, "-1", 0, 0, 0, 1300, 0)).data!.uuid;
        foreach (var scale in (int[])[699, 1301])
            Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Decorate(player, first, 0, 0, 0, scale, 0)).code);
        Assert.Equal((0, NetWorkErrorCode.INVALID_PARAM), ((await Decorate(player, first, 0, 0, 0, 700, 0)).code,
            (await Decorate(player, "unknown", 0, 0, 0, 1000, 0)).code));
        // The uuid belongs to a flower tub; a request that names another kind for it must not
        // change the piece.
        var other = new EditDecorateReq(OtherDecoration, first, [0, 0, 0, 1000, 0]);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await player.Send<EditDecorateData>(PETHOME_EDIT_DECORATE, other)).code);

        // The first tub takes one space, so the copies 2 to 25 fill the island. The next one is
        // refused although five copies are left.
        for (var copy = 2; copy <= 25; copy++) Assert.Equal(0, (await Decorate(player, "-1", 0, 0, 0, 1000, 0)).code);
        var full = await Decorate(player, "-1", 0, 0, 0, 1000, 0);
        Assert.Equal((NetWorkErrorCode.PETHOME_DECORATE_TOTAL_ERROR, 25), (full.code, (await Open(player)).decorateRes.currentArea));
    }

    [Fact]
    public async Task APetHasThreeSurprisesADay()
    {
        var player = await AtHome();
        for (var surprise = 1; surprise <= 4; surprise++)
        {
            // The surprises come at 4, 8 and 12 o'clock. At 16 o'clock the wait is long enough
            // again, but the three of the day are used up.
            Clock.Now += TimeSpan.FromHours(4);
            Assert.Equal(surprise <= 3 ? 1 : 0, (await Open(player)).petList.Find(pet => pet.petId == Hamster)!.eventState);
            Assert.Equal(surprise <= 3, (await Told(player, PETHOME_EVENT_REWARD, new EventRewardReq(Hamster))).Code == 0);
        }

        // 16 + 8 hours is midnight, where the count of the day starts over. The reward is claimed
        // without opening the home first.
        Clock.Now += TimeSpan.FromHours(8);
        Assert.Equal(0, (await Told(player, PETHOME_EVENT_REWARD, new EventRewardReq(Hamster))).Code);
    }

    /// <summary>
    /// Zero would be a purchase of nothing, and a negative count would make the price negative.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-5)]
    public async Task FewerThanOneGiftAreNotSold(int count) =>
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Told(await AtHome(), PETHOME_BUY_GIFT, new BuyGiftReq(1, count))).Code);

    [Fact]
    public async Task SkiesGiftsAndSurprisesPayOnce()
    {
        var player = await AtHome();
        Assert.Equal(327, (await player.Send<BuySkyItemResData>(PETHOME_BUY_SKY_ITEM, new BuySkyItemReq(2))).code);
        // A sky that is not owned cannot be set, and the reply names the one still in use, sky 1.
        Assert.Equal((NetWorkErrorCode.INVALID_PARAM, 1), await SetSky(player, 2));
        await player.Add(Goods.Coin, 6000);
        Assert.Equal(0, (await player.Send<BuySkyItemResData>(PETHOME_BUY_SKY_ITEM, new BuySkyItemReq(2))).code);
        Assert.Equal(72, (await player.Send<BuySkyItemResData>(PETHOME_BUY_SKY_ITEM, new BuySkyItemReq(2))).code);
        Assert.Equal((0, 2), await SetSky(player, 2));
        Assert.Equal(2, (await Open(player)).skyId);

        Assert.Equal(73, (await player.Send<PetHomeConfigResData>(PETHOME_SEND_GIFT, new SendGiftReq(1, Hamster))).code);
        Assert.Equal(0, (await player.Send<PetHomeConfigResData>(PETHOME_BUY_GIFT, new BuyGiftReq(1, 5))).code);
        await player.Add(819, 1);
        for (var gift = 0; gift < 5; gift++) await player.Send<PetHomeConfigResData>(PETHOME_SEND_GIFT, new SendGiftReq(1, Hamster));
        // Five gifts are taken and the sixth is refused with 135, not with 73 as for a gift the
        // player does not have. The home tokens then stand at 100.
        Assert.Equal((135, 100), await Told(player, PETHOME_SEND_GIFT, new SendGiftReq(1, Hamster)));

        Assert.Equal(302, (await player.Send<PetHomeConfigResData>(PETHOME_EVENT_REWARD, new EventRewardReq(Hamster))).code);
        Clock.Now += TimeSpan.FromHours(4);
        Assert.Equal(1, (await Open(player)).petList.Find(pet => pet.petId == Hamster)!.eventState);
        var found = (await player.Send<PetHomeConfigResData>(PETHOME_EVENT_REWARD, new EventRewardReq(Hamster))).data!;
        // In these four hours the hamster has also found tokens, but they stay at its place until
        // collected, so just the surprise is added to the 100.
        Assert.Equal(100 + found.rewardItem!.itemNum, found.homeToken);
        Assert.Equal(302, (await player.Send<PetHomeConfigResData>(PETHOME_EVENT_REWARD, new EventRewardReq(Hamster))).code);
    }

    [Fact]
    public async Task VisitorsSeeTheIslandOfWhoeverShowsOne()
    {
        var (owner, visitor) = (await AtHome(), await LogIn("the device of the second player"));
        // The second device makes a second account. The owner's home stays hidden until the owner
        // sends the look-home setting with 1.
        Assert.Null((await Visit(visitor, owner.Login.UserId)).allHomeData);
        await owner.Send<LookHomeData>(PETHOME_SET_LOOKHOME, new LookHomeData(1));
        Assert.Equal(Hamster, (await Visit(visitor, owner.Login.UserId)).allHomeData!.petPointList[0].petId);

        // A resident is addressed by the asking player's own id plus the resident's number. Its
        // home can be visited without any setting and has furniture but no decorations.
        var resident = (await Visit(visitor, visitor.Login.UserId + 2)).allHomeData!;
        Assert.Contains(resident.unlockFurnitureList, point => point is { state: 1, furnitureId: > 0 });
        Assert.Empty(resident.decorateRes.decorateList);
    }

    private static async Task<OtherPlayerDataMsgData> Visit(TestPlayer player, int userId) => (await player.Post<OtherPlayerDataMsgData>(
        "checkorder/" + OtherPlayerDataRequestKey.Path, new OtherPlayerDataRequestKey([], $"{userId}"))).data!;

    /// <summary>
    /// Reads the first place alone; tests that put the pet elsewhere have to look at petPointList
    /// themselves.
    /// </summary>
    private static (int Tokens, int Minutes) Search(PetHomeConfigResData home) =>
        (home.petPointList[0].rewardToken, home.petPointList[0].rewardTime);

    private static async Task<PetHomeConfigResData> Open(TestPlayer player, bool isGuide = false) =>
        (await player.Send<PetHomeConfigResData>(PETHOME_CONFIG_DATA, new PetHomeConfigReq { status = isGuide ? 1 : 0 })).data!;

    private static async Task<PetHomeConfigResData> Collect(TestPlayer player) =>
        (await player.Send<PetHomeConfigResData>(PETHOME_TOKEN_RECEIVE, new object())).data!;

    /// <summary>
    /// Reads the tokens from refused replies too, so it is meant for messages that send the home
    /// along with an error code.
    /// </summary>
    private static async Task<(int Code, int Tokens)> Told(TestPlayer player, int message, object request)
    {
        var reply = await player.Send<PetHomeConfigResData>(message, request);
        return (reply.code, reply.data!.homeToken);
    }

    /// <summary>
    /// The sky comes from the reply and not from the request, so a refusal shows the sky that
    /// stayed.
    /// </summary>
    private static async Task<(int Code, int Sky)> SetSky(TestPlayer player, int sky)
    {
        var reply = await player.Send<SetSkyData>(PETHOME_SET_SKYID, new SetSkyData(sky));
        return (reply.code, reply.data!.skyId);
    }

    private static Task<MessageDataTemplate<MakeFurnitureResData>> Make(TestPlayer player, int furniture) =>
        player.Send<MakeFurnitureResData>(PETHOME_MAKE_FURNITURE, new MakeFurnitureReq(furniture));

    /// <summary>
    /// The id in the request is the point; the furniture goes into its own field.
    /// </summary>
    private static Task<MessageDataTemplate<AddFurnitureResData>> Place(TestPlayer player, int furniture, int point) =>
        player.Send<AddFurnitureResData>(PETHOME_ADD_FURNITURE, new AddFurnitureReq { id = point, furnitureId = furniture });

    private static Task<MessageDataTemplate<BuyDrawResData>> BuyPlan(TestPlayer player, int furniture, int way) =>
        player.Send<BuyDrawResData>(PETHOME_BUY_DRAW, new BuyDrawReq(furniture, way));

    private static Task<MessageDataTemplate<EditDecorateData>> Decorate(TestPlayer player, string uuid, params int[] point) =>
        player.Send<EditDecorateData>(PETHOME_EDIT_DECORATE, new EditDecorateReq(FlowerTub, uuid, [.. point]));

    /// <summary>
    /// The reply is dropped, so a refused move shows only in what a test reads afterwards.
    /// </summary>
    private static Task Move(TestPlayer player, int type, int place = 1) =>
        player.Send<PetHomeConfigResData>(PETHOME_UPDATE_PET, new PetHomeUpdatePetStateReq(type, Hamster, place));

    /// <summary>A player whose hamster has just been on the first place at the start of a day, with nothing found yet.</summary>
    private async Task<TestPlayer> AtHome()
    {
        var player = await LogIn();
        // The clock is set before the hamster is placed, so the hours a test adds are also the
        // time of day and the whole daily share is still ahead.
        Clock.Now = new LocalDays(Clock.Zone).Midnight(Clock.Now);
        await Open(player);
        await player.Add(3002, 10);
        await player.Send<PetUnlockData>(PET_SYNTHESID, new PetUnLockReq(Hamster));
        await Move(player, PetHomeUpdatePetStateReq.Invite);
        return player;
    }
}
