/*
 * Plays through an event in which daily tasks pay tokens, tokens open boxes, and whatever was left
 * unclaimed is paid when the event ends. The tests move the clock and send requests through the
 * small helpers at the bottom. Loading the state, which Count does, is what counts as a login, so
 * the number and the time of those calls matter as much as the clock.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

/// <summary>The first seven days with the game's own tasks and boxes.</summary>
public sealed class SevenSignTests : ServerTest
{
    private const int Token = 1001;
    private const int Login = 1;
    private const int FirstDraw = 2;
    private const int SecondLogin = 5;
    private const int FirstBox = 1;
    private const int LastBox = 3;
    private const int FirstModel = 264;
    private const int PieceOfFirstCharacter = 316;

    public SevenSignTests() => UseGameTables();

    [Fact]
    public async Task AFinishedTaskPaysOnceAndALockedOneNothing()
    {
        var player = await Join();
        var claimed = await Claim(player, Login);
        Assert.Equal((0, 10), (claimed.code, claimed.data!.itemList.Find(item => item.itemId == Token)!.itemNum));
        // A repeated claim brings an empty list, while a task that is not finished is refused with
        // a code.
        Assert.Empty((await Claim(player, Login)).data!.itemList);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Claim(player, FirstDraw)).code);
        Assert.Equal(10, await player.Count(Token));
    }

    [Fact]
    public async Task AMissedDayCostsNothing()
    {
        var player = await Join();
        Clock.Now = Clock.Now.AddDays(5);
        // Five days have passed, but the player has not loaded the state since, so the second
        // login is still missing.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Claim(player, SecondLogin)).code);
        // Two loads on one day count as one login. The day is therefore 2 afterwards, neither 3
        // nor the 6 of the calendar.
        await player.Count(Token);
        await player.Count(Token);
        Assert.Equal((2, 0), ((await Read(player)).data!.loginDay, (await Claim(player, SecondLogin)).code));
        Assert.Equal(10, await player.Count(PieceOfFirstCharacter));
    }

    [Fact]
    public async Task ABoxGivesItsModelAndCoinsForOneThatIsOwned()
    {
        var player = await Join();
        // Without tokens the box stays shut; the 200 added next are enough for both boxes opened
        // here.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Open(player, FirstBox)).code);
        await player.Add(Token, 200);
        var opened = (await Open(player, FirstBox)).data!;
        Assert.Equal((FirstModel, 0), (opened.sevenTaskBoxMode[0].modelId, opened.sevenTaskBoxMode[0].modelStatus));
        Assert.Empty(opened.itemList);

        var coins = await player.Count(Goods.Coin);
        var last = (await Open(player, LastBox, ownedModel: 266)).data!;
        // The player says that model 266 is already owned, so its entry carries 1500 coins instead
        // of the model. With the 1000 coins of the box itself that makes the 2500 checked below.
        Assert.Equal([(266, 1500), (Goods.Coin, 1000), (109, 5)], last.itemList.Select(item => (item.itemId, item.itemNum)));
        Assert.Equal(coins + 2500, await player.Count(Goods.Coin));
        var again = await Open(player, LastBox);
        // Opening a box again is no error, but it brings nothing.
        Assert.Equal((0, 0), (again.code, again.data!.itemList.Count));
    }

    [Fact]
    public async Task TheEndPaysWhatWasLeftAndThenGivesTheMissingPieces()
    {
        var player = await Join();
        await player.Add(Token, 60);
        // The missing pieces are given only after the end; during the event the same request is
        // refused.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await AskForPieces(player)).code);

        Clock.Now = Clock.Now.AddDays(15);
        var state = (await player.Send<List<OverAllActivityOpenStateRetDataConfig>>(
            NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG,
            new OverAllActivityOpenStateReqData { actList = [new(1, (int)ActivityOpenStateType.SevenSign)] })).data![0];
        // The 60 added tokens and the 10 from the login task, which was finished but never
        // claimed, make 70. That total also opens the first box, whose model is in the payout.
        Assert.Equal(((int)ActivityOpenStateEnum.Ended, 70), (state.openState, await player.Count(Token)));
        Assert.Contains(state.payout, reward => reward is { rewardType: FestivalRewardType.Level, typeId: FirstModel });
        // Once the event is over, reading and claiming both answer with 254, so the payout is the
        // only way to what was left.
        Assert.Equal((254, 254), ((await Read(player)).code, (await Claim(player, Login)).code));
        Assert.Equal((0, 10), ((await AskForPieces(player)).code, await player.Count(PieceOfFirstCharacter)));
    }

    [Fact]
    public async Task UnclaimedPiecesCountBeforeTheMissingOnesAreGiven()
    {
        var player = await Join();
        Clock.Now = Clock.Now.AddDays(1);
        // This load is the second login. It finishes the task that pays 10 pieces, and the task
        // stays unclaimed on purpose.
        await player.Count(Token);
        Clock.Now = Clock.Now.AddDays(15);
        Assert.Equal(0, (await AskForPieces(player)).code);
        // The unclaimed task already brings all 10 pieces, so the request adds none. Giving the
        // missing ones before that payout would end at 20.
        Assert.Equal(10, await player.Count(PieceOfFirstCharacter));
    }

    private static Task<MessageDataTemplate<FreeReceivedCharactorPieceData>> AskForPieces(TestPlayer player) =>
        player.Send<FreeReceivedCharactorPieceData>(
            NetMessageId.SEVEN_SIGN_RECEIVE_CHARACTOR_PIECE, new FreeReceivedCharactorPieceReqData { type = 1 });

    private static Task<MessageDataTemplate<SevenSignGlobalData>> Read(TestPlayer player) =>
        player.Send<SevenSignGlobalData>(NetMessageId.SEVEN_SIGN_GLOBAL_CONFIG, new { });

    private static Task<MessageDataTemplate<SevenSignGlobalData>> Claim(TestPlayer player, int task) =>
        player.Send<SevenSignGlobalData>(NetMessageId.SEVEN_SIGN_TASK_REWARD, new SevenSignTaskRewardReqData { taskId = task });

    /// <summary>
    /// Sends the model as owned, with status 1, only when one is named; 0 stands for none and sends
    /// an empty list.
    /// </summary>
    private static Task<MessageDataTemplate<SevenSignGlobalData>> Open(TestPlayer player, int box, int ownedModel = 0) =>
        player.Send<SevenSignGlobalData>(NetMessageId.SEVEN_SIGN_Box_REWARD, new SevenSignBoxRewardReqData
        {
            taskBoxId = box,
            sevenTaskBoxMode = ownedModel > 0 ? [new() { modelId = ownedModel, modelStatus = 1 }] : [],
        });

    /// <summary>A player who has loaded the game's state, which counts as a login.</summary>
    private async Task<TestPlayer> Join()
    {
        var player = await LogIn();
        await player.Count(Token);
        return player;
    }
}
