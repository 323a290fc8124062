/*
 * Restarts a veteran's game and checks that state is back after login without any page being
 * opened. Each test changes something, lets requests finish where the server has to know,
 * restarts, and asks the managers again. Instance is read afresh after a restart, since an object
 * from before it belongs to the old run.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Characters;
using Brenvale.Game.Profile;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tests.Player;

/// <summary>What a login brings before the player has opened any page.</summary>
public sealed class NextLoginTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Veteran);

    public void Dispose() => game.Dispose();

    [Fact]
    public void AClosedProfileStaysClosed()
    {
        OtherPlayerDataManager.Instance.RequestChangeUserInfoPublicState(1, _ => { });
        // The request has to reach the server before the restart, or there would be nothing to
        // come back.
        game.App.RunUntilIdle();
        game.Restart();
        Assert.True(OtherPlayerDataManager.Instance.IsCloseShare);
    }

    [Fact]
    public void TheGardenHelpsInTheSecondWorldBeforeItWasVisited()
    {
        var before = GardenHelp();
        UIManager.Instance.ShowCivilizationTree();
        game.App.RunUntilIdle();
        Assert.Equal(GardenHelp(), before);
        // Without this, lists of nothing but zeros would be equal and the test would pass without
        // any help from the garden.
        Assert.NotEqual(0, before.Max());
    }

    [Fact]
    public void AnOwnerOfFullAccessGetsTheLevelsThatANewVersionBrings()
    {
        var player = PlayerDataManager.Instance;
        player.UpdateFullAccessData(isRestore: false);
        var isNew = player.LevelDataDic.Values.First(level => level is { PlayMode: PlayMode.PlayMode_Ad, IsFinish: false }).PuzzleEnumName;
        // Full access has opened this level, and locking it again makes it look like one that a
        // new version has just added. The next login has to notice the gap.
        player.SetUnlockState(isNew, false);
        game.Restart();
        Assert.True(PlayerDataManager.Instance.GetIsUnlocked(isNew));
    }

    [Fact]
    public void ACharacterFromAPackIsStillThere()
    {
        var characters = CharacterDataManager.Instance;
        var given = characters.AllCharacterDatas.First(character => character.IsOpen() && !character.IsUnlocked()).Id;
        characters.UnlockCharacterById(given);
        game.Restart();
        Assert.True(CharacterDataManager.Instance.GetCharacterDataById(given)!.IsUnlocked());
    }

    /// <summary>
    /// Two values for each of five properties, ten numbers in a fixed order, so that two lists can
    /// be compared item by item.
    /// </summary>
    private static List<float> GardenHelp() => [.. Enumerable.Range(1, 5).SelectMany(property =>
        new[] { SecondWorldManager.Instance.GetGardenAddition(property), SecondWorldManager.Instance.GetGardenLevel(property) })];
}
