/*
 * Fills a city's header from the state that SecondWorldManager holds at the time of the call, and
 * hands a click to the callback that came with the city. InitData sets up the whole item and must
 * run again for a change to show. SecondWorldCityItemProxy calls it for each city row that the
 * list binds.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.SecondWorld;

/// <summary>A city of the second world: its stamp fills with colour as its levels are finished.</summary>
public sealed class SecondWorldCityItem : Component
{
    public Text CityNameText = null!;
    public Image Bg = null!;
    public Image CityIcon = null!;
    public Image CityIconGray = null!;
    public SceneObject RedPointImg = null!;
    public Text StarNum = null!;
    public SceneObject LockImg = null!;

    /// <summary>Shown when the player can fly to the city now.</summary>
    public SceneObject LockAni = null!;

    private Action<City>? onCityItemClick;

    public City CityID { get; private set; }

    private static SecondWorldManager World => SecondWorldManager.Instance;

    public void InitData(City city, Action<City> onClick)
    {
        (CityID, onCityItemClick) = (city, onClick);
        var (id, status) = ((int)city, World.GetCityLockStatue((int)city));
        // A city that can be unlocked is ready only with at least one ticket. With 0 tickets it
        // keeps the lock image and passes false for its header, as a locked one does.
        var isReady = status == CityLockStatue.CanLock && PlayerDataManager.Instance.CurrentTheTicketCount > 0;
        CityIcon.Sprite = CityLook.StampOf(city);
        CityIconGray.Sprite = CityLook.StampOf(city, isOpen: false);
        CityIcon.FillAmount = World.GetCityCompletePercent(id);
        // Where HeaderOf returns null, the present sprite stays.
        Bg.Sprite = CityLook.HeaderOf(city, status == CityLockStatue.UnLock || isReady) ?? Bg.Sprite;
        CityNameText.Text = $"{World.GetIdByCityId(id)}. {CityLook.NameOf(city)}";
        StarNum.Text = $"{World.GetCityGetStarNum(id)}/{World.GetCityTotalStarNum(id)}";
        RedPointImg.SetActive(World.IsHaveGiftReward(id));
        LockImg.SetActive(status != CityLockStatue.UnLock && !isReady);
        LockAni.SetActive(isReady);
    }

    public void OnClickCityItem() => onCityItemClick?.Invoke(CityID);
}
