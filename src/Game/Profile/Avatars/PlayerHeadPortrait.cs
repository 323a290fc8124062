/*
 * Lets the player try on looks and store an owned one. Init takes the tab and must run before
 * OnStart, which selects its toggle and draws it. ShowTab starts from the stored looks and
 * previews the current entry; Choose previews a tapped one. Both end in Preview, which sets the
 * chosen entry that OnChangeBtnClick later saves through the tab's LookKind.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The choice of head, frame and card. A tap only previews; the save button stores.</summary>
public sealed class PlayerHeadPortrait : DataPanelBase
{
    // One of each for every tab.
    public List<Toggle> Tabs = [];
    public List<SceneObject> TabDots = [];
    public List<SceneObject> HeadPortraitList = [];
    public List<LookItem> ItemTemplates = [];

    public PlayerInfoCard PlayerInfoCardItem = null!;
    public Text DescText = null!;

    /// <summary>
    /// Indexed by the tab's enum value, so the order must stay head, frame, card, as must that of
    /// the tabs, dots, pages and templates.
    /// </summary>
    private readonly LookKind[] kinds = [new HeadLooks(), new FrameLooks(), new CardLooks()];
    private PlayerHeadPortraitType curType;
    private Look? chosen;

    private LookKind Kind => kinds[(int)curType];

    public static void Open(PlayerHeadPortraitType tab) => Panels.ShowUIWithInputData(GameState.PlayerHeadPortrait, UIGroup.SECOND, tab);

    public override void Init(object? data)
    {
        // None is -1 and would fall outside the array, so it opens the head tab; data of another
        // type leaves the tab as it was.
        if (data is PlayerHeadPortraitType tab) curType = tab == PlayerHeadPortraitType.None ? PlayerHeadPortraitType.Head : tab;
    }

    public override void Reset() => chosen = null;

    public void OnTab(int index)
    {
        // Skips the toggle that is being switched off and the tab already shown, which also covers
        // the selection made in OnStart.
        if (!Tabs[index].IsOn || index == (int)curType) return;

        curType = (PlayerHeadPortraitType)index;
        ShowTab();
    }

    public void OnChangeBtnClick()
    {
        if (chosen is null) return;

        if (chosen.IsOwned) Kind.Save(chosen);
        Panels.ShowToast(chosen.IsOwned ? Texts.Get(TextId.LookSaved) : chosen.LockHint);
    }

    public void OnCloseBtnCallBack() => Panels.HideUI(GameState.PlayerHeadPortrait);

    protected override void OnStart()
    {
        // Without a new entry to tap, nothing else would ever clear the version's red dot.
        foreach (var kind in kinds.Where(kind => !kind.List().Any(look => look.IsNew))) kind.MarkVersionSeen();
        this.Listen(Me.DataLoaded, ShowTab);
        Tabs[(int)curType].IsOn = true;
        this.OpenInSteps(ShowTab);
    }

    private void ShowTab()
    {
        foreach (var (index, page) in HeadPortraitList.Index()) page.SetActive(index == (int)curType);
        PlayerInfoCardItem.Avatar.ShowOwn();
        PlayerInfoCardItem.ChangeCardBgImage(ViewedPlayer.OwnCard());
        // Falls back to the first entry if the current id is not listed; an empty list leaves
        // nothing chosen, so the save button does nothing.
        Preview(Kind.List().FirstOrDefault(look => look.Id == Kind.Current) ?? Kind.List().FirstOrDefault());
    }

    private void Preview(Look? look)
    {
        chosen = look;
        if (look is null) return;

        Kind.ClearJustWon(look);
        DescText.Text = look.Description;
        if (curType == PlayerHeadPortraitType.Card) PlayerInfoCardItem.ChangeCardBgImage(look.Id);
        else if (curType == PlayerHeadPortraitType.Head) PlayerInfoCardItem.Avatar.Show((PlayerIcon)look.Id, PlayerAvatar.OwnFrame);
        else PlayerInfoCardItem.Avatar.Show(Me.GetPlayerIcon(), (PlayerIconBg)look.Id);

        ItemTemplates[(int)curType].ShowCopies(Kind.List(), (item, each) => item.Show(Kind, each, each.Id == look.Id, () => Choose(each)));
        foreach (var (kind, dot) in kinds.Zip(TabDots)) dot.SetActive(kind.List().Any(kind.HasRedDot));
    }

    private void Choose(Look look)
    {
        // Marked before the preview, because Preview ends by recomputing the red dots of the tabs.
        Kind.MarkSeen(look);
        Preview(look);
    }
}
