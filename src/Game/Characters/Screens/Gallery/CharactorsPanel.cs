using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>The gallery: the cards of all characters, or those of one main property above its poster.</summary>
public sealed class CharactorsPanel : Component, IListRows, IReopens
{
    public SceneObject Tabs = null!;
    public RecyclingList Cards = null!;
    public Text CountText = null!;

    private readonly SceneObject rowTemplate = Resources.Load<SceneObject>("prefab/UI/Achievement/AchievementCharactorItem")!;
    private readonly SceneObject wideRowTemplate = Resources.Load<SceneObject>("prefab/UI/Achievement/AchievementCharactorWideItem")!;
    private readonly SceneObject posterTemplate = Resources.Load<SceneObject>("prefab/UI/Achievement/PropertyRow")!;
    private List<CharactorData> listed = [];
    private CharactorEnterType enterType;
    private int curCharactorIndex = -1;
    private bool isShowHand;
    private bool isLoaded;
    private AchievementFromScene m_fromScene = AchievementFromScene.NONE;
    private CharacterGuideType characterGuideType;

    Func<bool> IReopens.Reopener
    {
        get
        {
            var (tab, character) = (enterType, curCharactorIndex);
            return () =>
            {
                Ui.ShowCharactorsPanelByEnterType(character, tab);
                return true;
            };
        }
    }

    int IListRows.Count => CardRows + (enterType == CharactorEnterType.CharactorAll ? 0 : 1);

    /// <summary>A property has few characters, and its poster is as wide as the usual row.</summary>
    private SceneObject CardRow =>
        enterType == CharactorEnterType.CharactorAll ? Cards.FittingRow(rowTemplate, wideRowTemplate) : rowTemplate;

    private int Columns => CardRow.Children.Count;

    private int CardRows => (listed.Count + Columns - 1) / Columns;

    private static UIManager Ui => UIManager.Instance;

    private static CharactorDataManager Characters => CharactorDataManager.Instance;

    private static CharactorShowManager Show => CharactorShowManager.Instance;

    private static GetCharactorManager Reveal => GetCharactorManager.Instance;

    /// <param name="charactorIndex">The id of the character to scroll to; the hand and the guides are for its card.</param>
    public void InitByEnterType(
        CharactorEnterType type,
        int charactorIndex,
        bool showHand = false,
        AchievementFromScene fromScene = AchievementFromScene.NONE,
        CharacterGuideType guideType = CharacterGuideType.Default)
    {
        enterType = type;
        curCharactorIndex = charactorIndex;
        isShowHand = showHand;
        m_fromScene = fromScene;
        characterGuideType = guideType;
        Show.CurrentCharactorEnterType = type;
        if (ArenaManager.Instance.m_arenaData is null) RequestArena();
        else SendGetCharactorList();
    }

    public void OpenUIByEnterType(CharactorEnterType tag)
    {
        Show.CurrentCharactorEnterType = enterType = tag;
        Tabs.Children.ElementAtOrDefault((int)tag).OrNone()?.Get<Toggle>()?.IsOn = true;
        InitCharactorContent();
        Characters.SetAchievementCharactorRedPointClickTime();
        if (isShowHand) return;

        if (!TryShowCharactorGuideDialog()) SaleGiftManager.Instance.TryShowUnlockOrActiveRoleSaleGift(SaleGiftShowScene.CharactorPanel);
        if (tag == CharactorEnterType.CharactorAll && Ui.GetCurrentState() == GameState.CharactorsPanel) OfferMarkedCharacter();
    }

    public void OnCharactorBtnClickTag(int tag)
    {
        if (tag == (int)enterType || !Tabs.Children[tag].Get<Toggle>()!.IsOn) return;
        if (isLoaded) OpenUIByEnterType((CharactorEnterType)tag);
        else enterType = (CharactorEnterType)tag;
    }

    public void onClickClose()
    {
        if (Ui.IsOpenPanel(GameState.GuideForcePanel)) return;
        Ui.Back(GameState.CharactorsPanel);
        GuideHelper.Instance.OnCharactorListPanelClose.Raise();
        HomeEntrances.Instance.GiftsChanged.Raise();
    }

    SceneObject IListRows.TemplateOf(int index) => index < CardRows ? CardRow : posterTemplate;

