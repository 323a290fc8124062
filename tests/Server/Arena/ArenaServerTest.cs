/*
 * Prepares arena tests and plays the battle loop for them. The constructor loads the game's tables
 * and sets the clock, LogInWithTeam gives a player what a battle needs, and Match must come before
 * Fight, because a fight settles the match that is open. Tests move on by changing the shared
 * clock.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests.Arena;

/// <summary>Plays in the arena of a real server with the game's tables, from a Monday of the first season on.</summary>
public abstract class ArenaServerTest : ServerTest
{
    /// <summary>
    /// Item numbers, as Add and Count take them.
    /// </summary>
    protected const int Coin = 2, Token = 301, Token2 = 321, SkipCard = 8;

    protected ArenaServerTest()
    {
        UseGameTables();
        Clock.Now = new(2024, 3, 4, 12, 0, 0, TimeSpan.Zero);
    }

    /// <summary>A player with some models and a character.</summary>
    protected async Task<TestPlayer> LogInWithTeam(string device = "the device of the first player")
    {
        var player = await LogIn(device);
        await GiveTeam(player);
        return player;
    }

    /// <summary>
    /// Takes a player who is logged in already, so that a test can send other starting data first.
    /// A model counts through two stored keys, its finished mark and its seconds.
    /// </summary>
    public static async Task GiveTeam(TestPlayer player)
    {
        await player.Send<GoodsSynInitSubData>(
            NetMessageId.PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData { charactorList = [new() { id = 1, avatarUnLockList = [0] }] });
        foreach (var (model, seconds) in new[] { ("Windmill", "60"), ("DutchCottage", "90"), ("DutchCanalBoat", "-1") })
        {
            await player.Store(model + ProfileKeys.Finished, "1");
            await player.Store(model + ProfileKeys.Seconds, seconds);
        }
    }

    public static async Task<ArenaGloableMessageData> Read(TestPlayer player) =>
        (await player.Send<ArenaGloableMessageData>(NetMessageId.ARENA_GLOABLE_MESSAGE, 0)).data!;

    protected static Task<MessageDataTemplate<ArenaMatchData>> Match(TestPlayer player, bool isInGuide = false) =>
        player.Send<ArenaMatchData>(NetMessageId.ARENA_MATCH_OPPONENT_MESSAGE, new ArenaMatchRequest(isInGuide, false));

    protected static Task<MessageDataTemplate<ArenaMatchResultData>> Fight(TestPlayer player) =>
        player.Send<ArenaMatchResultData>(NetMessageId.ARENA_BATTLE_RESULT_MESSAGE, false);

    /// <summary>Matches and fights until the tickets are used up.</summary>
    public static async Task<List<ArenaMatchResultData>> FightAll(TestPlayer player)
    {
        // Any code other than 0 ends the loop, so a closed week gives an empty list just as spent
        // tickets do.
        var results = new List<ArenaMatchResultData>();
        while ((await Match(player)).code == 0) results.Add((await Fight(player)).data!);
        return results;
    }
}
