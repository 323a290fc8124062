/*
 * Shows one tower as a recycled list and leads to the panels around it. Init fixes the tower and
 * asks the server for it; each change that TowerDataManager announces then runs Refresh, which
 * redraws everything from the shared current tower. The first filling also scrolls to the next
 * floor and may open a guide, the piggy bank or an offer. TowerDataManager.Current has to match
 * this panel's tower, or Refresh does nothing.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>One tower: its storeys from the street to the roof, and the ways to its tickets, rewards and ranking.</summary>
/// <remarks>Its data is the <see cref="TowerAttributeValue"/>.</remarks>
public sealed class TowerMainPanel : DataPanelBase, IListRows, IReopens
{
    /// <summary>
    /// The distance from the top of the view at which the row of the next floor is placed, so that
    /// some storeys above it stay visible.
    /// </summary>
    private const float StoreyBelowTop = 300;

    private TowerAttributeValue tower;
    /// <summary>
    /// Set by the first filling, so that later changes neither move the list nor greet the player
    /// again.
    /// </summary>
    private bool wasFilled;

    public Text Title = null!;
    public Text LeftTimeText = null!;
    public RecyclingList List = null!;
    public SceneObject Roof = null!;
    public SceneObject Storey = null!;
    public SceneObject Street = null!;
    public SceneObject Loading = null!;
    public SceneObject StartBtn = null!;
    public Text ChallengeText = null!;
    public RewardPicture TicketIconImage = null!;
    public SceneObject TopNote = null!;
    public TowerScrollButton Scroller = null!;
    public GoodsCounter Tickets = null!;
    public SceneObject TipsBtnObj = null!;
    public SceneObject TokenBtn = null!;
    public SceneObject TokenDot = null!;
    public SceneObject LostRewardObj = null!;
    public SceneObject LostRewardRedPointObj = null!;
    public SceneObject PiggyBankBtn = null!;
    public SceneObject PiggyBankRedPointObj = null!;
    public SceneObject SaleGiftEntryObj = null!;
    public TowerLeaders Leaders = null!;

    /// <summary>The player comes from a level: the piggy bank shows what it gained, and a lost floor may bring an offer.</summary>
    [NotStored]
    public bool IsAfterLevel { get; set; }

    /// <summary>Only a level leads back to it, so that is the tower whose floor was just played.</summary>
    Func<bool> IReopens.Reopener => () =>
    {
        var panel = UIManager.Instance.ShowUIWithInputData(GameState.TowerMainPanel, UIGroup.FIRST, Towers.Current);
        // ShowFirstTime reads the flag once, at the first filling, so it has to be set before the
        // data of the tower arrives.
        panel?.Get<TowerMainPanel>()?.IsAfterLevel = true;
        return panel != null;
    };

    /// <summary>
    /// The roof and the street are rows too. Before the data arrives there are no floors, and these
    /// two remain.
    /// </summary>
    int IListRows.Count => Floors.Count + 2;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private bool IsSky => tower == TowerAttributeValue.Activity;

    private bool HasTicket => PlayerDataManager.Instance.GetGoods(TowerDataManager.TicketOf(tower)) > 0;

    /// <summary>The row of the floor to be built next, or of the highest one.</summary>
    private int NextRow => Floors.Count - (Towers.NextFloor?.towerId ?? Floors.Count) + 1;

    private List<TowerLevel> Floors => Towers.CurrentTower?.towerLevelList ?? [];

    /// <summary>
    /// With 50 floors, row 0 is the roof, rows 1 to 50 are storeys and row 51 is the street.
    /// </summary>
    SceneObject IListRows.TemplateOf(int index) => index == 0 ? Roof : index > Floors.Count ? Street : Storey;

    /// <summary>Rows run from the top, floors from the street.</summary>
    void IListRows.Bind(SceneObject row, int index)
    {
        // Counting from the end turns the order round: with 50 floors, row 1 gets the last floor
        // of the list and row 50 the first. Roof and street have no TowerBuildingItem, so they
        // only take the wall colour of the tower.
        if (row.Get<TowerBuildingItem>() is { } storey) storey.Show(Floors[^index], tower);
        else if (row.FindDeep("Walls")?.Get<Image>() is { } walls) walls.Color = TowerLook.Of(tower).Walls;
    }

    public override void Init(object? data)
    {
        // The shared Current changes together with the field, because Refresh ignores changes
        // while the two differ.
        if (data is TowerAttributeValue shown) Towers.Current = tower = shown;
        Title.Text = TowerLook.NameOf(tower);
        TicketIconImage.ShowGoods(TowerDataManager.TicketOf(tower));
        Tickets.Show(TowerDataManager.TicketOf(tower), TowerDataManager.FreeTicketsOf(tower));
        TokenBtn.SetActive(IsSky);
        PiggyBankBtn.SetActive(!IsSky);
        // The button stays hidden until Refresh knows whether there is a floor left to play.
        StartBtn.SetActive(false);
        // Listening starts before Load, so that the change announced by its answer isn't missed.
        this.Listen(Towers.Changed, Refresh);
        this.Listen(HomeEntrances.Instance.GiftsChanged, RefreshOffer);
        RefreshOffer();
        Load();
        // A new day loads the tower again, which also restarts the countdown through ShowTimeLeft.
        NewDayReload.Add(this, Load);
    }

    public override void Reset()
    {
    }

    /// <summary>
    /// When the player gives up on the request, the panel closes the way its back button does, as
    /// it would have nothing to show.
    /// </summary>
    private void Load() => Towers.LoadTower(tower, ShowTimeLeft, giveUp: OnBackBtnCallBack);

    /// <summary>A new day may have begun another round.</summary>
    private void ShowTimeLeft()
    {
        // The answer can come after the panel is destroyed; the comparison with null catches that.
        // The time left is a duration in milliseconds, so the deadline is counted from the moment
        // of the answer.
        if (this != null && Towers.CurrentTower is { } data)
            Countdown.Show(LeftTimeText, Deadline.In(TimeSpan.FromMilliseconds(data.resTimes)), TimeLeft);
    }

    private void Refresh()
    {
        // Changed is announced for whichever tower is current, and can come before there is data.
        if (Towers.Current != tower || Towers.CurrentTower is not { } data) return;

        Loading.SetActive(false);
        ChallengeText.Text = Texts.Get(TextId.TowerStartFloor, Towers.NextFloor?.towerId);
        // No next floor means that the tower is finished: the start button gives way to the note
        // at the top.
        StartBtn.SetActive(Towers.NextFloor is not null);
        TopNote.SetActive(Towers.NextFloor is null);
        TokenDot.SetActive(data.redBool);
        // With videos the entrance stays until lostAllReward is no longer 0, even when the red
        // point is gone. Without videos it shows only while the red point counts something.
        LostRewardObj.SetActive(TowerDataManager.HasVideos ? data.lostAllReward == 0 : data.lostRedPoint > 0);
        LostRewardRedPointObj.SetActive(data.lostRedPoint > 0);
        PiggyBankRedPointObj.SetActive(data.piggyBank is { redPoint: > 0 });
        Leaders.Show(data.towerRankData);
        List.Show(this);
        // NextRow turns a floor number into a row: of 50 floors, floor 3 is row 50 - 3 + 1 = 48,
        // and with no next floor the result is row 1, the highest storey. List.Show comes first
        // because TopOf needs the rows of the current data.
        Scroller.Init(List, List.TopOf(NextRow) - StoreyBelowTop);
        if (!wasFilled) ShowFirstTime(data);
    }

    private void ShowFirstTime(TowerOneData data)
    {
        wasFilled = true;
        List.MoveTo(NextRow, StoreyBelowTop);
        // On a normal visit the coins present count as seen, so the bank doesn't open by itself.
        // After a level the older count stays, and HasBankGrown below can notice the gain.
        if (!IsAfterLevel) Towers.SeenCoins = data.piggyBank?.gold ?? 0;
        if (IsSky) GreetInSkyTower();
        else if (Towers.HasBankGrown) OnPiggyBankBtnCallBack();
    }

    private static string TimeLeft(long seconds) =>
        seconds > 0 ? U2TimeUtils.CommonTimeFormat(seconds) : Texts.Get(TextId.KitActivityEnded);

    /// <summary>The guide comes first, then a new badge, then help after a lost floor.</summary>
    private void GreetInSkyTower()
    {
        Towers.SetHasEnterActivity();
        // Each return keeps the later greetings from opening on top of an earlier one. The offer
        // needs a return from a level and a failed last result.
        if (Towers.IsActivated() && TowerGuide.GoOn(this)) return;
        if (AchievementDataManager.Instance.PopUps.IsHaveTowerAchievementReward()) return;
        if (IsAfterLevel && Towers.LastResult is { success: false } lost) TowerSaleGift.OfferAfter(lost);
    }

    private void RefreshOffer() => SaleGiftEntryObj.SetActive(IsSky && SaleGiftManager.Instance.IsHaveWanTowerGiftShown());

    /// <summary>Asks for the tower before it sells a ticket, because the free ones of a new day come with the answer.</summary>
    private void OnChallengeBtnClick()
    {
        // A ticket in hand opens the floor at once. Otherwise the count is read again after the
        // answer, and the purchase panel opens only if it is still zero.
        if (HasTicket) OpenFloor();
        else Towers.LoadTower(tower, () =>
        {
            if (HasTicket) OpenFloor();
            else OnAddTicketBtnClick();
        });
    }

    /// <summary>
    /// Sky Tower floors start with a choice of characters, attribute towers with one of props. Both
    /// panels get the level of the floor as their data.
    /// </summary>
    private void OpenFloor() => Towers.OpenFloor(floor => UIManager.Instance.ShowUIWithInputData(
        IsSky ? GameState.TowerCharacterChoicePanel : GameState.TowerPropsChoicePanel, UIGroup.SECOND, floor.towerLevel));

    private void OnAddTicketBtnClick() => TowerBuyTicketPanel.Open(tower);

    private void OnTokenBtnClick() => Towers.LoadSteps(steps =>
        UIManager.Instance.ShowUIWithInputData(GameState.TowerTokenExchange, UIGroup.SECOND, steps.towerScoreList));

    private void OnSeeMoreRankDataBtnClick() => UIManager.Instance.ShowUI(GameState.TowerRankListPanel, UIGroup.SECOND);

    private void OnLostRewardBtnCallBack() => UIManager.Instance.ShowUI(GameState.TowerLostRewardPanel, UIGroup.SECOND);

    private void OnPiggyBankBtnCallBack() => UIManager.Instance.ShowUI(GameState.TowerPiggyBankPanel, UIGroup.SECOND);

    private void OnSaleGiftClick() => UIManager.Instance.ShowUIWithInputData(
        GameState.SaleGiftAllPanel, UIGroup.SECOND, SaleGiftManager.Instance.GetAllActiveShownGiftIds());

    internal void ExplainRules() => ShowRules(isGuide: true);

    private void OnGetDetailBtnClick() => ShowRules(isGuide: false);

    private void ShowRules(bool isGuide)
    {
        // Only the rules of an attribute tower use the days. If the list of towers isn't loaded or
        // lacks this tower, the days are empty.
        var days = Towers.Towers?.attribTowerDataList.Find(each => each.towerTypeId == tower)?.weekOpenList ?? [];
        var rules = IsSky
            ? Texts.Get(TextId.SkyTowerRules)
            : Texts.Get(TextId.PropertyTowerRules, TowerLook.PropertyName(tower), TowerLook.OpenDays(days));
        UIManager.Instance.ShowUIWithInputData(
            GameState.ActivityHelpPanel, UIGroup.SECOND, new ActivityHelpData(0, true, GuideIdType.Tower, isGuide, rules));
    }

    private void OnBackBtnCallBack()
    {
        HomeUi.Close(GameState.TowerMainPanel);
        // The explore panel is opened if needed before the select screen, so that the player has
        // it to return to.
        if (!UIManager.Instance.IsOpenPanel(GameState.ExplorePanel)) UIManager.Instance.ShowUI(GameState.ExplorePanel);
        Towers.OpenSelectScreen();
    }
}
