/*
 * Shows a city's name, stamp and pairs of levels, with ways back to the second world's screen and
 * on to the gifts. Init stores the number before it draws the rows. The listener from OnCreated
 * draws them again for that same number whenever CitiesChanged is raised.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.SecondWorld;

/// <summary>One city of the second world with its levels.</summary>
public sealed class SecondWorldCityPanel : DataPanelBase
{
    public Text CityName = null!;
    public Image CityIcon = null!;

    /// <summary>Hidden; every pair of levels is a copy of it.</summary>
    public SecondWorldLevelItemProxy Row = null!;

    private int curCity;

    /// <param name="data">The city's number.</param>
    public override void Init(object? data)
    {
        curCity = data as int? ?? 0;
        CityName.Text = CityLook.NameOf((City)curCity);
        CityIcon.Sprite = CityLook.StampOf((City)curCity);
        ShowLevels();
    }

    public override void Reset()
    {
    }

    public void OnBackClickCallBack()
    {
        UIManager.Instance.HideUI(GameState.SecondWorldCityPanel);
        UIManager.Instance.ShowUIWithInputData(GameState.SecondWorldPanel);
    }

    public void OnGiftBtnClickCallBack() =>
        UIManager.Instance.ShowUIWithInputData(GameState.CityGiftPanel, UIGroup.SECOND, curCity);

    protected override void OnCreated() => this.Listen(SecondWorldManager.Instance.CitiesChanged, ShowLevels);

    private void ShowLevels()
    {
        // The full list holds the rows of all cities. Headers carry 0 in LevelBeCityId, so for a
        // real city only its pairs remain.
        var rows = SecondWorldManager.Instance.GetCityAndLevelList2().Where(row => row.LevelBeCityId == curCity);
        Row.ShowCopies(rows, (copy, row) => copy.SetItemData(row));
    }
}
