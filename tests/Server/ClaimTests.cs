namespace Brenvale.Server.Tests;

/// <summary>The claims of all features, with the game's own tables, by a player who owns enough to have reached most rewards.</summary>
public sealed class ClaimTests : DrawTest
{
    private const int DailyVideoGift = 1097;

    /// <param name="day">Each meets other events.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    [InlineData(33)]
    public async Task AClaimPaysOnceAndBringsNoMoreToWhoOnlySaysToBeVip(int day)
    {
        SkipDays(day);
        var honest = await Claim(saysVip: false);
        Restart();
        Directory.Delete(Path.Combine(Folder, "data"), recursive: true);

        // The server's draws repeat, too.
        Assert.Equal(honest, await Claim(saysVip: true));
    }

    /// <summary>Sends every message, and those that gave something at once again. Answers all gains.</summary>
    private async Task<List<string>> Claim(bool saysVip)
    {
        const int numbers = 4, enough = 1000;
        var player = await LogIn();
        await MessageWalk.Visit(player);
        using var walk = new MessageWalk(Folder);
        walk.Fill(player, enough);
        List<string> gains = [];
        for (var number = 0; number < numbers; number++)
        {
            foreach (var message in MessageWalk.Messages)
            {
                var request = MessageWalk.Ask(number, saysVip);
                var changes = await walk.Send(player, message, request);
                gains.Add($"{message} {number}: {string.Join(' ', changes)}");
                if (message == DailyVideoGift || !IsGift(changes)) continue;

                Assert.False(IsGift(await walk.Send(player, message, request)), $"{message} {number} pays twice.");
            }
        }

        return gains;
    }

    private static bool IsGift(Dictionary<int, int> changes) => changes.Count > 0 && changes.Values.All(change => change > 0);
}
