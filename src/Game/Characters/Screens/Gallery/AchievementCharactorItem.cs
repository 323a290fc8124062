/*
 * Binds a CharactorData record to a card: InitData stores how and where the card is used,
 * CharacterCardView paints it, and manager events trigger repainting when the same character
 * changes. Taps and the guide's hand both end in HandleOpenEvent, which first announces the
 * character to the gallery's managers and then opens either the owned or the locked path. An
 * unlock is handled apart from the other changes, since it may also play an animation. The static
 * helpers depend on their arguments and the managers, not on a card's state.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Characters;

/// <summary>A character's card in the gallery or on its kit's screen: what a tap does, and the guide's hand.</summary>
public sealed class AchievementCharactorItem : Component
{
    private const string UnlockGuide = GuideMooduleKeys.ExchangeCharactor;
    private const string UpgradeGuide = "Guide_UpgradeCharacterAtSecondWorld";
    private const int UpgradeGuideStep = 3;
    private const float HandDelay = 0.1f;

    private CharactorOpenFromEnum m_charactorOpenFromEnum;
    private bool m_isShowHand;
    private AchievementFromScene m_fromScene = AchievementFromScene.NONE;
    private CharacterGuideType m_characterGuideType;

    public CharactorData? currentData { get; private set; }

    /// <summary>
    /// Fetched anew at each use. A missing view is not caught here and would fail at the first
    /// draw, so both components belong together.
    /// </summary>
    private CharacterCardView View => Get<CharacterCardView>()!;

    public void InitData(
        CharactorData data,
        CharactorOpenFromEnum charactorOpenFromEnum,
        bool isShowHand = false,
        AchievementFromScene fromScene = AchievementFromScene.NONE,
        CharacterGuideType characterGuideType = CharacterGuideType.Default)
    {
        (m_charactorOpenFromEnum, m_isShowHand, m_fromScene) = (charactorOpenFromEnum, isShowHand, fromScene);
        m_characterGuideType = characterGuideType;
        // The screen was stored above because this call already draws with it.
        RefreshCharactorInfoWithData(data);
        // Cancels before scheduling, so calling InitData twice within the delay leaves one pending
        // hand, or none if the second call doesn't want it.
        CancelCalls(ShowHand);
        if (isShowHand) CallLater(ShowHand, HandDelay);
    }

    public void RefreshCharactorInfoWithData(CharactorData data)
    {
        currentData = data;
        RefreshCharactorInfo();
    }

    public void RefreshCharactorInfo()
    {
        if (currentData is not null) View.Show(currentData, m_charactorOpenFromEnum);
    }

    public void HandleOpenEvent()
    {
        // Taps are ignored both before a record is set and for characters that are not open yet.
        if (currentData is not { } data || !data.IsOpen()) return;
        // Only the gallery needs the announcement, and it must be listening before OpenOwned can
        // start the show.
        if (m_charactorOpenFromEnum == CharactorOpenFromEnum.MyWorld) Announce(data);

        if (data.IsUnLocked()) OpenOwned(data);
        else OfferLocked(data, m_isShowHand);
    }

    /// <summary>Opens the dialog in which a locked character is got.</summary>
    internal static void OfferLocked(CharactorData data, bool isShowHand)
    {
        // The first match wins. For example, a coin-priced arena character goes to the arena offer
        // and never reaches the coin test. A direct purchase that is already unlockable skips the
        // second and third tests and ends in the pop-up.
        if (data.GetManner == CharactorGetManner.Arena) CharacterUi.OfferInArena(data);
        else if (data.GetManner == CharactorGetManner.Direct_Purchase && !data.IsCanUnLock()) CharacterPurchase.Offer(data);
        else if (data.GetManner != CharactorGetManner.Direct_Purchase && data.normalUnlockType is [GoodsType.Coin, ..])
            CharacterUi.Open(GameState.AchievementCharactorNewPopPanel, new object[] { data.Id, UIManager.Instance.GetCurrentState() });
        else CharacterUi.Open(GameState.AchievementCharactorPopPanel, new AchievementCharactorData(data.Id, isShowHand));
    }

    /// <summary>Subscribes the gallery to the end of the show or reveal that may follow.</summary>
    internal static void Announce(CharactorData data)
    {
        // The handlers of the two events below may ask for the current character, so it is stored
        // first.
        GetCharactorManager.Instance.CurrentCharactor = data.characterEnum;
        GetCharactorManager.Instance.GetCharactorAction.Raise();
        CharactorShowManager.Instance.CharactorShowAction.Raise();
    }

    protected override void OnCreated()
    {
        var characters = CharactorDataManager.Instance;
        // Unlocking has its own handler because of the animation; reward, level and star changes
        // only repaint. The arena's event brings no id to compare, so the card repaints
        // regardless.
        this.Listen(characters.CharacterUnlockStateChange, CharactorUnLockStateChange);
        this.Listen(characters.CharacterInfoRewardStateChange, OnChanged);
        this.Listen(CharactorStarLevelManager.OnLevelOrStarChangeAction, OnChanged);
        this.Listen(ArenaManager.Instance.OnArenaShopExchangeSuccessAction, RefreshCharactorInfo);
    }

    private void OnChanged(int id)
    {
        // A card without a record compares the id with null, which is never equal.
        if (id == currentData?.Id) RefreshCharactorInfo();
    }

    private void CharactorUnLockStateChange(int id)
    {
        // Past this guard currentData can't be null, since a null id equals no number.
        if (id != currentData?.Id) return;
        RefreshCharactorInfo();
        // Comes after the repaint, so the animation plays over the card's new state. Characters
        // that are not level characters just change their look.
        if (currentData.isLevelCharactor) View.playUnlockAnimation();
    }

    private void OpenOwned(CharactorData data)
    {
        // On the kit's screen the character panel opens and the next line returns; on the gallery
        // the show starts instead.
        if (m_charactorOpenFromEnum == CharactorOpenFromEnum.KitInfo) UIManager.Instance.ShowCharactorsPanelByEnterType(data.Id);
        if (m_charactorOpenFromEnum != CharactorOpenFromEnum.MyWorld) return;
        CharactorShowManager.Instance.ShowCharctor(data.characterEnum, m_fromScene);
        // Used up by this one show, so a second tap no longer claims the same origin.
        m_fromScene = AchievementFromScene.NONE;
    }

    private void ShowHand()
    {
        // One guide type is led by SecondWorldManager and finished in FinishUpgradeGuide. All
        // other types show the unlock hand, whose click opens the card.
        if (m_characterGuideType == CharacterGuideType.UpgradeCharacterAtSecondWorldGuideStep)
            SecondWorldManager.Instance.ShowCharacterUpgradeGuideOnSecondWorld(
                UpgradeGuideStep, CharacterDetailsGuides.HandAt(Owner), false, Owner, FinishUpgradeGuide);
        else
            GuideMgr.Instance.Show(UIGroup.FIRST, new GuideStep(UnlockGuide, 1, HandleOpenEvent)
            {
                Target = Owner,
                Message = Texts.Get(TextId.GuideOpenCard),
                ShowsHead = true,
            });
    }

    private void FinishUpgradeGuide()
    {
        // The card is opened first; then step 3 and its module are closed, both under the key of
        // the upgrade guide.
        HandleOpenEvent();
        GuideMgr.Instance.FinishModuleStep(UpgradeGuide, UpgradeGuideStep);
        GuideMgr.Instance.ForceFinishModule(UpgradeGuide, true);
    }
}
