using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Home;

/// <summary>The first world: all cities in one list, each of which folds out into its level cards.</summary>
public sealed class MainPanel : Component
{
    private const float ExpandScrollTime = 0.6f;
    private const float UnlockScrollTime = 0.5f;
    private const float UnlockEffectTime = 1;
    private const float JumpTime = 0.02f;
    private const float LeastCardInSight = 80;

    public RecyclingList ScrollHorizontal = null!;

    /// <summary>Takes all touches while the list scrolls by itself.</summary>
    public SceneObject Mask = null!;

    private CityListMemory memory = null!;
    private CityListRows rows = null!;

    /// <summary>The next city to unlock, as the list last showed it.</summary>
    private City previousCity;

    private bool hasShownCities;

    /// <summary>The first row that was whole in sight before the window changed its size, and how far below the upper edge.</summary>
    private (City City, PuzzleName Level, float Distance) topRow;

    /// <summary>Where the last change of the window has put the list.</summary>
    private float? refitOffset;

    private RecyclingList List => ScrollHorizontal;

    /// <summary>Folds a city in or out. A header at the lower edge, whose cards are out of sight, always leads to them.</summary>
    public void OnClickItem(City city)
    {
        var areCardsInSight = List.TopOf(rows.IndexOf(city) + 1) - List.Offset < List.Viewport.Height - LeastCardInSight;
        if (rows.Expanded.Contains(city) && areCardsInSight) SetExpanded(city, false);
        else ShowCity(city);
    }

    /// <summary>Folds a city out and scrolls to it.</summary>
    public void ShowCity(City city)
    {
        if (rows.IndexOf(city) < 0) return;
        SetExpanded(city, true);
        ScrollToCity(city, ExpandScrollTime);
    }

    public void OpenCityLater(City city, float delayTime) => CallWithCities(delayTime, () => ShowCity(city));

    /// <summary>Brings a level's card into the middle of the list.</summary>
    public void CenterToSelectedSpecified(SearchLevelNodeData nodeData, float time)
    {
        if (rows.IndexOf(nodeData.City) < 0) return;
        if (!rows.Expanded.Contains(nodeData.City)) SetExpanded(nodeData.City, true);
        if (rows.IndexOf(nodeData.Level) is not (var row and >= 0)) return;
        List.ScrollTo(MiddleOffset(row), time, () => Mask.SetActive(false));
    }

    public void ShowLevelLater(SearchLevelNodeData nodeData, float delayTime) =>
        CallWithCities(delayTime, () => CenterToSelectedSpecified(nodeData, JumpTime));

    /// <summary>Celebrates the unlock of the next city on its header, then opens it.</summary>
    public void MoveToSelectItem()
    {
        Mask.SetActive(true);
        if (rows.IndexOf(previousCity) is var row and >= 0) List.ScrollTo(List.TopOf(row), UnlockScrollTime, PlayUnlockEffect);
        CallLater(MainPanelRefreshItem, UnlockEffectTime);
    }

    /// <summary>Reads the locks again and goes to the city that was next.</summary>
    public void MainPanelRefreshItem()
    {
        var opened = previousCity;
        LoadDataComplete();
        Mask.SetActive(false);
        ShowCity(opened);
    }

    protected override void OnCreated()
    {
        memory = new CityListMemory();
        rows = new CityListRows(OnClickItem, OnClickToEnterLevel);
        rows.Expanded = memory.ReadExpanded(PlayerDataManager.Instance.CityDataDic.Keys);
        FirstWorldLocks.Refresh();
        previousCity = FirstWorldLocks.Next;
        rows.Rebuild();
        var screen = App.Current.Screen;
        this.Listen(screen.Resized, Refit);
        this.Listen(PlayerDataManager.Instance.DataLoaded, LoadDataComplete);
        this.Listen(PlayerDataManager.Instance.TicketsChanged, _ => RefreshItem());
        this.Listen(PlayerDataManager.Instance.GoodsChanged, OnGoodsChanged);
        this.Listen(LanguageManager.LanguageChanged, RefreshItem);
        this.Listen(PlayerDataManager.Instance.NextCityOpened, MoveToSelectItem);
        this.Listen(PlayerDataManager.Instance.TicketBought, MainPanelRefreshItem);
    }

    protected override void OnStart() => this.OpenInSteps(ShowCities);

    private void ShowCities()
    {
        if (hasShownCities) return;
        hasShownCities = true;
        RefreshItem();
        RestoreView();
        AssetProvider.Instance.CheckAndDownloadSound();
        UIManager.Instance.ShowAntiAddictionAndPhoneLoginUI();
    }

