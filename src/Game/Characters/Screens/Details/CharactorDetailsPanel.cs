/*
 * Drives the character detail screen: header, buttons, tabs and the picture behind them. Init
 * takes the character's enum value, draws what the local record holds, and asks the server for the
 * full record a moment later; the reply comes in through GetCharactorInfoByIdAction, which adopts
 * it and draws again. SelectItem changes the tab, and Refresh is the shared redraw behind it and
 * behind several of the listeners. OnCreated must have run before Init, because it fills tabs,
 * buttons and guides.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>The screen over the show scene. One instance serves a whole visit: sliding to another character calls Init again.</summary>
public sealed class CharactorDetailsPanel : DataPanelBase
{
    private static readonly StoredInt HasUsedArrow = new("CharactorDetailsPanel_IsHadGuildeDataKey", KeyStore.Account);

    public CharacterDetailsHeader Header = null!;
    public CharacterFavouriteButton FavouriteBtn = null!;
    public CharacterFormButton CollectionBtnObj = null!;
    public CharacterPetButton PetBtnObj = null!;
    public SceneObject archivesRedDot = null!;
    public SceneObject Stage = null!;
    public SceneObject lockState = null!;
    public SceneObject Arrows = null!;
    public SceneObject guideHandObj = null!;
    public SceneObject GuideImg = null!;
    public KnowledgeMap KnowledgeObj = null!;
    public CharacterStarRoadController StarRoadObj = null!;

    private List<CharacterDetailItemBase> tabs = [];
    private List<CharacterDetailsButton> buttons = [];
    private CharacterDetailsGuides guides = null!;

    /// <summary>
    /// Null until Init has accepted a character; SelectItem and Refresh do nothing before that.
    /// </summary>
    public CharactorData currentData { get; private set; } = null!;

    public CharacterDetailsUpEnum currentSelectDetailsUpEnum { get; private set; }

    private static CharactorDataManager Characters => CharactorDataManager.Instance;

    private static CharactorStarLevelManager Upgrades => CharactorStarLevelManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        // Any other kind of argument, or a character without a record, leaves the screen as it is.
        if (data is not CharacterEnum || CharacterUi.RecordOf(data) is not { } character) return;
        currentData = character;
        guides.m_fromScene = CharactorShowManager.Instance.m_fromScene;
        Header.Show(character);
        FavouriteBtn.Show(character);
        PetBtnObj.Show(character);
        tabs.ForEach(tab => tab.Init(character));
        // The first visit goes through SelectItem. On a slide the chosen tab is kept, and
        // SelectItem would return at once for the same tab, so its two drawing steps are called
        // directly.
        if (currentSelectDetailsUpEnum == CharacterDetailsUpEnum.None)
        {
            SelectItem(CharacterDetailsUpEnum.LevelUp);
        }
        else
        {
            ShowTabArea();
            Refresh();
        }

        // The upgrade dialog sums its costs from tables that come with the list.
        if (!Upgrades.IsCharactorDataLoaded()) Upgrades.GetCharactorBaseList(SendOptions.Silent);

        // Not in the frame that makes the screen, which has enough to do.
        CallLater(SendGetCharactorInfoById, 0);
    }

    /// <summary>
    /// The flag is static and outlives the screen; left set, it would keep both arrows blocked on
    /// the next visit.
    /// </summary>
    public override void Reset() => CharactorKnowledgeManager.IsCanViewAnimatorPlay = false;

    public T Tab<T>()
        where T : CharacterDetailItemBase => tabs.OfType<T>().First();

    public SceneObject ButtonOf(CharacterDetailsUpEnum tab) => buttons.First(button => button.currentSelectItem == tab).Owner;

    public void SelectItem(CharacterDetailsUpEnum selected)
    {
        if (selected == currentSelectDetailsUpEnum || currentData is null) return;
        // Set before the toggle is switched, so that a call back into SelectItem for the same tab
        // ends at the check above.
        CharactorKnowledgeManager.CurCharacterDetailsUpEnum = currentSelectDetailsUpEnum = selected;
        ButtonOf(selected).Get<Toggle>()!.IsOn = true;
        ShowTabArea();
        Refresh();
        guides.OnTabShown();
    }

    /// <summary>Redraws all that follows from the record and the goods, but for the stars, which fly in.</summary>
    public void Refresh()
    {
        if (currentData is null) return;
        Header.Refresh();
        CollectionBtnObj.Show(currentData);
        // A locked character that can be unlocked right now shows no lock.
        lockState.SetActive(!currentData.IsUnLocked() && !currentData.IsCanUnLock());
        Arrows.SetActive(currentData.IsUnLocked() && Characters.UnLockCharactorCount > 1);
        archivesRedDot.SetActive(currentData.IsUnLocked() && !currentData.IsHadGetOpenInfoReward());
        ShowTab();
        buttons.ForEach(button => button.RefreshRedPointStatu(currentData, currentSelectDetailsUpEnum));
        // Both events go out on each redraw, not just after a purchase, so a listener that called
        // Refresh would loop without end.
        Upgrades.OnBuyLevelItemsSuccessAction.Raise();
        CharactorDataManager.Instance.EntranceChanged.Raise();
    }

    /// <summary>
    /// The lambda reads currentData when it runs, so a request that goes out after a slide asks for
    /// the new character.
    /// </summary>
    public void SendGetCharactorInfoById() => RequestDialogs.WhenOnline(
        () => Upgrades.GetCharactorInfoById(currentData.Id, new() { Owner = this }, _ => ShowLoadCharactorErrorInfo()),
        CharacterUi.LeaveShow,
        TextId.NoConnection);

    public void MoveLeftClickHandler()
    {
        if (!CharactorKnowledgeManager.IsCanViewAnimatorPlay) CharactorShowManager.Instance.MoveLeftCharactor();
    }

    public void MoveRightClickHandler()
    {
        if (CharactorKnowledgeManager.IsCanViewAnimatorPlay) return;
        CharactorShowManager.Instance.MoveRightCharactor();
        // Only the right arrow retires the hand hint; the stored flag keeps it hidden on later
        // visits too.
        HasUsedArrow.IsSet = true;
        guideHandObj.SetActive(false);
    }

    public void OnClickArchivesBtn() => CharacterUi.Open(GameState.CharacterArchivesPanel, currentData.characterEnum);

    public void OnClickCloseBtn()
    {
        if (Ui.IsOpenPanel(GameState.GuideForcePanel) || Ui.IsOpenPanel(GameState.PetReceivePiecePanel)) return;
        var isFromWorld = GameApp.State.LastState?.GetName() == (int)StateName.OtherPlayerInfoLevelState
            || Ui.IsOpenPanel(GameState.OtherPlayerWorldPanel);
        Ui.HideUI(GameState.CharacterDetailsPanel);
        if (isFromWorld) OtherPlayerDataManager.Instance.JumpToMySelf(FromOtherWorldTabType.FavoriteRole, EnterOtherWorldFuncType.None);
        else CharacterUi.LeaveShow();
    }

    protected override void OnCreated()
    {
        // Inactive ones must be included, because ShowTab leaves at most one tab switched on, and
        // Tab would throw for a tab missing from the list.
        tabs = Owner.GetAllBelow<CharacterDetailItemBase>(withInactive: true);
        buttons = Owner.GetAllBelow<CharacterDetailsButton>(withInactive: true);
        // Has to exist before the listeners are added, since guides.ShowPetGuide is bound to this
        // instance there.
        guides = new CharacterDetailsGuides(this);
        guideHandObj.SetActive(!HasUsedArrow.IsSet);

        this.Listen(Upgrades.GetCharactorInfoByIdAction, GetCharactorInfoByIdAction);
        this.Listen(CharactorStarLevelManager.OnLevelOrStarChangeAction, _ => Refresh());
        this.Listen(Characters.OnUnivPieceExchangePieceAct, _ => Refresh());
        this.Listen(Characters.CharacterUnlockStateChange, RefreshState);
        this.Listen(Characters.CharacterInfoRewardStateChange, _ => Refresh());
        this.Listen(Characters.OnPetReceivePiecePanelClose, guides.ShowPetGuide);
        this.Listen(SaleGiftManager.Instance.OnSaleGiftBuySuccessAction, Refresh);
        this.Listen(PayMgr.Instance.PurchaseSucceeded, On_PurchaseSuccess);
    }

    private void ShowLoadCharactorErrorInfo() =>
        RequestDialogs.AskToRetry(TextId.NoConnection, SendGetCharactorInfoById, CharacterUi.LeaveShow);

    private void GetCharactorInfoByIdAction(NetReply<ResCharactorData> reply)
    {
        if (!reply.IsOk)
        {
            ShowLoadCharactorErrorInfo();
            return;
        }

        // Adopted before the check of the id, so that a late reply for a character the player has
        // slid away from is still stored, though not drawn. A reply without a character also ends
        // at that check.
        Upgrades.Adopt(reply.Data, ThinkingCoinsConsumeScene.Coins_CharactorUpLevel);
        if (reply.Data.charactor?.id != currentData.Id) return;
        Header.Show(currentData);
        tabs.ForEach(tab => tab.Init(currentData));
        ShowTabArea();
        // Brings about the Refresh as well, through this screen's own listener, so it is not
        // called here a second time.
        CharactorStarLevelManager.OnLevelOrStarChangeAction.Raise(currentData.Id);
        guides.OnLoaded();
    }

    /// <summary>Of a character that is not owned nothing is known before the server's record has come.</summary>
    private void ShowTab()
    {
        foreach (var tab in tabs)
        {
            // A MaxLevel of 0 stands for a record that has not come yet and hides even the
            // selected tab.
            var isShown = tab.Kind == currentSelectDetailsUpEnum && currentData.MaxLevel > 0;
            tab.Owner.SetActive(isShown);
            if (isShown) tab.RefreshCharactorInfo();
        }
    }

    /// <summary>Knowledge and star road put their own picture in the figure's place.</summary>
    private void ShowTabArea()
    {
        var (isMap, isRoad) = (currentSelectDetailsUpEnum == CharacterDetailsUpEnum.Knowledge,
            currentSelectDetailsUpEnum == CharacterDetailsUpEnum.StarRoad);
        Stage.SetActive(!isMap && !isRoad);
        // Switching the map off also ends a light-up that is still playing, through the map's
        // OnDisabled.
        KnowledgeObj.Owner.SetActive(isMap);
        StarRoadObj.Owner.SetActive(isRoad);
        if (isMap) KnowledgeObj.InitViewMapInfo(currentData);
        if (isRoad) StarRoadObj.SetStarRoadData(currentData);
    }

    private void RefreshState(int id)
    {
        if (id != currentData.Id) return;
        // Once all levels of such a character are unlocked, the form button moves to the second
        // form before the redraw.
        if (currentData.isLevelCharactor && currentData.IsAllLevelUnLocked()) CollectionBtnObj.SwitchTo(CharactorLevel.Second);
        Refresh();
    }

    private void On_PurchaseSuccess(string product)
    {
        // These four packs change what the record says, so it is fetched again; other products are
        // ignored here.
        if (product is ProductOrderID.charactor_UpLevel_Material0 or ProductOrderID.charactor_UpLevel_Material1
            or ProductOrderID.charactor_UpStar_Material0 or ProductOrderID.charactor_UpStar_Material1) SendGetCharactorInfoById();
    }
}
