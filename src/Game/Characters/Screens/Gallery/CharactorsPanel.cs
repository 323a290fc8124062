/*
 * Lists character cards in recycled rows, for all characters or for one main property, and leads
 * from there to guides, gifts and unlock offers. InitByEnterType only stores what to show and
 * starts the requests: arena data first if there is none, then the characters. The answer arrives
 * in OnCharacters, which calls OpenUIByEnterType to draw the tab; tab clicks and the end of a
 * reveal redraw through the same method. The list asks back through IListRows, so enterType and
 * listed must be up to date before Cards.Show.
 */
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
    private List<CharacterData> listed = [];
    private CharacterEnterType enterType;
    /// <summary>
    /// The id of the marked character, not a position in listed; -1 until a caller names one.
    /// </summary>
    private int curCharacterIndex = -1;
    private bool isShowHand;
    /// <summary>
    /// Turns true at the first successful answer and stays so. Until then a tab click only notes
    /// the tab, and OnCharacters opens it later.
    /// </summary>
    private bool isLoaded;
    private AchievementFromScene fromScene = AchievementFromScene.NONE;
    private CharacterGuideType characterGuideType;

    /// <summary>The character that the player got last; its card twinkles once the reveal is over.</summary>
    private int unlockedId;
    private int twinklingId;

    Func<bool> IReopens.Reopener
    {
        get
        {
            // Tab and character are copied when the property is read, so the returned function
            // needs nothing from this panel later. The hand, the scene and the guide are not
            // carried over.
            var (tab, character) = (enterType, curCharacterIndex);
            return () =>
            {
                Ui.ShowCharactersPanelByEnterType(character, tab);
                return true;
            };
        }
    }

    int IListRows.Count => CardRows + (enterType == CharacterEnterType.CharactorAll ? 0 : 1);

    /// <summary>A property has few characters, and its poster is as wide as the usual row.</summary>
    private SceneObject CardRow =>
        enterType == CharacterEnterType.CharactorAll ? Cards.FittingRow(rowTemplate, wideRowTemplate) : rowTemplate;

    private int Columns => CardRow.Children.Count;

    /// <summary>
    /// Rounds up: 7 cards in 3 columns give (7 + 2) / 3 = 3 rows, the last with one card.
    /// </summary>
    private int CardRows => (listed.Count + Columns - 1) / Columns;

    private static UIManager Ui => UIManager.Instance;

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    private static CharacterShowManager Show => CharacterShowManager.Instance;

    private static GetCharacterManager Reveal => GetCharacterManager.Instance;

    /// <param name="characterIndex">The id of the character to scroll to; the hand and the guides are for its card.</param>
    public void InitByEnterType(
        CharacterEnterType type,
        int characterIndex,
        bool showHand = false,
        AchievementFromScene fromScene = AchievementFromScene.NONE,
        CharacterGuideType guideType = CharacterGuideType.Default)
    {
        enterType = type;
        curCharacterIndex = characterIndex;
        isShowHand = showHand;
        this.fromScene = fromScene;
        characterGuideType = guideType;
        Show.CurrentCharacterEnterType = type;
        if (ArenaManager.Instance.ArenaData is null) RequestArena();
        else SendGetCharacterList();
    }

    public void OpenUIByEnterType(CharacterEnterType tag)
    {
        // enterType is set before the toggle. If the toggle then reports to
        // OnCharacterBtnClickTag, the tag already matches and the tab is not drawn twice.
        Show.CurrentCharacterEnterType = enterType = tag;
        Tabs.Children.ElementAtOrDefault((int)tag).OrNone()?.Get<Toggle>()?.IsOn = true;
        InitCharacterContent();
        Characters.SetAchievementCharacterRedPointClickTime();
        if (isShowHand) return;

        // The sale gift gets its turn only if no guide dialog came up. The current state is read
        // after both, so a screen that has just taken over holds back the unlock offer.
        if (!TryShowCharacterGuideDialog()) SaleGiftManager.Instance.TryShowUnlockOrActiveRoleSaleGift(SaleGiftShowScene.CharactorPanel);
        if (tag == CharacterEnterType.CharactorAll && Ui.GetCurrentState() == GameState.CharactorsPanel) OfferMarkedCharacter();
    }

    public void OnCharacterBtnClickTag(int tag)
    {
        // Drops clicks on the tab in use and reports from a toggle that was switched off.
        if (tag == (int)enterType || !Tabs.Children[tag].Get<Toggle>()!.IsOn) return;
        if (isLoaded) OpenUIByEnterType((CharacterEnterType)tag);
        else enterType = (CharacterEnterType)tag;
    }

    public void OnClickClose()
    {
        // Closing is refused while the forced guide is open, which is why GiveUp closes that guide
        // first.
        if (Ui.IsOpenPanel(GameState.GuideForcePanel)) return;
        Ui.Back(GameState.CharactorsPanel);
        GuideHelper.Instance.CharacterListClosed.Raise();
        HomeEntrances.Instance.GiftsChanged.Raise();
    }

    SceneObject IListRows.TemplateOf(int index) => index < CardRows ? CardRow : posterTemplate;

    void IListRows.Bind(SceneObject row, int index)
    {
        if (index >= CardRows)
        {
            // Posters count from 0 but properties from 1, so property 3 shows the poster with
            // index 2.
            foreach (var poster in row.FindChild("Posters")!.Children) poster.SetActive(poster.Index + 1 == (int)enterType);
            return;
        }

        foreach (var (column, card) in row.Children.Index())
        {
            // With 3 columns, row 2 and column 1 give position 7; in a list of 7 that is past the
            // end, so the card is hidden. A recycled row may have hidden it before, hence
            // SetActive in both cases.
            var position = index * Columns + column;
            card.SetActive(position < listed.Count);
            if (position < listed.Count) Bind(card.Get<AchievementCharacterItem>()!, listed[position]);
        }
    }

    protected override void OnCreated()
    {
        this.Listen(CharacterStarLevelManager.Instance.CharactersAnswered, OnCharacters);
        this.Listen(Characters.UnlockChanged, OnUnlocked);

        // Both scenes empty their end callbacks when they hand back, so each visit adds them again.
        this.Listen(Show.CharacterShowAction, () => ListenToEnd(ref Show.EndCharacterShowAction));
        this.Listen(Reveal.GetCharacterAction, () => ListenToEnd(ref Reveal.EndCharacterShowAction));
    }

    protected override void OnDestroyed()
    {
        // These handlers were added to the managers' delegates by hand, so they are taken off by
        // hand too; otherwise a later scene would still call this panel.
        Show.EndCharacterShowAction -= OnShowEnded;
        Reveal.EndCharacterShowAction -= OnShowEnded;
        CharacterDataManager.Instance.EntranceChanged.Raise();
    }

    /// <summary>
    /// Removing before adding leaves one handler however often this runs; removing one that is
    /// absent changes nothing.
    /// </summary>
    private void ListenToEnd(ref Action? end) => end = end - OnShowEnded + OnShowEnded;

    /// <summary>
    /// Marks the character just revealed and moves unlockedId to twinklingId. As unlockedId is
    /// cleared, a later reveal without a new unlock makes no card twinkle. With isShowHand off, the
    /// redraw also goes on to the guide, gift and offer steps.
    /// </summary>
    private void OnShowEnded()
    {
        if (this == null) return;
        (curCharacterIndex, isShowHand, fromScene) = ((int)Reveal.CurrentCharacter, false, AchievementFromScene.NONE);
        (twinklingId, unlockedId) = (unlockedId, 0);
        OpenUIByEnterType(enterType);
    }

    private void OnUnlocked(int id)
    {
        unlockedId = id;
        ShowCount();
    }

    private void RequestArena() => ArenaManager.Instance.RequestBattleAreaGlobalData(season =>
    {
        if (this == null) return;
        if (season is null) RequestDialogs.AskToRetry(TextId.RequestFailed, RequestArena, GiveUp);
        else SendGetCharacterList();
    });

    /// <summary>
    /// The answer comes through CharactersAnswered, not from this call. The request's own alert is
    /// off because OnCharacters asks the player whether to retry.
    /// </summary>
    private void SendGetCharacterList() => RequestDialogs.WhenOnline(
        () => CharacterStarLevelManager.Instance.RequestCharacters(new() { AlertOnFailure = false }), GiveUp);

    private void OnCharacters(NetReply<ResBaseCharactorGetListData> reply)
    {
        isLoaded |= reply.IsOk;
        if (reply.IsOk) OpenUIByEnterType(enterType);
        else RequestDialogs.AskToRetry(TextId.RequestFailed, SendGetCharacterList, GiveUp);
    }

    private void GiveUp()
    {
        HomeUi.Close(GameState.GuideForcePanel);
        OnClickClose();
    }

    private void InitCharacterContent()
    {
        listed = Characters.GetCharactorDatasByTag((int)enterType);
        ShowCount();
        Cards.Show(this);

        // The first two rows are both in sight at the top.
        var row = listed.FindIndex(data => data.Id == curCharacterIndex) / Columns;
        // An id that is not in the list gives index -1, which stays below row 2 and keeps the list
        // at the top. For later rows the offset stops half of TopOf(1) short, so part of the row
        // before stays in view.
        Cards.Offset = row < 2 ? 0 : Cards.TopOf(row) - Cards.TopOf(1) / 2;
    }

    private void ShowCount() => CountText.Text = $"{listed.Count(data => data.IsUnlocked())}/{listed.Count}";

    private void Bind(AchievementCharacterItem card, CharacterData data)
    {
        if (data.Id == curCharacterIndex) card.InitData(data, CharacterOpenFromEnum.MyWorld, isShowHand, fromScene, characterGuideType);
        else card.InitData(data, CharacterOpenFromEnum.MyWorld);
        // Set for each card, with false as well, since a recycled card may still carry the effect
        // of another character.
        card.Get<CharacterCardView>()!.ShowUnlockEffect(data.IsLevelCharacter && data.Id == twinklingId);
    }

    /// <summary>A player who owned the first character before her guide gets the guide's pieces instead.</summary>
    private bool TryShowCharacterGuideDialog()
    {
        if (enterType != CharacterEnterType.CharactorAll || Characters.GetCharacterDataById(CharacterEnum.LILI) is not { } first)
            return false;
        if (!first.GetCanUnlockByFinishPuzzleCount() || !first.IsUnlocked() || first.GetCharacterUnlockGuideFinishStatus()) return false;
        Ui.ShowUIWithInputData(GameState.CharactorGuidePanel, UIGroup.FIRST, CharacterEnum.LILI);
        return true;
    }

    private void OfferMarkedCharacter()
    {
        // Needs a marked character that exists, is open and can be unlocked now; an id of -1 or an
        // owned one normally ends here.
        if (Characters.GetCharacterDataById(curCharacterIndex) is not { } marked || !marked.IsOpen() || !marked.IsCanUnlock()) return;
        AchievementCharacterItem.Announce(marked);
        AchievementCharacterItem.OfferLocked(marked, isShowHand: false);
    }
}
