using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The second world's screen: all its cities with their levels in one list.</summary>
public sealed class SecondWorldPanel : DataPanelBase, IReopens
{
    /// <summary>How far below the upper edge the row of a level comes to stand that the player returns from.</summary>
    private const float LevelOffset = 500;
    private const float ScrollTime = 0.5f;

    public RecyclingList List = null!;

    /// <summary>The sky behind the list, which moves more slowly.</summary>
    public UiRect Sky = null!;
    public float BgSpeed = 5;

    private CityPanelInfo target = new();
    private SecondWorldRows rows = null!;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>It opens at the level that was played last.</summary>
    Func<bool> IReopens.Reopener => () => Ui.ShowUIWithInputData(
        GameState.SecondWorldPanel, UIGroup.FIRST, new CityPanelInfo { LevelId = World.LastLevelId }) != null;

    /// <param name="data">A <see cref="CityPanelInfo"/>; without one the list opens at the last open city.</param>
    public override void Init(object? data) => target = data as CityPanelInfo ?? target;

    public override void Reset() => CancelCalls();

    /// <summary>Scrolls to a city's header.</summary>
    public void MovePanelToCity(int city)
    {
        if (rows.IndexOfCity(city) is >= 0 and var row) ScrollTo(row);
    }

    public void OnBackBtnCallBack()
    {
        if (Ui.GetCurrentState() == GameState.GuideForcePanel) return;
        Ui.HideUI(GameState.SecondWorldPanel);
        Ui.ShowUI(GameState.WorldChoicePanel);
    }

    /// <summary>Leaves for the world choice, whose bottom bar goes on with the guide.</summary>
    public void LeaveWithGuide(GuideIdType guide)
    {
        (PlayerDataManager.Instance.IsBottomUiFromGuide, PlayerDataManager.Instance.CurrentGuideIdType) = (true, guide);
        OnBackBtnCallBack();
    }

    /// <summary>The first city's header, in sight.</summary>
    public SecondWorldCityItemProxy? ShowFirstCity()
    {
        List.MoveTo(0);
        return List.ObjectOf(0).OrNone()?.Get<SecondWorldCityItemProxy>();
    }

    protected override void OnStart()
    {
        rows = new SecondWorldRows(OnClickItem);
        List.Show(rows);
        if (rows.IndexOfCity(target.CityId) is >= 0 and var city) List.MoveTo(city);
        else if (rows.IndexOfLevel(target.LevelId) is >= 0 and var level) List.MoveTo(level, LevelOffset);
        else List.MoveTo(rows.LastOpenCity);
        if (target.IsOpenGiftPanel) Ui.ShowUIWithInputData(GameState.CityGiftPanel, UIGroup.SECOND, target.CityId);

        this.Listen(World.CitiesChanged, List.Redraw);
        this.Listen(World.CityWanted, MovePanelToCity);
        this.Listen(World.CitiesAnswered, OnCities);
        this.Listen(PlayerDataManager.Instance.TicketsChanged, _ => List.Redraw());
        this.Listen(LanguageManager.LanguageChanged, List.Redraw);
        if (!World.IsGetCityFromServer) World.SendGetCityListReq(new());
    }

    protected override void OnFrame() => Sky.AnchoredPosition = new Vector2(0, List.Offset / BgSpeed);

    private static void OnClickItem(City city)
    {
        if (World.GetCityCanUnlock((int)city)) World.CityWanted.Raise((int)city);
        else Ui.ShowUIWithInputData(GameState.SecondWorldCityUnlockPanel, UIGroup.FIRST, (int)city);
    }

    private void OnCities(RemoteCallBackState state, ListCityData? cities)
    {
        if (state != RemoteCallBackState.SUCCESS) return;
        List.Redraw();
        World.ShowSecondWorldTurnTable();
    }

    private void OnClickChoiceBtn() => Ui.ShowUI(GameState.SecondWorldCityChoicePanel);

    private void OnClickUpBtn() => ScrollTo(0);

    private void OnClickDownBtn() => ScrollTo(rows.LastOpenCity);

    private void ScrollTo(int row) => List.ScrollTo(List.TopOf(row), ScrollTime);
}