    void IListRows.Bind(SceneObject row, int index)
    {
        if (index >= CardRows)
        {
            foreach (var poster in row.FindChild("Posters")!.Children) poster.SetActive(poster.Index + 1 == (int)enterType);
            return;
        }

        foreach (var (column, card) in row.Children.Index())
        {
            var position = index * Columns + column;
            card.SetActive(position < listed.Count);
            if (position < listed.Count) Bind(card.Get<AchievementCharactorItem>()!, listed[position]);
        }
    }

    protected override void OnCreated()
    {
        this.Listen(CharactorStarLevelManager.Instance.GetCharactorBaseListAction, GetCharactorBaseListAction);
        this.Listen(Characters.CharacterUnlockStateChange, (int _) => ShowCount());

        // Both scenes empty their end callbacks when they hand back, so each visit adds them again.
        this.Listen(Show.CharactorShowAction, () => ListenToEnd(ref Show.EndCharactorShowAction));
        this.Listen(Reveal.GetCharactorAction, () => ListenToEnd(ref Reveal.EndCharactorShowAction));
    }

    protected override void OnDestroyed()
    {
        Show.EndCharactorShowAction -= EndCharactorShowAction;
        Reveal.EndCharactorShowAction -= EndCharactorShowAction;
        CharactorDataManager.Instance.EntranceChanged.Raise();
    }

    private void ListenToEnd(ref Action? end) => end = end - EndCharactorShowAction + EndCharactorShowAction;

    private void EndCharactorShowAction()
    {
        if (this == null) return;
        (curCharactorIndex, isShowHand, m_fromScene) = ((int)Reveal.CurrentCharactor, false, AchievementFromScene.NONE);
        OpenUIByEnterType(enterType);
    }

    private void RequestArena() => ArenaManager.Instance.RequestBattleAreaGloableData(season =>
    {
        if (this == null) return;
        if (season is null) RequestDialogs.AskToRetry(TextId.ConnectionLost, RequestArena, GiveUp);
        else SendGetCharactorList();
    });

    private void SendGetCharactorList() => RequestDialogs.WhenOnline(
        () => CharactorStarLevelManager.Instance.GetCharactorBaseList(new() { AlertOnFailure = false }), GiveUp, TextId.ConnectionLost);

    private void GetCharactorBaseListAction(NetReply<ResBaseCharactorGetListData> reply)
    {
        isLoaded |= reply.IsOk;
        if (reply.IsOk) OpenUIByEnterType(enterType);
        else RequestDialogs.AskToRetry(TextId.ConnectionLost, SendGetCharactorList, GiveUp);
    }

    private void GiveUp()
    {
        HomeUi.Close(GameState.GuideForcePanel);
        onClickClose();
    }

    private void InitCharactorContent()
    {
        listed = Characters.GetCharactorDatasByTag((int)enterType);
        ShowCount();
        Cards.Show(this);

        // The first two rows are both in sight at the top.
        var row = listed.FindIndex(data => data.Id == curCharactorIndex) / Columns;
        Cards.Offset = row < 2 ? 0 : Cards.TopOf(row) - Cards.TopOf(1) / 2;
    }

    private void ShowCount() => CountText.Text = $"{listed.Count(data => data.IsUnLocked())}/{listed.Count}";

    private void Bind(AchievementCharactorItem card, CharactorData data)
    {
        if (data.Id == curCharactorIndex) card.InitData(data, CharactorOpenFromEnum.MyWorld, isShowHand, m_fromScene, characterGuideType);
        else card.InitData(data, CharactorOpenFromEnum.MyWorld);
    }

    /// <summary>A player who owned the first character before her guide gets the guide's pieces instead.</summary>
    private bool TryShowCharactorGuideDialog()
    {
        if (enterType != CharactorEnterType.CharactorAll || Characters.GetCharactorDataById(CharacterEnum.LILI) is not { } first)
            return false;
        if (!first.GetCanUnlockByFinishPuzzleCount() || !first.IsUnLocked() || first.GetCharactorUnlockGuideFinishStatus()) return false;
        Ui.ShowUIWithInputData(GameState.CharactorGuidePanel, UIGroup.FIRST, CharacterEnum.LILI);
        return true;
    }

    private void OfferMarkedCharacter()
    {
        if (Characters.GetCharactorDataById(curCharactorIndex) is not { } marked || !marked.IsOpen() || !marked.IsCanUnLock()) return;
        AchievementCharactorItem.Announce(marked);
        AchievementCharactorItem.OfferLocked(marked, isShowHand: false);
    }
}
