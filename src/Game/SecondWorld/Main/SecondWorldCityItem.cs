using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.SecondWorld;

/// <summary>A city of the second world: its stamp fills with colour as its levels are finished.</summary>
public sealed class SecondWorldCityItem : Component
{
    public Text cityNameText = null!;
    public Image bg = null!;
    public Image CityIcon = null!;
    public Image CityIconGray = null!;
    public SceneObject RedPointImg = null!;
    public Text StarNum = null!;
    public SceneObject lockImg = null!;

    /// <summary>Shown when the player can fly to the city now.</summary>
    public SceneObject LockAni = null!;

    private Action<City>? onCityItemClick;

    public City cityID { get; private set; }

    private static SecondWorldManager World => SecondWorldManager.Instance;

    public void initData(City city, Action<City> onClick)
    {
        (cityID, onCityItemClick) = (city, onClick);
        var (id, status) = ((int)city, World.GetCityLockStatue((int)city));
        var isReady = status == CityLockStatue.CanLock && PlayerDataManager.Instance.CurrentTheTicketCount > 0;
        CityIcon.Sprite = CityLook.StampOf(city);
        CityIconGray.Sprite = CityLook.StampOf(city, isOpen: false);
        CityIcon.FillAmount = World.GetCityCompletePercent(id);
        bg.Sprite = CityLook.HeaderOf(city, status == CityLockStatue.UnLock || isReady) ?? bg.Sprite;
        cityNameText.Text = $"{World.GetIdByCityId(id)}. {CityLook.NameOf(city)}";
        StarNum.Text = $"{World.GetCityGetStarNum(id)}/{World.GetCityTotolStarNum(id)}";
        RedPointImg.SetActive(World.IsHaveGiftReward(id));
        lockImg.SetActive(status != CityLockStatue.UnLock && !isReady);
        LockAni.SetActive(isReady);
    }

    public void OnClickCityItem() => onCityItemClick?.Invoke(cityID);
}
