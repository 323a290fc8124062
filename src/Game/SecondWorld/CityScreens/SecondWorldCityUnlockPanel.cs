/*
 * Lists a city's conditions and sends the request to open it when all are met and a ticket is
 * there. Refresh redraws conditions, ticket and button together, from Init and whenever tickets or
 * the list of cities change. The request's answer comes back through CityUnlockAnswered to
 * OnUnlocked, which opens the city, takes the ticket and moves on to the city. Go leads from an
 * unmet condition to another screen or city.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>What a city of the second world asks for, and the flight there for one plane ticket.</summary>
public sealed class SecondWorldCityUnlockPanel : DataPanelBase
{
    /// <summary>
    /// Sent as the request's type, where 2 stands for a city of the second world.
    /// </summary>
    private const int UnlockByTicket = 2;

    public Text CityNameText = null!;
    public Image CityPicture = null!;
    public Image CityStamp = null!;

    /// <summary>Hidden; every condition is a copy of it.</summary>
    public CityConditionRow Condition = null!;
    public CostTile Ticket = null!;
    public Button UnlockBtn = null!;

    private City curCity;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <param name="data">The city's number.</param>
    public override void Init(object? data)
    {
        curCity = (City)(data as int? ?? 0);
        CityNameText.Text = CityLook.NameOf(curCity);
        // A city without a header picture keeps the one already shown.
        CityPicture.Sprite = CityLook.HeaderOf(curCity) ?? CityPicture.Sprite;
        CityStamp.Sprite = CityLook.StampOf(curCity);
        Refresh();
    }

    public override void Reset()
    {
    }

    public void OnUnlockBtnCallBack()
    {
        // A second tap is ignored while a request is on its way.
        if (!World.IsUnlockingCity) World.SendUnlockSecondWorldCity(UnlockByTicket, (int)curCity);
    }

    public void OnClickGetTicket() => Ui.ShowUI(GameState.TicketsRunOuDialog, UIGroup.SECOND);

    public void OnCloseBtnCallBack() => Ui.HideUI(GameState.SecondWorldCityUnlockPanel);

    protected override void OnCreated()
    {
        this.Listen(Player.TicketsChanged, _ => Refresh());
        this.Listen(World.CitiesAnswered, (_, _) => Refresh());
        this.Listen(World.CityUnlockAnswered, OnUnlocked);
    }

    private void Refresh()
    {
        var conditions = World.GetCityUnlockCondition((int)curCity);
        Condition.ShowCopies(conditions, (row, condition) => row.Show(condition, World.IsMet(condition), Go));
        // Kept out of the condition below, so the ticket tile is drawn even when a city condition
        // is unmet.
        var hasTicket = Ticket.Show(1, Player.CurrentTheTicketCount);
        UnlockBtn.Interactable = hasTicket && conditions.TrueForAll(World.IsMet);
    }

    private void OnUnlocked(RemoteCallBackState state, UnlockSecondCityData? city)
    {
        // The signal carries null unless the request succeeded, and null never equals the number.
        // Failures and answers for another city therefore cost no ticket.
        if (city?.cityId != (int)curCity) return;
        World.SetCityLockStatue(city.cityId);
        // The count is lowered first and the new value is stored, so 3 tickets become 2 in both
        // places. The signal after it then passes on the lowered count.
        PlayerKeys.Tickets.Value = --Player.CurrentTheTicketCount;
        Player.TicketsChanged.Raise(Player.CurrentTheTicketCount);
        OnCloseBtnCallBack();
        World.CityWanted.Raise(city.cityId);
        Ui.ShowCityUnlock(curCity, group: UIGroup.SECOND);
    }

    /// <summary>Leads to where a condition can be met.</summary>
    private void Go(CityCondition condition)
    {
        OnCloseBtnCallBack();
        switch (condition.Kind)
        {
            case CityConditionKind.Character:
                Ui.GoTo(() =>
                {
                    HomeUi.Close(GameState.SecondWorldPanel);
                    Ui.ShowCharactersPanelByEnterType(condition.Id);
                });
                break;
            case CityConditionKind.Kit:
                Player.CurrentKit = (Kit)condition.Id;
                Ui.GoTo(GameState.KitInfoPanel);
                break;
            default:
                // The other conditions, such as PreviousCity and Stars, name a city in Id, so the
                // second world's screen is asked to scroll there.
                World.CityWanted.Raise(condition.Id);
                break;
        }
    }
}
