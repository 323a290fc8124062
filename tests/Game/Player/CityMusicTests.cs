/*
 * Makes each known city the newest in turn and collects the background music; more than one
 * distinct track shows that the music follows the city.
 */
namespace Brenvale.Game.Tests.Player;

public sealed class CityMusicTests
{
    [Fact]
    public void TheMusicChangesWithTheNewestCity()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        HashSet<string> heard = [];
        foreach (var city in PlayerDataManager.Instance.CityLockState.Keys)
        {
            PlayerDataManager.Instance.SetLastUnlockCityId((int)city);
            heard.Add(GameManager.Instance!.SoundManager!.SoundBg);
        }

        Assert.True(heard.Count > 1);
    }
}
