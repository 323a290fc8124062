using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.SecondWorld;

/// <summary>Lists the cities of the second world, and scrolls its screen to the one that is tapped.</summary>
public sealed class SecondWorldCityChoicePanel : Component
{
    /// <summary>Hidden; every city is a copy of it.</summary>
    public SecondWorldCityItem CityChoiceItem = null!;

    public void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.SecondWorldCityChoicePanel);

    protected override void OnStart() => CityChoiceItem.ShowCopies(SecondWorldManager.Instance.GetCityList(), (item, city) =>
    {
        item.Name = $"choice_{(City)city}";
        item.InitData((City)city, OnChosen);
    });

    private void OnChosen(City city)
    {
        OnCloseBtnCallBack();
        SecondWorldManager.Instance.CityWanted.Raise((int)city);
    }
}
