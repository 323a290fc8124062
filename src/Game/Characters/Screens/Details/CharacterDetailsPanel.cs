/*
 * Hosts the header, buttons and tabs of the detail screen and keeps them in step with one
 * character's record. Init draws what is known at once and then requests the server's record;
 * OnCharacter takes the answer, redraws and lets the guides start. SelectItem changes the tab, and
 * Refresh is the common redraw that the listeners set up in OnCreated lead to. CurrentData and
 * CurrentSelectDetailsUpEnum are the shared state that the tabs, buttons and guides are drawn
 * from, so both must be set before a redraw.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>The screen over the show scene. One instance serves a whole visit: sliding to another character calls Init again.</summary>
public sealed class CharacterDetailsPanel : DataPanelBase
{
    private static readonly StoredInt HasUsedArrow = new("CharactorDetailsPanel_IsHadGuildeDataKey", KeyStore.Account);

    public CharacterDetailsHeader Header = null!;
    public CharacterFavouriteButton FavouriteBtn = null!;
    public CharacterFormButton CollectionBtnObj = null!;
    public CharacterPetButton PetBtnObj = null!;
    public SceneObject ArchivesRedDot = null!;
    public SceneObject Stage = null!;
    public SceneObject LockState = null!;
    public SceneObject Arrows = null!;
    public SceneObject GuideHandObj = null!;
    public SceneObject GuideImg = null!;
    public KnowledgeMap KnowledgeObj = null!;
    public CharacterStarRoadController StarRoadObj = null!;

    private List<CharacterDetailItemBase> tabs = [];
    private List<CharacterDetailsButton> buttons = [];
    private CharacterDetailsGuides guides = null!;

    public CharacterData CurrentData { get; private set; } = null!;

    public CharacterDetailsUpEnum CurrentSelectDetailsUpEnum { get; private set; }

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    private static CharacterStarLevelManager Upgrades => CharacterStarLevelManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        // Only the enumeration is accepted, although RecordOf could also resolve an id. Other
        // input leaves the screen with the character it had, or with none on a first call, which
        // is why SelectItem and Refresh test CurrentData for null.
        if (data is not CharacterEnum || CharacterUi.RecordOf(data) is not { } character) return;
        CurrentData = character;
        guides.FromScene = CharacterShowManager.Instance.FromScene;
        Header.Show(character);
        FavouriteBtn.Show(character);
        PetBtnObj.Show(character);
        tabs.ForEach(tab => tab.Init(character));
        // The first visit picks a tab, and SelectItem does the drawing. On a slide to another
        // character the chosen tab stays; SelectItem would return at once for it, so the redraw is
        // called directly.
        if (CurrentSelectDetailsUpEnum == CharacterDetailsUpEnum.None)
        {
            SelectItem(CharacterDetailsUpEnum.LevelUp);
        }
        else
        {
            ShowTabArea();
            Refresh();
        }

        // The upgrade dialog sums its costs from tables that come with the list.
        if (!Upgrades.IsCharacterDataLoaded()) Upgrades.RequestCharacters(SendOptions.Silent);

        // Not in the frame that makes the screen, which has enough to do.
        CallLater(SendGetCharacterInfoById, 0);
    }

    /// <summary>
    /// The flag is static and blocks both arrows while it is set, so it must not outlast this
    /// visit.
    /// </summary>
    public override void Reset() => CharacterKnowledgeManager.IsCanViewAnimatorPlay = false;

    public T Tab<T>()
        where T : CharacterDetailItemBase => tabs.OfType<T>().First();

    public SceneObject ButtonOf(CharacterDetailsUpEnum tab) => buttons.First(button => button.CurrentSelectItem == tab).Owner;

    public void SelectItem(CharacterDetailsUpEnum selected)
    {
        if (selected == CurrentSelectDetailsUpEnum || CurrentData is null) return;
        // Stored before the toggle is set: if switching it on reports back through OnValueChanged,
        // the nested call finds the tab already selected and returns.
        CharacterKnowledgeManager.CurCharacterDetailsUpEnum = CurrentSelectDetailsUpEnum = selected;
        ButtonOf(selected).Get<Toggle>()!.IsOn = true;
        ShowTabArea();
        Refresh();
        guides.OnTabShown();
    }

    /// <summary>Redraws all that follows from the record and the goods, but for the stars, which fly in.</summary>
    public void Refresh()
    {
        if (CurrentData is null) return;
        Header.Refresh();
        CollectionBtnObj.Show(CurrentData);
        LockState.SetActive(!CurrentData.IsUnlocked() && !CurrentData.IsCanUnlock());
        Arrows.SetActive(CurrentData.IsUnlocked() && Characters.UnlockedCharacterCount > 1);
        ArchivesRedDot.SetActive(CurrentData.IsUnlocked() && !CurrentData.IsHadGetOpenInfoReward());
        ShowTab();
        buttons.ForEach(button => button.RefreshRedPointStatus(CurrentData, CurrentSelectDetailsUpEnum));
        // These two events go out with every redraw, so a handler of either must not call Refresh,
        // or the two would call each other without end.
        Upgrades.LevelItemsBought.Raise();
        CharacterDataManager.Instance.EntranceChanged.Raise();
    }

    /// <summary>
    /// The record does not come back through the callback given here, which only shows the error
    /// dialog, but through CharacterAnswered, handled in OnCharacter.
    /// </summary>
    public void SendGetCharacterInfoById() => RequestDialogs.WhenOnline(
        () => Upgrades.RequestCharacter(CurrentData.Id, new() { Owner = this }, _ => ShowLoadCharacterErrorInfo()),
        CharacterUi.LeaveShow);

    public void MoveLeftClickHandler()
    {
        if (!CharacterKnowledgeManager.IsCanViewAnimatorPlay) CharacterShowManager.Instance.MoveLeftCharacter();
    }

    public void MoveRightClickHandler()
    {
        if (CharacterKnowledgeManager.IsCanViewAnimatorPlay) return;
        CharacterShowManager.Instance.MoveRightCharacter();
        // Remembered per account, so a panel created later starts without the hand. Only the right
        // arrow counts as having learnt this.
        HasUsedArrow.IsSet = true;
        GuideHandObj.SetActive(false);
    }

    public void OnClickArchivesBtn() => CharacterUi.Open(GameState.CharacterArchivesPanel, CurrentData.CharacterEnum);

    public void OnClickCloseBtn()
    {
        // A running forced guide or the pet piece dialog keeps the screen open, as both belong on
        // top of it.
        if (Ui.IsOpenPanel(GameState.GuideForcePanel) || Ui.IsOpenPanel(GameState.PetReceivePiecePanel)) return;
        // Worked out before the panel is hidden. With no last state the first comparison is false
        // and the open world panel decides.
        var isFromWorld = GameApp.State.LastState?.GetName() == (int)StateName.OtherPlayerInfoLevelState
            || Ui.IsOpenPanel(GameState.OtherPlayerWorldPanel);
        Ui.HideUI(GameState.CharacterDetailsPanel);
        if (isFromWorld) OtherPlayerDataManager.Instance.JumpToMySelf(FromOtherWorldTabType.FavoriteRole, EnterOtherWorldFuncType.None);
        else CharacterUi.LeaveShow();
    }

    protected override void OnCreated()
    {
        tabs = Owner.GetAllBelow<CharacterDetailItemBase>(withInactive: true);
        buttons = Owner.GetAllBelow<CharacterDetailsButton>(withInactive: true);
        // Must exist before the listeners are added, because the pet listener binds to this very
        // object.
        guides = new CharacterDetailsGuides(this);
        GuideHandObj.SetActive(!HasUsedArrow.IsSet);

        this.Listen(Upgrades.CharacterAnswered, OnCharacter);
        this.Listen(CharacterStarLevelManager.LevelOrStarChanged, _ => Refresh());
        this.Listen(Characters.UniversalPiecesAnswered, _ => Refresh());
        this.Listen(Characters.UnlockChanged, RefreshState);
        this.Listen(Characters.InfoRewardChanged, _ => Refresh());
        this.Listen(Characters.PetPiecesClosed, guides.ShowPetGuide);
        this.Listen(SaleGiftManager.Instance.GiftBought, Refresh);
        this.Listen(PayMgr.Instance.PurchaseSucceeded, OnPurchaseSucceeded);
    }

    private void ShowLoadCharacterErrorInfo() =>
        RequestDialogs.AskToRetry(TextId.NoConnection, SendGetCharacterInfoById, CharacterUi.LeaveShow);

    private void OnCharacter(NetReply<ResCharactorData> reply)
    {
        if (!reply.IsOk)
        {
            ShowLoadCharacterErrorInfo();
            return;
        }

        // Adopted before the id is compared, so an answer for a character the player has already
        // slid away from still reaches the records, while the screen is left alone. A reply
        // without a character also stops at that comparison.
        Upgrades.Adopt(reply.Data, ThinkingCoinsConsumeScene.Coins_CharactorUpLevel);
        if (reply.Data.charactor?.id != CurrentData.Id) return;
        Header.Show(CurrentData);
        tabs.ForEach(tab => tab.Init(CurrentData));
        ShowTabArea();
        // This event is what redraws the tab, through the listener that calls Refresh. The guides
        // come after it, since they point at buttons that the redraw may show or move.
        CharacterStarLevelManager.LevelOrStarChanged.Raise(CurrentData.Id);
        guides.OnLoaded();
    }

    /// <summary>Of a character that is not owned nothing is known before the server's record has come.</summary>
    private void ShowTab()
    {
        foreach (var tab in tabs)
        {
            // Only the visible tab is redrawn; a hidden one catches up when it is selected,
            // because SelectItem calls Refresh.
            var isShown = tab.Kind == CurrentSelectDetailsUpEnum && CurrentData.MaxLevel > 0;
            tab.Owner.SetActive(isShown);
            if (isShown) tab.RefreshCharacterInfo();
        }
    }

    /// <summary>Knowledge and star road put their own picture in the figure's place.</summary>
    private void ShowTabArea()
    {
        var (isMap, isRoad) = (CurrentSelectDetailsUpEnum == CharacterDetailsUpEnum.Knowledge,
            CurrentSelectDetailsUpEnum == CharacterDetailsUpEnum.StarRoad);
        Stage.SetActive(!isMap && !isRoad);
        KnowledgeObj.Owner.SetActive(isMap);
        StarRoadObj.Owner.SetActive(isRoad);
        // Filled on each call and not just when the tab opens, so the picture follows a slide to
        // another character.
        if (isMap) KnowledgeObj.InitViewMapInfo(CurrentData);
        if (isRoad) StarRoadObj.SetStarRoadData(CurrentData);
    }

    private void RefreshState(int id)
    {
        if (id != CurrentData.Id) return;
        // With both forms unlocked the screen moves to the second one.
        if (CurrentData.IsLevelCharacter && CurrentData.IsAllLevelUnlocked()) CollectionBtnObj.SwitchTo(CharacterForm.Second);
        Refresh();
    }

    private void OnPurchaseSucceeded(string product)
    {
        // These products change the upgrade materials, so the record is requested again, and its
        // answer redraws the screen.
        if (product is ProductOrderID.Character_UpLevel_Material0 or ProductOrderID.Character_UpLevel_Material1
            or ProductOrderID.Character_UpStar_Material0 or ProductOrderID.Character_UpStar_Material1) SendGetCharacterInfoById();
    }
}
