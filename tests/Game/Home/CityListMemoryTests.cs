/*
 * Checks that stored city list values which are out of range or unknown are replaced when
 * CityListMemory reads them.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Home;

public sealed class CityListMemoryTests : PanelTest
{
    [Fact]
    public void ACityOrLevelThatNoLongerExistsIsNotSelected()
    {
        UserDataManager.Instance.SetString("cityOpenStateSelectLevel", "99999", KeyStore.Account);
        // New instances, so the values come from the store.
        Assert.Equal((City.None, PuzzleName.None), (new CityListMemory().SelectedCity, new CityListMemory().SelectedLevel));
    }

    [Theory]
    [InlineData(1.5f, 1)]
    [InlineData(0.3f, 0.3f)]
    [InlineData(-2, 0)]
    public void TheListOpensBetweenItsTopAndItsEnd(float stored, float position)
    {
        // 1.5 is cut to 1 and -2 is raised to 0, while 0.3 passes unchanged.
        UserDataManager.Instance.SetFloat("brenValeMainPanelScrollPos_Y", stored, KeyStore.Account);
        Assert.Equal(position, new CityListMemory().ScrollPosition);
    }
}
