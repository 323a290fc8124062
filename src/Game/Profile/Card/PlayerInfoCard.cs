/*
 * Fills a player's card with name, avatar, background, achievements and progress, from the
 * player's own data or from that of the viewed player. OnStart settles whose data it is, and the
 * refresh methods rely on that, so they must not run before it. Later changes arrive through the
 * events of Me and redraw the name, avatar and background, or the red dot. Used as a preview, the
 * card shows own data with its buttons disabled.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The player card: the first page of the world card, and the preview in the choice of cards.</summary>
public sealed class PlayerInfoCard : Component
{
    public bool IsInPlayerHead;
    public PlayerAvatar Avatar = null!;
    public Button HeadBtn = null!;
    public CardBackground Background = null!;
    public Text NameText = null!;
    public Text ProgressText = null!;
    public Image Fill = null!;
    public PlayerAchievementItem OverviewItem = null!;
    public SceneObject RenameBtn = null!;
    public SceneObject ChangeCardBtn = null!;
    public Image ChangeCardIcon = null!;
    public SceneObject EditHeadMark = null!;
    public SceneObject RedDot = null!;
    public SceneObject DetailsBtn = null!;
    public SceneObject DetailsArrow = null!;

    private bool isOwn;

    public void RefreshPlayerInfo()
    {
        NameText.Text = isOwn ? ShownName(Me.GetPlayerName(), MyId) : ShownName(Viewed.GetPlayerName(), Viewed.GetUserId());
        if (isOwn) Avatar.ShowOwn();
        else Avatar.Show(Viewed.GetPlayerIcon(), Viewed.GetPlayerIconBg());
        // The preview keeps the card it was given through ChangeCardBgImage, so a new name or head
        // does not overwrite the one being looked at.
        if (!IsInPlayerHead) ChangeCardBgImage(isOwn ? ViewedPlayer.OwnCard() : Viewed.GetOtherPlayerCardBg());
    }

    public void ChangeCardBgImage(int cardId)
    {
        Background.Show(cardId);
        // Without a sprite for this card the icon keeps its former picture.
        if (PlayerHeadManager.Instance.GetChangeCardSprite(cardId) is { } icon) ChangeCardIcon.Sprite = icon;
    }

    public void OnEditNameBtnCallBack() => ChangeNameDialog.Open();

    public void OnOpenPlayerHeadPortrait() => PlayerHeadPortrait.Open(PlayerHeadPortraitType.Head);

    public void OnEditCardBtnClick() => PlayerHeadPortrait.Open(PlayerHeadPortraitType.Card);

    public void OnTipsBgClick() => WorldCard.OrNone()?.DisableTips();

    public void OnDetailsBtnClick()
    {
        // With no world card the result is null, which counts as closed, so the arrow's X becomes
        // 1.
        var isOpen = WorldCard.OrNone()?.ToggleDetails() == true;
        DetailsArrow.LocalScale = DetailsArrow.LocalScale with { X = isOpen ? -1 : 1 };
    }

    protected override void OnStart()
    {
        // Only Other makes the card foreign; None and MySelf both count as own.
        isOwn = IsInPlayerHead || Viewed.GetEnterType() != EnterOtherWorldType.Other;
        this.Listen(Me.DataLoaded, RefreshPlayerInfo);
        this.Listen(Me.HeadChanged, RefreshPlayerInfo);
        this.Listen(Me.FrameChanged, RefreshPlayerInfo);
        this.Listen(Me.CardChanged, RefreshPlayerInfo);
        this.Listen(Me.RedDotChanged, RefreshRedDot);

        RefreshPlayerInfo();
        OverviewItem.ShowCopies(Viewed.GetOverviewAchievementCards(), (item, card) => item.Init(card));
        ShowProgress();
        RefreshRedDot();
        // The next line reads this value back, so the edit controls show exactly where the head
        // can be clicked.
        HeadBtn.Interactable = isOwn && !IsInPlayerHead;
        foreach (var control in new[] { RenameBtn, ChangeCardBtn, EditHeadMark }) control.SetActive(HeadBtn.Interactable);
        DetailsBtn.SetActive(!IsInPlayerHead);
        if (IsInPlayerHead) Owner.GetAllBelow<Button>().ForEach(button => button.Enabled = false);
    }

    private void ShowProgress()
    {
        var (ownCount, total) = Me.MathfProgressData();
        // The total comes from the own data even for a viewed player, so that player's count is
        // kept within it: 230 finished of a total of 200 shows as 200/200.
        var finished = isOwn ? ownCount : Math.Clamp(Viewed.HadFinishedLevelCount(), 0, total);
        ProgressText.Text = Texts.Labelled(TextId.CollectionProgress, $"{finished}/{total}");
        // The cast avoids integer division, so 50 of 200 fills 0.25, and a total of 0 is divided
        // by 1 instead.
        Fill.FillAmount = finished / (float)Math.Max(total, 1);
    }

    private void RefreshRedDot() => RedDot.SetActive(isOwn && !IsInPlayerHead && PlayerHeadManager.Instance.IsShowRedPoint());
}
