/*
 * Follows a week of sign-in gifts from the game's own tables by setting the clock relative to its
 * first day. One signing collects every day reached so far.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

/// <summary>The week of gifts between two festivals.</summary>
public sealed class SignInTests : ServerTest
{
    private const int Tip = 3;
    private const int ExtraTime = 4;

    private static readonly DateTimeOffset FirstDay = new(2024, 2, 3, 8, 0, 0, TimeSpan.Zero);

    public SignInTests() => UseGameTables();

    [Fact]
    public async Task MissedDaysAreSignedAtOnceAndPaidOnce()
    {
        // Two days after the first is the third day, so one signing pays three gifts.
        Clock.Now = FirstDay.AddDays(2);
        var player = await LogIn();
        var coins = await player.Count(Goods.Coin);

        var signed = (await Sign(player)).data!;
        Assert.Equal((3, 3, 3), (signed.lastSignDay, signed.canSignDay, signed.rewardIDS.Count));
        Assert.Equal([Goods.Coin, Tip, ExtraTime], signed.changeItemList.Select(item => item.itemId));
        Assert.Equal(NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR, (await Sign(player)).code);
        Assert.Equal(coins + 300, await player.Count(Goods.Coin));
    }

    [Fact]
    public async Task TheNextWeekStartsWithItsFirstDay()
    {
        Clock.Now = FirstDay.AddDays(9);
        var player = await LogIn();
        // Nine days on, the count stops at 7 and signing is still possible; one day later the
        // event is over.
        Assert.Equal(7, (await Sign(player)).data!.lastSignDay);

        Clock.Now = FirstDay.AddDays(10);
        Assert.Equal(NetWorkErrorCode.GACHA_ACTIVITY_END, (await Sign(player)).code);

        // Eight weeks after the first day another week runs. It starts from nothing signed, so the
        // 7 days from before do not carry over.
        Clock.Now = FirstDay.AddDays(56);
        var state = (await player.Send<AnniversaryGetSignData>(NetMessageId.ANNIVERSARY_GET_SIGN_DATA)).data!;
        Assert.Equal((0, 1), (state.lastSignDay, state.canSignDay));
    }

    private static Task<MessageDataTemplate<AnniversarySignData>> Sign(TestPlayer player) =>
        player.Send<AnniversarySignData>(NetMessageId.ANNIVERSARY_SIGN_DATA);
}
