using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>The claims of all features, with the game's own tables.</summary>
public sealed class ClaimTests : DrawTest
{
    /// <summary>Videos with several gifts a day, and free rolls of the dice.</summary>
    private static readonly int[] severalADay =
        [COMBOSPOP_AD_GETSTAR, STORE_AD_RECEIVE_MESSAGE, CIVILIZATIONTREE_AD_RECEIVE_MESSAGE, STORE_AD_REWARD_GOODS, ADVENTURE_ROLL];

    /// <param name="day">Each meets other events.</param>
    /// <param name="owned">With enough of everything most rewards are reached; without, what grows back has room.</param>
    [Theory]
    [InlineData(0, 1000)]
    [InlineData(12, 1000)]
    [InlineData(12, 0)]
    [InlineData(33, 1000)]
    public async Task AClaimPaysOnceAndBringsNoMoreToWhoOnlySaysToBeVip(int day, int owned)
    {
        SkipDays(day);
        var start = Clock.Now;
        var honest = await Claim(owned, saysVip: false);
        Restart();
        Directory.Delete(Path.Combine(Folder, "data"), recursive: true);

        // The server's draws repeat, too.
        Clock.Now = start;
        Assert.Equal(honest, await Claim(owned, saysVip: true));
    }

    /// <summary>Sends every message, and those that gave something at once again. Answers all gains.</summary>
    private async Task<List<string>> Claim(int owned, bool saysVip)
    {
        const int numbers = 8, acts = 25;
        var player = await LogIn();
        await MessageWalk.Visit(player);
        using var walk = new MessageWalk(Folder);
        foreach (var message in MessageWalk.Messages) await walk.Send(player, message, "{}");
        for (var act = 1; act <= acts; act++)
            await player.Send<object>(TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, act, 0, 100, 0, 0));
        walk.Fill(player, owned);
        Clock.Now += TimeSpan.FromHours(5);
        List<string> gains = [];
        for (var number = 0; number < numbers; number++)
        {
            foreach (var message in MessageWalk.Messages)
            {
                var request = walk.Ask(message, number, saysVip);
                var changes = await walk.Send(player, message, request);
                gains.Add($"{message} {number}: {string.Join(' ', changes)}");
                if (!IsGift(changes) || severalADay.Contains(message)) continue;

                Assert.False(IsGift(await walk.Send(player, message, request)), $"{message} {number} pays twice.");
            }
        }

        return gains;
    }

    private static bool IsGift(Dictionary<int, int> changes) => changes.Count > 0 && changes.Values.All(change => change > 0);
}
