/*
 * Fills the card of the viewed player, own or other, and switches between its pages and its
 * details. OnStart sets the parts that depend on whose card it is and stops there if the other
 * player has closed it. Otherwise it hands over two steps: FillPages for the content and
 * listeners, then OpenAsAsked for the page or editor that was requested. ToggleDetails relies on
 * the closed height that OnStart stored. Badges and cards share the one Tip, which is hidden when
 * pages or details move.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The card over a visited world: three pages, and the details that slide up below them.</summary>
public sealed class OtherPlayerWorldPanel : Component
{
    private const float TopMargin = 135;
    private const float SlideSeconds = 0.5f;

    public UiRect BottomArea = null!;
    public PageScrollView Overview = null!;
    public SceneObject Dots = null!;
    /// <summary>
    /// One dot for each page, matched by index in ShowDot.
    /// </summary>
    public List<SceneObject> QiuObjList = [];
    public CardBackground FavouritesPage = null!;
    public CardBackground BadgesPage = null!;
    public FavouriteSlots Favourites = null!;
    public BadgeList Badges = null!;
    public SceneObject DetailsList = null!;
    public SceneObject DetailsBg = null!;
    public PlayerAchievementItem DetailsItem = null!;
    public SceneObject ClosedCard = null!;
    public SceneObject Likes = null!;
    public Text LikeText = null!;
    public SceneObject PersonalBtn = null!;
    public SceneObject OwnBlock = null!;
    public Text UserIdText = null!;
    public CardTip Tip = null!;

    private float closedHeight;
    private bool isDetails;
    private bool hasStarted;

    /// <summary>
    /// Every enter type except Other counts as own, None included.
    /// </summary>
    private static bool IsOwn => Viewed.GetEnterType() != EnterOtherWorldType.Other;

    public void DisableTips() => Tip.Hide();

    public void OnCopyBtnClick() => CopyMyId();

    public void HomeBtnHandle() => Viewed.Leave(ExitOtherPlayerWorldManner.BackToWorld);

    public void OnPersonalBtnCallBack()
    {
        Panels.ShowUI(GameState.PlayerSettingPanel);
        Panels.HideUI(GameState.OtherPlayerWorldPanel);
    }

    /// <summary>Answers whether the details are open now.</summary>
    public bool ToggleDetails()
    {
        isDetails = !isDetails;
        // Both the paging and the scrolling underneath are switched off, so the pages stay put
        // while the details cover them.
        Overview.Enabled = Overview.Get<ScrollView>()!.Enabled = !isDetails;
        Dots.SetActive(!isDetails);
        DetailsList.SetActive(isDetails);
        DetailsBg.SetActive(isDetails);
        DisableTips();

        var height = isDetails ? Owner.Rect!.Height - TopMargin : closedHeight;
        // Stops a slide still under way, so that two animations don't set the height at once; the
        // new one starts from the height reached so far.
        Animate.Kill(BottomArea);
        Animate.Float(BottomArea, () => BottomArea.Height, value => BottomArea.Height = value, height, SlideSeconds).Ease(Ease.OutCubic);
        return isDetails;
    }

    protected override void OnEnabled()
    {
        var isVisit = SceneKind.State is StateName.OtherPlayerInfoLevelState or StateName.PetHomeState;
        // The first enabling passes, because OnStart has not run yet. If the panel is enabled
        // again outside a visit or the pet home, it hides itself, in a later call rather than in
        // the middle of being enabled.
        if (hasStarted && !isVisit) CallLater(() => Panels.HideOwn(GameState.OtherPlayerWorldPanel, this), 0);
    }

    protected override void OnStart()
    {
        hasStarted = true;
        Me.RefreshThemeData();
        Likes.SetActive(!IsOwn || Viewed.GetTotalLikeNum() > 0);
        LikeText.Text = Texts.Number(Viewed.GetTotalLikeNum());
        UserIdText.Text = Texts.Labelled(TextId.ProfilePlayerId, MyId);
        PersonalBtn.SetActive(IsOwn);
        OwnBlock.SetActive(IsOwn);
        // On a visit the hidden own block leaves a gap, so the area shrinks by its height: 900
        // with a block of 120 becomes 780. The result is also the height to which ToggleDetails
        // returns.
        closedHeight = BottomArea.Height -= IsOwn ? 0 : OwnBlock.Rect!.Height;

        var isClosed = !IsOwn && Viewed.IsUserInfoCloseShare();
        ClosedCard.SetActive(isClosed);
        BottomArea.Owner.SetActive(!isClosed);
        // A closed card gets no content and no listeners, since both are set up in FillPages.
        if (isClosed) return;

        this.OpenInSteps(FillPages, OpenAsAsked);
    }

    private void FillPages()
    {
        var data = Viewed.GetOtherPlayerDataMsgData();
        Badges.Show(data?.achievementId ?? []);
        if (IsOwn) Favourites.ShowOwn();
        else Favourites.Show(data?.loveCharIdList ?? []);
        DetailsItem.ShowCopies(Viewed.GetDetailsAchievementCards(), (item, card) => item.Init(card));
        ShowCardBackground();
        this.Listen(Me.CardChanged, ShowCardBackground);
        this.Listen(Overview.PageChanged, ShowDot);
        this.Listen(Overview.DragBegan, DisableTips);
    }

    private void OpenAsAsked()
    {
        var (page, editor) = Viewed.TakeOpening();
        // The content has just been filled, so it is laid out anew before PageTo relies on where
        // the pages lie.
        Overview.Get<ScrollView>()!.Content!.RebuildLayout();
        // Card is the first page, so its value is subtracted to get an index from 0; a smaller
        // value also opens the first page.
        Overview.PageTo(Math.Max(page - FromOtherWorldTabType.Card, 0));
        // The editor values run parallel to the tabs: Head becomes tab 0 and the value after it
        // tab 1.
        if (editor != EnterOtherWorldFuncType.None)
            PlayerHeadPortrait.Open((PlayerHeadPortraitType)(editor - EnterOtherWorldFuncType.Head));
    }

    private void ShowCardBackground()
    {
        FavouritesPage.Show(Viewed.GetOtherPlayerCardBg());
        BadgesPage.Show(Viewed.GetOtherPlayerCardBg());
    }

    private void ShowDot(int page)
    {
        DisableTips();
        foreach (var (index, dot) in QiuObjList.Index()) dot.SetActive(index == page);
    }
}
