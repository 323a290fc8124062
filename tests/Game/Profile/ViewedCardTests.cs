/*
 * Checks what is shown of a player after server data is handed to OtherPlayerDataManager through
 * Adopt. That manager is shared, so each test first adopts the data it needs and then asks the
 * manager or opens the card. For a visited world the adopted save decides whether a character
 * stands there; for the own world the local character managers do. Links between levels and
 * characters are entered by the tests themselves.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Profile;

/// <summary>Cards and worlds of players, by what the server tells of them.</summary>
public sealed class ViewedCardTests : IDisposable
{
    private readonly PanelStage stage = new();

    private static OtherPlayerDataManager Viewed => OtherPlayerDataManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ControlLettersOfANameAreLeftOut()
    {
        // The bell and the line break are dropped from inside and from the end of the name,
        // leaving Ada.
        Viewed.Adopt(new() { userId = "777", Saved = new() { [ProfileKeys.Name] = "A\u0007da\n" } });
        Assert.Equal("Ada", Viewed.GetPlayerName());
    }

    /// <param name="likes">How many likes the player's own island has.</param>
    /// <param name="isShown">Whether the card tells them.</param>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void TheOwnCardTellsLikesOnceThereAreSome(int likes, bool isShown)
    {
        Viewed.SetEnterType(EnterOtherWorldType.MySelf);
        Viewed.Adopt(new() { userId = "", totalLike = likes });
        var card = stage.Open<OtherPlayerWorldPanel>(GameState.OtherPlayerWorldPanel);
        stage.App.Frames(10);
        // The number is written even while the likes are hidden, so zero likes give an inactive
        // object whose text is 0.
        Assert.Equal((isShown, $"{likes}"), (card.Likes.ActiveSelf, card.LikeText.Text));
    }

    /// <param name="saved">What the player's save tells of the character in the level.</param>
    [Theory]
    [InlineData("True", true)]
    [InlineData("False", false)]
    [InlineData("yes", false)]
    public void ACharacterStandsInAVisitedWorldOnceItWasPlacedThere(string saved, bool isShown)
    {
        // The level read here keys both the character link and the saved entries, so all of them
        // speak of the same world.
        var level = Viewed.GetPlayerWorldPuzzleName();
        CharacterSublimationManager.Instance.LevelToCharacterConfigs[level] = new(level, CharacterEnum.LILI, true, default, 1);
        Viewed.Adopt(new()
        {
            userId = "777",
            Saved = new() { [ProfileKeys.CharacterPlaced + level] = saved, [ProfileKeys.CharacterShown + level] = "True" },
        });
        // CharacterShown is True in every case, so CharacterPlaced alone decides. A value that is
        // not a boolean, such as yes, counts as not placed.
        Assert.Equal(isShown, Viewed.IsShowOtherPlayerCharacterModule());
    }

    [Fact]
    public void TheOwnPlaceInARankingIsNotVisited()
    {
        // The own id is stored as a number but asked for as text, so 8 and "8" have to be
        // recognised as the same player.
        UserDataManager.Instance.UserInfoData = new() { ["userId"] = 8 };
        foreach (var user in new[] { "8", "" }) Viewed.ShowOtherPlayerInfo(user);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void ANegativeCountOfKitsIsShownAsNone()
    {
        Viewed.Adopt(new() { userId = "777", Saved = new() { [ProfileKeys.Kits] = "-3" } });
        Assert.Equal(0, Viewed.GetCurCollectNum(AchievementCardType.KitComplete, out _));
    }

    [Fact]
    public void TheOwnWorldShowsTheCharacterThatWasPlacedThere()
    {
        Viewed.Adopt(new() { userId = "" });
        var (links, level) = (CharacterSublimationManager.Instance, Viewed.GetPlayerWorldPuzzleName());
        links.LevelToCharacterConfigs[level] = new(level, CharacterEnum.LILI, true, default, 1);
        CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI)!.AvatarUnlockList.Add(CharacterForm.First);
        // Having unlocked the character is not enough; it appears only once its state for this
        // level is set.
        Assert.False(Viewed.IsShowOtherPlayerCharacterModule());
        links.CharacterSublimationData.SetLevelShowCharacterState(level, true);
        Assert.True(Viewed.IsShowOtherPlayerCharacterModule());

        // A character with two forms is placed in one of them.
        links.LevelToCharacterConfigs[level] = new(level, CharacterEnum.PETRA, true, default, 1);
        CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.PETRA)!.AvatarUnlockList.Add(CharacterForm.First);
        // The state set for LILI still holds for this level, yet it does not count for PETRA, who
        // needs a form chosen through SetLevelShowCharacterLevelState.
        Assert.False(Viewed.IsShowOtherPlayerCharacterModule());
        links.CharacterSublimationData.SetLevelShowCharacterLevelState(level, CharacterForm.First);
        Assert.True(Viewed.IsShowOtherPlayerCharacterModule());
    }

    [Fact]
    public void TheWindmillStandsInForAWorldThatThisGameLacks()
    {
        Viewed.Adopt(new() { userId = "777", Saved = new() { [ProfileKeys.World] = nameof(PuzzleName.DutchCottage) } });
        Assert.Equal(PuzzleName.Windmill, Viewed.GetPlayerWorldPuzzleName()); // No table lists the cottage yet.
        PlayerDataManager.Instance.BuildTables();
        // The save is not adopted again, so the world's name is checked against the tables when
        // asked for, not when the data arrives.
        Assert.Equal(PuzzleName.DutchCottage, Viewed.GetPlayerWorldPuzzleName());
    }
}
