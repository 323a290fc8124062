/*
 * Works out on start which sources of keys are open, buying or city levels, and shows just the
 * texts and buttons that fit. Buying closes this panel first and goes on in a question from
 * HomeUi, whose confirmation runs StairEntry.BuyKey. Playing hides the other screens and has the
 * main panel open the last unlocked city.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Tells where keys come from: city levels or diamonds. That of a climb tower is opened by the debug options alone.</summary>
public sealed class StairKeyExchange : StairPanel
{
    private const int FirstPrice = 10;
    private const float CityDelay = 0.1f;

    public Text InfoText = null!;
    public Text LevelsText = null!;
    public Text LeftText = null!;
    public Text PriceText = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject PlayBtn = null!;
    public SceneObject LaterBtn = null!;

    private int Bought => Activity.GetTodayBuyTicketCount();

    /// <summary>
    /// Rises by FirstPrice with each purchase of the day: 10 at none bought, 20 after one, 30 after
    /// two.
    /// </summary>
    private int Price => FirstPrice * (Bought + 1);

    protected override void OnStart()
    {
        var most = Activity.MaxBuyTicketCountEveryDay();
        // For an activity that is no StairEvent the pattern fails, so canEarn is false.
        var (isSold, canEarn) = (Bought < most, Activity is StairEvent { CanEarnKeys: true });
        InfoText.Text = isSold || canEarn
            ? Texts.Get(TextId.KeysToPlayOn, Activity.GetConsumeTicketCount(), Texts.Get(Screens.KeyName))
            : Texts.Get(TextId.TicketsSoldOut);
        LevelsText.Text = canEarn
            ? Texts.Get(TextId.KeysFromLevels, Texts.Get(Screens.KeyName), StairEvent.KeysOfACityLevel, StairEvent.MostKeysFromLevels)
            : "";
        // With 1 of 3 bought, this shows 2/3.
        LeftText.Text = isSold ? Texts.Labelled(TextId.KeysLeftToday, $"{most - Bought}/{most}") : "";
        LevelsText.Owner.SetActive(canEarn);
        LeftText.Owner.SetActive(isSold);
        PriceText.Text = Texts.Number(Price);
        BuyBtn.SetActive(isSold);
        PlayBtn.SetActive(canEarn);
        LaterBtn.SetActive(!canEarn);
    }

    private void OnBuyClick()
    {
        // Read before the question opens, so the price shown there is also the price passed to
        // BuyKey.
        var (entry, price) = (new StairEntry(Route, Activity), Price);
        Close();
        HomeUi.Ask(ClimbTowerTexts.KeyOffer(Activity, Screens, price), () => entry.BuyKey(price, () => { }));
    }

    /// <summary>Opens the newest city.</summary>
    private void OnPlayClick()
    {
        var city = PlayerDataManager.Instance.CityGetLastUnlockCity();
        Ui.HideAllUI();
        HomeUi.Open<MainPanel>(GameState.MainUI).OrNone()?.OpenCityLater(city, CityDelay);
    }

    private void OnCloseClick() => Close();
}
