/*
 * Shows the current floor and keeps it in step with the server's replies. Load asks for the hunt's
 * data and ShowFloor draws it, while the GoodsChanged signals refresh the counts and the progress
 * in between. Touches of cells go from the grid to the TreasureHuntTurn made in OnStart. The prop
 * buttons only set Prop and its overlay through Toggle and Choose; using a prop is left to the
 * touch of a cell.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The treasure hunt's tab: the sea chart, the two props, and what is offered beside them.</summary>
public sealed class TreasureHuntPanel : EventTab
{
    private const int PackDays = 15;
    private const float VipNoticeSeconds = 2.5f;

    private bool isLoading;

    public TreasureHuntGridsPanel GridsPanel = null!;
    public FloorChange FloorChange = null!;
    public SceneObject EyeParentObj = null!;
    public SceneObject HammerParentObj = null!;
    public Text MagicTxt = null!;
    public Text HammerTxt = null!;
    public SceneObject MagicBadge = null!;
    public SceneObject HammerBadge = null!;
    public SceneObject AddMagicObj = null!;
    public SceneObject AddHammerObj = null!;
    public Text PosterText = null!;
    public Text LevelProgress = null!;
    public RewardPicture KitLevelIcon = null!;
    public SceneObject GiftBtnObj = null!;
    public SceneObject ComeOnGiftBtn = null!;

    /// <summary>Darkens everything but the chart and the props while one of them is chosen, and tells what it does.</summary>
    public SceneObject PropMode = null!;
    public RewardPicture PropsIconImage = null!;
    public Text PropsNameText = null!;
    public Text PropsDesText = null!;

    /// <summary>The chosen prop, which the next touch of a cell uses.</summary>
    public TreasureHuntUseType Prop { get; private set; }

    protected override CalendarActivity Activity => Hunt;

    protected override VipEnterType Vip => VipEnterType.TreasureHunt;

    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>Shows the floor as the server knows it, and frees the controls.</summary>
    public override void Load()
    {
        // The day's VIP energy counts as a VIP gift, for which the tab would load again.
        if (isLoading) return;

        // Stays true while the manager adopts the reply, which happens before the callback below
        // runs, so a load set off by the VIP gift in that adoption returns at once.
        isLoading = true;
        Hunt.Query(reply =>
        {
            // The reply can come after the tab has been destroyed, when there is nothing left to
            // draw on.
            if (this == null) return;

            // Cleared before the reply is judged, so that a refused load can be tried again.
            isLoading = false;
            if (!ActivityDialogs.Accept(reply, ActivityDialogs.LeavePage)) return;

            Block(false);
            ShowFloor();
            Greet(reply.Data!.vipRewardList);
        });
    }

    public void ShowFloor()
    {
        // OnStart hides the chart, and this is where it first appears.
        GridsPanel.Owner.SetActive(true);
        GridsPanel.Show(Hunt.Board);
        ShowProgress();
    }

    /// <summary>Closes the fog over the chart, and opens it over the next floor.</summary>
    public void ChangeFloor()
    {
        Block(true);
        // Reads the floor from the manager, so the reply to EnterNextFloor must have been adopted
        // before. The chart is redrawn only in the callback, and the controls stay blocked until
        // then.
        FloorChange.Play(Hunt.Floor, () =>
        {
            ShowFloor();
            Block(false);
        });
    }

    public void EndPropMode() => Choose(TreasureHuntUseType.None);

    protected override void OnStart()
    {
        var turn = new TreasureHuntTurn(this);
        GridsPanel.Tapped.Add(turn.Touch);
        // Hidden until a reply has brought the floor, so that no unfilled cells are seen.
        GridsPanel.Owner.SetActive(false);
        this.Listen(Hunt.GoodsChanged, ShowCounts);
        this.Listen(Hunt.GoodsChanged, ShowProgress);
        // The props are counted in the player's goods, which can change without any reply of the
        // hunt.
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => ShowCounts());
        // The signals tell only of later changes, so the first state is drawn here by hand.
        EndPropMode();
        ShowCounts();
        ShowProgress();
        base.OnStart();
    }

    /// <summary>
    /// The rules text is filled with the energy limit and the daily VIP energy, both 0 when no
    /// edition is configured.
    /// </summary>
    internal static void OpenHelp() => Ui.ShowUIWithInputData(
        GameState.ActivityHelpPanel, UIGroup.SECOND, new ActivityHelpData(
            TextId.HuntRules, true, GuideIdType.TreasureHunt,
            BodyTextStr: Texts.Get(TextId.HuntRules, Hunt.EnergyLimit, Hunt.GetEnergyNumEveryDayByVip())));

    /// <summary>At most one thing greets the player.</summary>
    private void Greet(List<CBagItem> vipEnergy)
    {
        // The order sets the priority: a finished hunt only refreshes the activities, then the
        // tutorial has its chance, and the VIP notice comes last, naming just the first gift of
        // the list.
        if (Hunt.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
        else if (new TreasureHuntTutorial(this).TryStart()) return;
        else if (vipEnergy is [var gift, ..]) Ui.ShowDynamicAni(new DynamicAnimationData
        {
            AnimationPrefabPath = "prefab/UI/DynamicAnimations/VipTime_fx",
            DurationTime = VipNoticeSeconds,
            ChangeData = Texts.Get(TextId.HuntVipEnergy, gift.itemNum),
        });
    }

    private void ShowCounts()
    {
        ShowProp(GoodsType.Magic, MagicTxt, MagicBadge, AddMagicObj);
        ShowProp(GoodsType.Hammer, HammerTxt, HammerBadge, AddHammerObj);
        // Hidden once the whole kit is unlocked, and also for a kit without a product id, which
        // cannot be bought whole.
        GiftBtnObj.SetActive(!Hunt.IsUnlockAll() && Hunt.GetCurrentProductId() != "");
        // Shown only in the last days: with 14.5 days left it is visible, with 15 or more it is
        // not, nor when the time is up or unknown.
        ComeOnGiftBtn.SetActive(Hunt.LeftTime() is { TotalDays: > 0 and < PackDays });
    }

    private static void ShowProp(GoodsType goods, Text text, SceneObject badge, SceneObject add)
    {
        var count = PlayerDataManager.Instance.GetGoods(goods);
        text.Text = $"{count}";
        // Badge and add button exclude each other: a count of 0 shows the add button, 1 or more
        // the badge.
        badge.SetActive(count > 0);
        add.SetActive(count < 1);
    }

    private void ShowProgress()
    {
        LevelProgress.Text = $"{Hunt.Floor}/{Hunt.FloorCount}";
        PosterText.Text = Texts.Get(
            Hunt.IsCaveOpen ? TextId.HuntCaveOpen : Hunt.PaysCoins ? TextId.HuntFindCoins : TextId.HuntFindModel);
        // PaysCoins is false once the cave is open, so the icon then goes back to the door's
        // level. Without a door, level 0 is passed.
        if (Hunt.PaysCoins) KitLevelIcon.ShowGoods(GoodsType.FCoin);
        else KitLevelIcon.ShowLevel((PuzzleName)(Hunt.Board.Door?.rewardId ?? 0));
    }

    private void Choose(TreasureHuntUseType prop)
    {
        Prop = prop;
        PropMode.SetActive(prop != TreasureHuntUseType.None);
        // Laying a prop down only hides the overlay; its old icon and texts stay until the next
        // choice overwrites them.
        if (prop == TreasureHuntUseType.None) return;

        var goods = TreasureHuntTurn.GoodsFor(prop);
        PropsIconImage.ShowGoods(goods);
        PropsNameText.Text = GoodItemsManager.Instance.GetIconName(goods);
        PropsDesText.Text = Texts.Get(prop == TreasureHuntUseType.Hammer ? TextId.HuntHammerHelp : TextId.HuntEyeHelp);
    }

    /// <summary>A second touch of either prop lays it down again.</summary>
    private void Toggle(TreasureHuntUseType prop)
    {
        var goods = TreasureHuntTurn.GoodsFor(prop);
        // A chosen prop is laid down first, not swapped: touching the hammer while the eye is
        // chosen leaves none, and a second touch takes the hammer. With none in stock, the touch
        // leads to the offer instead.
        if (Prop != TreasureHuntUseType.None) EndPropMode();
        else if (PlayerDataManager.Instance.GetGoods(goods) < 1) TreasureHuntOffers.Open(goods);
        else Choose(prop);
    }

    private void OnUseMagicWand() => Toggle(TreasureHuntUseType.Eye);

    private void OnUseHammer() => Toggle(TreasureHuntUseType.Hammer);

    private void OnMaskBgBtnClick() => EndPropMode();

    private void OnGoToStore() => TreasureHuntStorePanel.Open();

    private void OnGiftBtnClick() => Ui.ShowUI(GameState.TreasureHuntBuyGiftPanel, UIGroup.SECOND);

    private void OnComeOnGiftBtnClick() => Ui.ShowUI(GameState.TreasureHuntComonOnBagPanel, UIGroup.SECOND);

    private void OnSeeMoreDetailsCallBack() => Hunt.OpenDetails();

    private void OnHelpBtnClick() => OpenHelp();
}
