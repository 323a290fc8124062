/*
 * Exercises the house feature through the server's messages, from making models with tokens to
 * placing, moving and removing them and showing the room to others. Each test logs a player in,
 * sends requests through the private helpers at the end of the class and compares the room in the
 * reply with the expected one. Tests that place things start from WithBench, which leaves the
 * bench made and the tokens spent. A room's setDecoratePoint lists the floor as well as what
 * stands on it, so a bare room has a count of 1.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>The small house with the game's own models.</summary>
public sealed class SmallHouseServerTests : ServerTest
{
    private const int Floor = 1, Bench = 2, Well = 3, NextFloor = 8, FishStall = 9, FlowerTub = 11;
    /// <summary>
    /// The state decides the answer to a make request: the first test gets
    /// SMALL_HOUSE_MAKE_MODEL_ERROR for the well at Plan, INVALID_PARAM for the fish stall at
    /// NoPlan and success for the bench at CanBeMade.
    /// </summary>
    private const int Made = 1, Plan = 2, NoPlan = 3, CanBeMade = 4;

    public SmallHouseServerTests() => UseGameTables();

    [Fact]
    public async Task TheFirstTokensMakeTheBenchAndFourModelsBringTheNextTheme()
    {
        var player = await LogIn();
        var house = (await Read(player)).data!;
        Assert.Equal((Floor, 0, 20), (house.curRoom!.groundBaseId, house.curRoom.curSpace, house.curRoom.totalSpace));
        Assert.Equal([(Bench, CanBeMade), (Well, Plan), (FishStall, NoPlan)],
            house.roomModeList.Where(item => item.id is Bench or Well or FishStall).Select(item => (item.id, item.state)));
        Assert.Equal([11, 12, 13, 14], house.myDecorateList.Where(item => item.sum == 2).Select(item => item.id));
        // Reading a second time must not bring tokens again: the count is still 50 after both
        // reads.
        await Read(player);
        Assert.Equal(50, await player.Count(Goods.HomeToken));

        Assert.Equal(NetWorkErrorCode.SMALL_HOUSE_MAKE_MODEL_ERROR, (await Make(player, Well)).code);
        // Both requests carry the message name "first", as when the game repeats one whose reply
        // it lost. Each is answered with 0, but the bench is made and paid for once. The next
        // request has no name, so it counts as a new one and is refused as a repeat.
        Assert.Equal(0, (await Make(player, Bench, "first")).code);
        Assert.Equal(0, (await Make(player, Bench, "first")).code);
        Assert.Equal(NetWorkErrorCode.SMALL_HOUSE_MAKE_REPEAT, (await Make(player, Bench)).code);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Make(player, FishStall)).code);
        Assert.Equal(0, await player.Count(Goods.HomeToken));

        await player.Add(Goods.HomeToken, 10_000);
        // The well, 4 and 5 join the bench as the four models. Only the last reply is examined,
        // because only it shows the states after all four.
        await Make(player, Well);
        await Make(player, 4);
        var last = (await Make(player, 5)).data!;
        Assert.Equal(CanBeMade, last.roomModeList.Find(item => item.id == FishStall)!.state);
        Assert.Equal(CanBeMade, last.roomGroundList.Find(item => item.id == NextFloor)!.state);
    }

    [Fact]
    public async Task APlacementIsStoredOnceAndMovesByItsName()
    {
        var player = await WithBench();
        var placed = (await Place(player, Bench, HousePointTag.Model, uuid: "a")).data!;
        Assert.Equal(placed.uuid, (await Place(player, Bench, HousePointTag.Model, uuid: "a")).data!.uuid);
        // The two entries are the floor and the bench. The floor takes no space, so the 3 is the
        // bench's alone.
        Assert.Equal((2, 3), (placed.curRoom!.setDecoratePoint.Count, placed.curRoom.curSpace));
        Assert.Equal(NetWorkErrorCode.SMALL_HOUSE_ADD_REPEAT, (await Place(player, Bench, HousePointTag.Model)).code);

        // Sending the placement's own name moves it instead of adding a second bench. The floor is
        // entry 0, so the moved bench is read back from index 1.
        await Place(player, Bench, HousePointTag.Model, placed.uuid, point: [46000, 900, -50000, 1200, 180000]);
        Assert.Equal([46000, 900, -50000, 1200, 180000], (await Read(player)).data!.curRoom!.setDecoratePoint[1].pointInfoList);
    }

    /// <summary>
    /// The five numbers are the place sideways, the height, the depth, the size and the turn. Apart
    /// from the first row, which lacks the turn, each row spoils one number of the default [0, 900,
    /// 0, 1000, 0]. The limits are not the same on both sides: 46000 is accepted in the test above,
    /// while -43000 is refused here.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 900, 0, 1000 }, "too few numbers")]
    [InlineData(new[] { 47000, 900, 0, 1000, 0 }, "beside the floor")]
    [InlineData(new[] { -43000, 900, 0, 1000, 0 }, "on its other side")]
    [InlineData(new[] { 0, 900, 51000, 1000, 0 }, "behind the floor")]
    [InlineData(new[] { 0, 90000, 0, 1000, 0 }, "in the air")]
    [InlineData(new[] { 0, 900, 0, 5000, 0 }, "a giant")]
    [InlineData(new[] { 0, 900, 0, 1000, 999000 }, "turned too far")]
    public async Task AnImpossiblePlaceIsRefusedWithTheTrueRoom(int[] point, string why)
    {
        var player = await WithBench();
        var reply = await Place(player, Bench, HousePointTag.Model, point: [.. point]);
        // A refusal still carries the room, and its single entry is the floor, so nothing was
        // stored.
        Assert.True(reply is { code: NetWorkErrorCode.INVALID_PARAM, data.curRoom.setDecoratePoint.Count: 1 }, why);
    }

    /// <summary>
    /// The size may go from 700 to 1300, both included, where 1000 is the default. The last two
    /// rows keep an allowed size but name another decoration or a model, so they fail for the kind
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(FlowerTub, HousePointTag.Decoration, 699, false)]
    [InlineData(FlowerTub, HousePointTag.Decoration, 700, true)]
    [InlineData(FlowerTub, HousePointTag.Decoration, 1300, true)]
    [InlineData(FlowerTub, HousePointTag.Decoration, 1301, false)]
    [InlineData(FlowerTub + 1, HousePointTag.Decoration, 1000, false)]
    [InlineData(Bench, HousePointTag.Model, 1000, false)]
    public async Task APlacementChangesItsSizeButNotItsKind(int id, int tag, int scale, bool isAllowed)
    {
        var player = await WithBench();
        var placed = (await Place(player, FlowerTub, HousePointTag.Decoration)).data!.uuid;
        Assert.Equal(isAllowed, (await Place(player, id, tag, placed, point: [0, 900, 0, scale, 0])).code == 0);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Place(player, FlowerTub, HousePointTag.Decoration, "unknown")).code);
    }

    [Fact]
    public async Task NothingIsPlacedThatIsNotOwnedOrHasNoSpace()
    {
        var player = await WithBench();
        Assert.Equal(NetWorkErrorCode.SMALL_HOUSE_SUM_ERROR, (await Place(player, Well, HousePointTag.Model)).code);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Place(player, Floor, HousePointTag.Model)).code);
        // A new player owns two of each decoration from 11 to 14, so the third tub is refused for
        // the number owned, not for space.
        await Place(player, FlowerTub, HousePointTag.Decoration);
        await Place(player, FlowerTub, HousePointTag.Decoration);
        Assert.Equal(NetWorkErrorCode.SMALL_HOUSE_SUM_ERROR, (await Place(player, FlowerTub, HousePointTag.Decoration)).code);

        // Goods 3300 + 11 = 3311 add to the tubs owned. With 30 more, only the space can stop the
        // loop's placements.
        await player.Add(3300 + FlowerTub, 30);
        // Two tubs already stand, so copies 3 to 20 make twenty. At one space each they fill the
        // room exactly, and the bench, which needs 3, no longer fits although it is owned.
        for (var copy = 3; copy <= 20; copy++) Assert.Equal(0, (await Place(player, FlowerTub, HousePointTag.Decoration)).code);
        var full = await Place(player, Bench, HousePointTag.Model);
        Assert.Equal((NetWorkErrorCode.SMALL_HOUSE_NO_SPACE, 20), (full.code, full.data!.curRoom!.curSpace));
    }

    [Fact]
    public async Task ThingsArePutAwayByNameByKindAndAllTogether()
    {
        var player = await WithBench();
        var first = (await Place(player, FlowerTub, HousePointTag.Decoration)).data!.uuid;
        await Place(player, FlowerTub, HousePointTag.Decoration);
        await Place(player, Bench, HousePointTag.Model);
        // Four entries stand here: the floor, two tubs and the bench. Taking away the first tub by
        // its name leaves 3.
        Assert.Equal(3, await PutAway(new() { roomId = 1, type = DeleteHouseModelReq.One, uuid = first }));
        // The id is the tub's but the tag is that of models, so nothing matches and the count
        // stays at 3. The same request with the right tag then removes the remaining tub.
        Assert.Equal(3, await PutAway(new()
        {
            roomId = 1,
            type = DeleteHouseModelReq.AllOfModel,
            id = FlowerTub,
            tag = HousePointTag.Model,
        }));
        Assert.Equal(2, await PutAway(new()
        {
            roomId = 1,
            type = DeleteHouseModelReq.AllOfModel,
            id = FlowerTub,
            tag = HousePointTag.Decoration,
        }));
        var all = await player.Send<SmallHouseRoomData>(HOUSE_DELETE_ALL_FURNITURE, new DeleteAllHouseModelReq { roomId = 1 });
        Assert.Equal(Floor, Assert.Single(all.data!.curRoom!.setDecoratePoint).id);

        async Task<int> PutAway(DeleteHouseModelReq request) =>
            (await player.Send<SmallHouseRoomData>(HOUSE_DELETE_FURNITURE, request)).data!.curRoom!.setDecoratePoint.Count;
    }

    [Fact]
    public async Task AnotherFloorClearsTheRoomAndTheSameOneDoesNot()
    {
        var player = await WithBench();
        await Place(player, Bench, HousePointTag.Model);
        // The next floor has not been made yet, so it is refused. The count of 2 on the following
        // line shows that neither this refusal nor choosing the current floor again clears the
        // bench away.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await ChangeFloor(NextFloor)).code);
        Assert.Equal(2, (await ChangeFloor(Floor)).data!.setDecoratePoint.Count);

        // Goods 3400 + 8 = 3408 and the tokens make the next floor available without the four
        // models of the first test. The reply to Make is not checked, but the change of floor
        // below would fail without it.
        await player.Add(3400 + NextFloor, 1);
        await player.Add(Goods.HomeToken, 5000);
        await Make(player, NextFloor);
        Assert.Equal(NextFloor, Assert.Single((await ChangeFloor(NextFloor)).data!.setDecoratePoint).id);

        Task<MessageDataTemplate<SmallHouseItemData>> ChangeFloor(int floor) =>
            player.Send<SmallHouseItemData>(HOUSE_RESET_GROUND_BASE, new SmallHouseResetGroundReq { roomId = 1, groundBaseId = floor });
    }

    [Fact]
    public async Task AShownHouseIsPartOfTheLoginAndOfTheCard()
    {
        var player = await LogIn();
        Assert.Equal(0, (await Login(player)).lookRoomId);
        await player.Send<SmallHousePersonSetResData>(HOUSE_PERSONA_SETTING, new SmallHousePersonSetReq { lookRoomId = 1 });
        var state = await Login(player);
        Assert.Equal((1, 1, Floor), (state.lookRoomId, state.curRoomId, state.curSkyRoom!.groundBaseId));

        // The card is requested by a second player, logged in from another device, so it shows
        // what others see and not the owner's own view.
        var card = await (await LogIn("the device of another player")).Post<OtherPlayerDataMsgData>(
            "checkorder/" + OtherPlayerDataRequestKey.Path, new OtherPlayerDataRequestKey([], $"{player.Login.UserId}"));
        Assert.Equal((1, Floor), (card.data!.lookRoomId, card.data.allLandRoom!.groundBaseId));
    }

    private static async Task<GoodsSynInitSubData> Login(TestPlayer player) =>
        (await player.Send<GoodsSynInitSubData>(PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData())).data!;

    private static Task<MessageDataTemplate<SmallHouseConfigResData>> Read(TestPlayer player) =>
        player.Send<SmallHouseConfigResData>(HOUSE_GLOBAL_CONFIG, new SmallHouseConfigReq { curRoomId = 1 });

    private static Task<MessageDataTemplate<MakeHouseModelResData>> Make(TestPlayer player, int model, string uuid = "") =>
        player.Send<MakeHouseModelResData>(HOUSE_MAKE_MODEL, new MakeHouseModelReq { modelId = model }, uuid);

    /// <summary>
    /// Two names are at work here. The placement goes into the record and says which thing to move,
    /// with "-1" for a new one, while uuid names the message itself, so that a repeated message is
    /// recognised.
    /// </summary>
    private static Task<MessageDataTemplate<EditHouseModelData>> Place(
        TestPlayer player, int id, int tag, string placement = "-1", List<int>? point = null, string uuid = "") =>
        player.Send<EditHouseModelData>(HOUSE_ADD_FURNITURE, new EditHouseModelReq
        {
            roomId = 1,
            roomModeId = id,
            tag = tag,
            uuid = placement,
            pointInfoList = point ?? [0, 900, 0, 1000, 0],
        }, uuid);

    /// <summary>
    /// Making the bench uses up the 50 first tokens, so a test that makes anything more must add
    /// tokens itself.
    /// </summary>
    private async Task<TestPlayer> WithBench()
    {
        var player = await LogIn();
        await Read(player);
        await Make(player, Bench);
        return player;
    }
}
