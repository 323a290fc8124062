using Brenvale.Game.Home;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Home;

public sealed class CityListMemoryTests : PanelTest
{
    [Fact]
    public void APlaceInTheCityListThatNoLongerExistsIsForgotten()
    {
        var store = UserDataManager.Instance;
        store.SetString("cityOpenStateSelectLevel", "99999", KeyStore.Account);
        Assert.Equal((City.None, PuzzleName.None), (new CityListMemory().SelectedCity, new CityListMemory().SelectedLevel));
        foreach (var (stored, place) in new[] { (1.5f, 1f), (0.3f, 0.3f), (-2f, 0f) })
        {
            store.SetFloat("brenValeMainPanelScrollPos_Y", stored, KeyStore.Account);
            Assert.Equal(place, new CityListMemory().ScrollPosition);
        }
    }
}