    /// <summary>While frames are long, the delay can be over before the list has opened.</summary>
    private void CallWithCities(float delayTime, Action action) => Animate.Call(delayTime, () =>
    {
        ShowCities();
        action();
    }, this);

    protected override void OnDisabled()
    {
        if (List.MaxOffset > 0) memory.ScrollPosition = 1 - List.Offset / List.MaxOffset;
    }

    private void RefreshItem()
    {
        rows.Rebuild();
        List.Show(rows);
    }

    /// <summary>What stands at the upper edge stays there, however many cards stand side by side now.</summary>
    private void Refit()
    {
        // Until the player scrolls, it is the same row: a window that returns to its former shape finds the former place.
        if (List.Offset != refitOffset) RememberTopRow();
        RefreshItem();
        List.Offset = List.TopOf(Math.Max(rows.IndexOf(topRow.City), rows.IndexOf(topRow.Level))) - topRow.Distance;
        refitOffset = List.Offset;
    }

    private void RememberTopRow()
    {
        var top = 0;
        while (List.TopOf(top) < List.Offset) top++;
        topRow = (rows.CityAt(top), rows.LevelAt(top), List.TopOf(top) - List.Offset);
    }

    /// <summary>The next city's header counts the photos that it needs.</summary>
    private void OnGoodsChanged(GoodsType goods)
    {
        if (goods == GoodsType.Photo) RefreshItem();
    }

    private void LoadDataComplete()
    {
        FirstWorldLocks.Refresh();
        previousCity = FirstWorldLocks.Next;
        RefreshItem();
        PlayerDataManager.Instance.LevelLocksChanged.Raise();
    }

    private void RestoreView()
    {
        var row = Math.Max(rows.IndexOf(memory.SelectedCity), rows.IndexOf(memory.SelectedLevel));
        List.Offset = row >= 0 ? List.TopOf(row) - memory.RowDistance : (1 - memory.ScrollPosition) * List.MaxOffset;
        var isOutOfReach = FirstWorldLocks.IsLocked(memory.SelectedCity) && !FirstWorldLocks.HasPhotosFor(memory.SelectedCity);
        var isFinished = PlayerDataManager.Instance.GetFinishStatus(memory.SelectedLevel);
        if (row < 0 || isOutOfReach || isFinished) ShowNextLevel(memory.SelectedLevel);
    }

    /// <summary>Brings the card of the next level into sight, if it isn't; with no level left, the next city to travel to.</summary>
    private void ShowNextLevel(PuzzleName finished)
    {
        var next = NextLevels.After(finished).FirstOrDefault();
        var city = next == PuzzleName.None ? FirstWorldLocks.Next : PlayerDataManager.Instance.GetPuzzleCityByLevelName(next);
        if (next != PuzzleName.None && rows.Expanded.Add(city))
        {
            memory.SetExpanded(city, true);
            RefreshItem();
        }

        // At the end of the world nothing follows.
        var row = Math.Max(rows.IndexOf(next), rows.IndexOf(city));
        if (row < 0) return;

        var isInSight = List.TopOf(row) >= List.Offset && List.TopOf(row + 1) <= List.Offset + List.Viewport.Height;
        if (!isInSight) List.Offset = MiddleOffset(row);
    }

    private float MiddleOffset(int row) => (List.TopOf(row) + List.TopOf(row + 1) - List.Viewport.Height) / 2;

    private void SetExpanded(City city, bool isExpanded)
    {
        if (!isExpanded) rows.Expanded.Remove(city);
        else if (rows.Expanded.Add(city)) rows.Appearing = city;
        RefreshItem();
        rows.Appearing = City.None;
        memory.SetExpanded(city, isExpanded);
        Remember(city, rows.IndexOf(city));
    }

    private void ScrollToCity(City city, float seconds)
    {
        Mask.SetActive(true);
        List.ScrollTo(List.TopOf(rows.IndexOf(city)), seconds, () =>
        {
            Mask.SetActive(false);
            Remember(city, rows.IndexOf(city));
        });
    }

    private void OnClickToEnterLevel(PuzzleName level, City city)
    {
        memory.SetExpanded(city, true);
        Remember(level, rows.IndexOf(level));
    }

    private void Remember(Enum selection, int row) => memory.Select(selection, List.TopOf(row) - List.Offset);

    private void PlayUnlockEffect()
    {
        var header = List.ObjectOf(rows.IndexOf(previousCity)).OrNone()?.Get<CityItem>();
        if (header == null || previousCity != PlayerDataManager.Instance.CityGetLastUnlockCity()) return;
        header.ShowEffect();
        header.ShowLockState();
        HomeUi.PlaySound("unlock");
    }
}
