/*
 * Checks what players see on each other's profile cards, and what the server makes up for
 * residents. The tests store keys for one player and read the card through Fetch as somebody else
 * or as the owner. Tests with residents load the game tables and write their own Residents.json
 * before logging in.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class ProfileTests : ServerTest
{
    [Fact]
    public async Task AVisitorReadsOnlyThePublicKeys()
    {
        var (ada, bob) = (await LogIn(), await LogIn("the device of the second player"));
        await ada.Store(ProfileKeys.Name, "Ada");
        await ada.Store("secret", "1234");

        // Both keys are stored and both are asked for, but the reply leaves out the one that is
        // not public, without an error.
        var card = (await Fetch(bob, $"{ada.Login.UserId}", ProfileKeys.Name, "secret")).data!;
        Assert.Equal([ProfileKeys.Name], card.Saved.Keys);
    }

    [Fact]
    public async Task AClosedCardHidesItsPagesFromOthersOnly()
    {
        var (ada, bob) = (await LogIn(), await LogIn("the device of the second player"));
        await ada.Store(ProfileKeys.Kits, "3");
        await ada.Send<object>(NetMessageId.CHANGE_USERINFO_PUBLIC_STATE, new PlayerChangeInfoPublicStateData(1));

        var seen = (await Fetch(bob, $"{ada.Login.UserId}", ProfileKeys.Kits)).data!;
        // The card still answers, with closeShare at 1, but the saved values and the counts are
        // empty. The owner gets the value as before.
        Assert.Equal((1, 0, 0), (seen.closeShare, seen.Saved.Count, seen.cardList.Count));
        Assert.Single((await Fetch(ada, $"{ada.Login.UserId}", ProfileKeys.Kits)).data!.Saved);
    }

    [Fact]
    public async Task AllCountsThatAreNotInTheSaveAreSent()
    {
        var ada = await LogIn();
        // These counts are read from the save and so are not sent. A new member of the enum must
        // either be sent by the server or be added here.
        AchievementCardType[] saved =
        [
            AchievementCardType.None, AchievementCardType.AllCityComplete, AchievementCardType.FirstWorldCityComplete,
            AchievementCardType.SecondWorldCityComplete, AchievementCardType.KitComplete,
        ];
        var counts = (await Fetch(ada, $"{ada.Login.UserId}")).data!.cardList;
        Assert.Equal(Enum.GetValues<AchievementCardType>().Except(saved), counts.Select(count => count.type).Order());
    }

    [Fact]
    public async Task AResidentsGardenGrowsWithItsProgress()
    {
        UseGameTables();
        Write("rules/Residents.json", """{ "residents": [{ "name": "Mei", "progress": 0.8 }, { "name": "Omar", "progress": 0 }] }""");
        var ada = await LogIn();
        // Resident 1 is the first entry of the file, and its id is the player's own plus 1.
        // Progress 0.8 gives tree levels from 5 to 8, progress 0 leaves them at 0.
        Assert.All(await GardenOf(1), level => Assert.InRange(level, 5, 8));
        Assert.All(await GardenOf(2), level => Assert.Equal(0, level));

        async Task<List<int>> GardenOf(int number) => (await Fetch(ada, $"{ada.Login.UserId + number}"))
            .data!.cardList.Find(card => card!.type == AchievementCardType.TreeTotalLevel)!.curNumList!;
    }

    [Fact]
    public async Task AResidentsCitiesAreCountedInTheirOwnWorld()
    {
        UseGameTables();
        Write("rules/Residents.json", """{ "residents": [{ "name": "Mei", "progress": 1 }] }""");
        var ada = await LogIn();
        string[] keys = [ProfileKeys.Cities, ProfileKeys.FirstWorldCities, ProfileKeys.SecondWorldCities];
        var saved = (await Fetch(ada, $"{ada.Login.UserId + 1}", keys)).data!.Saved;
        // At full progress the two worlds add up to the total: 12 + 3 = 15.
        Assert.Equal(["15", "12", "3"], keys.Select(key => $"{saved[key]}"));
    }

    /// <summary>
    /// One id is a number that no player has, the other is no number at all.
    /// </summary>
    [Theory]
    [InlineData("99999")]
    [InlineData("1 OR 1=1")]
    public async Task AnUnknownPlayerIsRefused(string userId) => Assert.NotEqual(0, (await Fetch(await LogIn(), userId)).code);

    [Fact]
    public async Task SelfReportsAndAPetHomeThatIsNotThereAreRefused()
    {
        var ada = await LogIn();
        Assert.NotEqual(0, (await ada.Send<object>(NetMessageId.GAME_REPORT_PLAYER, new ReportPlayerReq($"{ada.Login.UserId}", 1))).code);
        // The player has never opened the pet home, so there is none to show.
        Assert.NotEqual(0, (await ada.Send<object>(NetMessageId.PETHOME_SET_LOOKHOME, new LookHomeData(1))).code);
    }

    private static Task<MessageDataTemplate<OtherPlayerDataMsgData>> Fetch(TestPlayer player, string userId, params string[] keys) =>
        player.Post<OtherPlayerDataMsgData>("checkorder/" + OtherPlayerDataRequestKey.Path, new OtherPlayerDataRequestKey(keys, userId));
}
