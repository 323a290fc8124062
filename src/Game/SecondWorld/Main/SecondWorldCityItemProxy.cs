using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>A city's header in the list, with the way to its gifts.</summary>
public sealed class SecondWorldCityItemProxy : Component
{
    public SecondWorldCityItem CityItem = null!;
    public SceneObject CityGiftBtn = null!;
    public SceneObject RedDotObj = null!;

    private int curCity;

    public void Show(int city, Action<City> onClick)
    {
        curCity = city;
        Name = $"item_{(City)city}";
        CityItem.InitData((City)city, onClick);

        // The dot belongs to the gifts' own button here.
        CityItem.RedPointImg.SetActive(false);
        RedDotObj.SetActive(SecondWorldManager.Instance.IsHaveGiftReward(city));
    }

    public void OnGiftBtnClickCallBack() =>
        UIManager.Instance.ShowUIWithInputData(GameState.CityGiftPanel, UIGroup.SECOND, curCity);
}
