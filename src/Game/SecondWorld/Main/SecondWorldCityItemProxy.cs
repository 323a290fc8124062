using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>A city's header in the list, with the way to its gifts.</summary>
public sealed class SecondWorldCityItemProxy : Component
{
    public SecondWorldCityItem CityItem = null!;
    public SceneObject cityGiftBtn = null!;
    public SceneObject RedDotObj = null!;

    private int _curCity;

    public void Show(int city, Action<City> onClick)
    {
        _curCity = city;
        Name = $"item_{(City)city}";
        CityItem.initData((City)city, onClick);
        RedDotObj.SetActive(SecondWorldManager.Instance.IsHaveGiftReward(city));
    }

    public void OnGiftBtnClickCallBack() =>
        UIManager.Instance.ShowUIWithInputData(GameState.CityGiftPanel, UIGroup.SECOND, _curCity);
}
