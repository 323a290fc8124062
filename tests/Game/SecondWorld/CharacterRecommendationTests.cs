using Brenvale.Game.Characters;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.SecondWorld;

/// <summary>Whom the guide of a level recommends, and which score they should reach.</summary>
public sealed class CharacterRecommendationTests : SecondWorldTest
{
    private const int DoubleProperty = 3;

    /// <param name="named">The characters that a level with three places names. Single ones count if the first shares its property.</param>
    /// <param name="owned">The player's characters, the best one first.</param>
    /// <param name="recommended">Those that the guide lists; "-" marks one that the player lacks.</param>
    [Theory]
    [InlineData("ALICE CANDY LILI", "YUKATE COWBOY PNC ALICE", "ALICE PNC -CANDY")]
    [InlineData("ALICE LILI FLOWERFAIRY", "YUKATE COWBOY PNC ALICE", "YUKATE COWBOY PNC")]
    [InlineData("ALICE CANDY LILI", "YUKATE COWBOY", "YUKATE COWBOY -ALICE")]
    public void ALevelRecommendsWhomItNamesOrElseTheBest(string named, string owned, string recommended)
    {
        var roles = named.Split(' ').Select(Record).Select(character => $"{character.SpecialId},{character.Id}");
        var level = Configure(new() { recomRole = string.Join('|', roles) });
        Own(owned.Split(' '));
        Assert.Equal(recommended, string.Join(' ', new CharacterRecommendation(level).List()
            .Select(role => $"{(role.IsOwned ? "" : "-")}{(CharacterEnum)role.Character}")));
    }

    [Fact]
    public void ACharacterOfAnotherPropertyShouldReachWhatCountsAsMuch()
    {
        var level = Configure(new() { recomRower = "6,900|1,500" }); // Scores for the properties 6 and 1.
        Own(["PNC", "COWBOY", "ALICE"]);
        Assert.Equal([500 / 2, 900, 0], new CharacterRecommendation(level).List().Select(role => role.Recommended));
    }

    /// <summary>Gives a level with three places the same share of each property but one, which counts twice.</summary>
    private static PuzzleName Configure(LevelCfgData config)
    {
        var level = FirstLevel + 2;
        config.roleAddition = $"1,100|{DoubleProperty},200|5,100|6,100";
        World.GetLevel(level)!.Adopt(config);
        return level;
    }

    private static CharacterData Record(string name) =>
        CharacterDataManager.Instance.GetCharacterDataById(Enum.Parse<CharacterEnum>(name))!;

    /// <summary>Gives the player characters of which each counts less for the level than the one before.</summary>
    private static void Own(string[] characters)
    {
        foreach (var (index, name) in characters.Index())
        {
            var character = Record(name);
            var score = (4000 - 500 * index) / (character.SpecialId == DoubleProperty ? 2 : 1);
            character.UpdateInfo(new() { id = character.Id, avatarUnLockList = [0], baseAttribList = [.. Enumerable.Repeat(score, 6)] });
        }
    }
}
