/*
 * Shows one floor with its counters and turns taps into rolls, purchases or a reload. Load asks
 * the server, ShowFloor then draws the floor, and Greet picks one greeting. ShowCounts listens to
 * the goods signals of both the board and the player, so the counters follow them without a
 * reload. Floor is the one in view and can differ from the floor in Board.Data; while it does,
 * both dice buttons only load the player's own floor.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>The adventure board's tab: the floor, the dice, and what is offered beside them.</summary>
public sealed class AdventurePanel : EventTab
{
    private const int DaysWithLastPack = 14;

    public AdventureDicePanel AdventureDicePanelSc = null!;
    public AdventureGiftItem AdventureGiftItem = null!;
    public FloorChange ChangeFloorAniPanel = null!;
    public Text LevelProgress = null!;
    public RewardPicture KitLevelIcon = null!;
    public Image RarityImg = null!;
    public SceneObject Rolls = null!;
    public Text DiceText = null!;
    public SceneObject DiceForSale = null!;
    public SceneObject DiceRedPointImg = null!;
    public Text RedDiceNumText = null!;
    public SceneObject RedDiceBadge = null!;
    public SceneObject AddRedDiceImg = null!;
    public SceneObject ComeOnGift = null!;
    public SceneObject RewardGuideObj = null!;

    /// <summary>Where the red dice are counted.</summary>
    public SceneObject RedDiceObj = null!;

    private AdventureTurn turn = null!;

    /// <summary>The floor in view, from 1. While its model is shown, the player stands on the next one already.</summary>
    public int Floor { get; private set; } = 1;

    public IReadOnlyList<DiceItem> Cells => Board.GetDiceItemList(Floor);

    protected override CalendarActivity Activity => Board;

    protected override VipEnterType Vip => VipEnterType.Adventure;

    private static AdventureManager Board => AdventureManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// False while Data is null. It also turns true without a preview: when a roll ends floor 3,
    /// the manager sets Data.floor to 4 while 3 is still in view, and the next tap on the dice
    /// loads floor 4.
    /// </summary>
    private bool IsPreview => Board.Data is { floor: var own } && own != Floor;

    private static bool CanRoll => Board.FreeRolls > 0 || Dice > 0;

    private static int Dice => PlayerDataManager.Instance.GetGoods(GoodsType.Adventure_Dice);

    private static int RedDice => PlayerDataManager.Instance.GetGoods(GoodsType.Adventure_Red_Dice);

    /// <summary>Shows the board as the server knows it, and frees the controls.</summary>
    public override void Load() => Board.Query(reply =>
    {
        // A reply can arrive after the page is gone, so this is tested before anything is touched.
        // A refused reply stops here too, and the controls are not freed.
        if (this == null || !ActivityDialogs.Accept(reply, ActivityDialogs.LeavePage)) return;

        Block(false);
        // The counters need no call here, since Query has raised GoodsChanged before this callback
        // runs.
        ShowFloor(reply.Data!.floor, reply.Data.coordinateId, reply.Data.allFinishEventList);
        Greet();
    });

    /// <summary>Shows the next floor, or the first after the last one. The next tap on the dice leads back to the player's own.</summary>
    public void PreviewNextFloor() => ChangeFloor(Floor % Board.FloorCount + 1);

    /// <summary>
    /// Draws the new floor from its first cell with no cell used. Board.Data stays as it is, which
    /// is how IsPreview can tell the difference.
    /// </summary>
    public void ChangeFloor(int next) => ChangeFloorAniPanel.Play(next, () => ShowFloor(next, position: 0, spent: []));

    protected override void OnStart()
    {
        // Made before base.OnStart, because the dice buttons and Greet use it without a null test.
        turn = new(this);
        RarityImg.Sprite = RarityManager.Instance.GetKitRarityMidIconSpriteByKit((Kit)Board.GetLevelKitId());
        this.Listen(Board.GoodsChanged, _ => ShowCounts());
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => ShowCounts());
        ShowCounts();
        base.OnStart();
    }

    private static void OpenHelp(bool isGuide) => Ui.ShowUIWithInputData(
        GameState.ActivityHelpPanel, UIGroup.SECOND, new ActivityHelpData(TextId.AdventureRules, true, GuideIdType.Adventure, isGuide));

    /// <summary>At most one thing greets the player.</summary>
    private void Greet()
    {
        // An open event takes the place of the guide: the message comes first, and its callback
        // hands the event's type to the turn.
        if (Board.Data is { coordinateState: 1, coordinateType: var open })
            ActivityDialogs.Tell(Texts.Get(TextId.AdventureGoesOn), () => turn.Resume(open));
        else Greet(new(GuideIdType.Adventure, TextId.AdventureBoard, Board, RewardGuideObj, HelpBtn, () => OpenHelp(true)));
    }

    private void ShowFloor(int floor, int position, List<int> spent)
    {
        // Set first, because Cells reads it for the way and for the model's picture below.
        Floor = floor;
        AdventureDicePanelSc.InitUiInfo(Cells, position, spent);
        LevelProgress.Text = $"{floor}/{Board.FloorCount}";
        // The last cell of a floor names its model; a floor without cells gives 0.
        KitLevelIcon.ShowLevel((PuzzleName)(Cells.LastOrDefault()?.Level ?? 0));
    }

    private void ShowCounts()
    {
        var free = Board.FreeRolls;
        // Free rolls hide the dice count: with 2 free and 5 dice, the text tells of the 2.
        DiceText.Text = free > 0 ? $"{Texts.Get(TextId.ResultFree)} {Texts.Times(free)}" : $"{Dice}";
        DiceRedPointImg.SetActive(free > 0);
        Rolls.SetActive(CanRoll);
        DiceForSale.SetActive(!CanRoll);
        RedDiceNumText.Text = $"{RedDice}";
        RedDiceBadge.SetActive(RedDice > 0);
        AddRedDiceImg.SetActive(RedDice < 1);
        // Shown from exactly 14 days before the end until the event is over, and hidden when no
        // end is known.
        ComeOnGift.SetActive(Board.End is { IsOver: false } end && end.Left <= TimeSpan.FromDays(DaysWithLastPack));
        AdventureGiftItem.Show(Board.Latest?.allGiftList ?? []);
    }

    private void OnChallengeBtnClick()
    {
        // The preview is tested first, since a roll would move the player on a floor that is not
        // in view.
        if (IsPreview) Load();
        else if (CanRoll) turn.Roll();
        else AdventureOffers.SellDice();
    }

    private void OnRedDiceBtnClickCallback()
    {
        // Only red dice count here; free rolls and ordinary dice do not open the choice.
        if (IsPreview) Load();
        else if (RedDice > 0) Ui.ShowUIWithInputData(GameState.AdventureUseRedDicePanel, UIGroup.SECOND, new RedDiceChoice(turn.RollRed));
        else Ui.ShowUIWithInputData(
            GameState.CommonPropsBuyPanel, UIGroup.SECOND, GoodItemsManager.Instance.GetBuyGoodsData(GoodsType.Adventure_Red_Dice));
    }

    private void OnGoToStore() => AdventureStorePanel.Open();

    private void OnSprintGiftBtnClick() => Ui.ShowUI(GameState.AdventureSprintBagPanel, UIGroup.SECOND);

    private void OnSeeMoreDetailsCallBack() => Board.OpenDetails();

    private void OnHelpBtnClick() => OpenHelp(isGuide: false);
}
