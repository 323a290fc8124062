/*
 * Holds one character's record for a card and leaves the drawing to CharacterCardView. InitData
 * stores the screen and the guide options before the first draw, and events from the managers
 * redraw the card later. A tap enters HandleOpenEvent, which splits into OpenOwned and
 * OfferLocked; the guide's hand, shown after a short delay, ends in the same method. OfferLocked
 * and Announce are static and work from a record alone, so they need no card.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Characters;

/// <summary>A character's card in the gallery or on its kit's screen: what a tap does, and the guide's hand.</summary>
public sealed class AchievementCharacterItem : Component
{
    private const string UnlockGuide = GuideModuleKeys.ExchangeCharacter;
    private const string UpgradeGuide = "Guide_UpgradeCharacterAtSecondWorld";
    private const int UpgradeGuideStep = 3;
    private const float HandDelay = 0.1f;

    private CharacterOpenFromEnum characterOpenFromEnum;
    private bool isShowHand;
    private AchievementFromScene fromScene = AchievementFromScene.NONE;
    private CharacterGuideType characterGuideType;

    public CharacterData? CurrentData { get; private set; }

    /// <summary>
    /// Looked up at each use. The exclamation mark checks nothing at run time, so the card needs
    /// this component beside it.
    /// </summary>
    private CharacterCardView View => Get<CharacterCardView>()!;

    public void InitData(
        CharacterData data,
        CharacterOpenFromEnum characterOpenFromEnum,
        bool isShowHand = false,
        AchievementFromScene fromScene = AchievementFromScene.NONE,
        CharacterGuideType characterGuideType = CharacterGuideType.Default)
    {
        (this.characterOpenFromEnum, this.isShowHand, this.fromScene) = (characterOpenFromEnum, isShowHand, fromScene);
        this.characterGuideType = characterGuideType;
        RefreshCharacterInfoWithData(data);
        // Drops a hand that an earlier InitData may have scheduled. A card reused for another
        // character would otherwise show it for the wrong one.
        CancelCalls(ShowHand);
        if (isShowHand) CallLater(ShowHand, HandDelay);
    }

    public void RefreshCharacterInfoWithData(CharacterData data)
    {
        CurrentData = data;
        RefreshCharacterInfo();
    }

    public void RefreshCharacterInfo()
    {
        if (CurrentData is not null) View.Show(CurrentData, characterOpenFromEnum);
    }

    public void HandleOpenEvent()
    {
        if (CurrentData is not { } data || !data.IsOpen()) return;
        // Has to come before the branches, because OpenOwned may start the show whose end the
        // gallery wants to hear of.
        if (characterOpenFromEnum == CharacterOpenFromEnum.MyWorld) Announce(data);

        if (data.IsUnlocked()) OpenOwned(data);
        else OfferLocked(data, isShowHand);
    }

    /// <summary>Opens the dialog in which a locked character is got.</summary>
    internal static void OfferLocked(CharacterData data, bool isShowHand)
    {
        // The order matters. Arena characters go first, whatever they cost. A direct purchase that
        // can't be unlocked yet goes to the shop offer, while one that can falls through to the
        // last branch. Of the remaining manners, those whose first unlock goods are coins get the
        // coin dialog, and the others get the piece pop-up.
        if (data.GetManner == CharacterGetManner.Arena) CharacterUi.OfferInArena(data);
        else if (data.GetManner == CharacterGetManner.Direct_Purchase && !data.IsCanUnlock()) CharacterPurchase.Offer(data);
        else if (data.GetManner != CharacterGetManner.Direct_Purchase && data.NormalUnlockType is [GoodsType.Coin, ..])
            CharacterUi.Open(GameState.AchievementCharactorNewPopPanel, new object[] { data.Id, UIManager.Instance.GetCurrentState() });
        else CharacterUi.Open(GameState.AchievementCharactorPopPanel, new AchievementCharacterData(data.Id, isShowHand));
    }

    /// <summary>Subscribes the gallery to the end of the show or reveal that may follow.</summary>
    internal static void Announce(CharacterData data)
    {
        // Set before the events are raised, so that their handlers can read the character
        // concerned.
        GetCharacterManager.Instance.CurrentCharacter = data.CharacterEnum;
        GetCharacterManager.Instance.GetCharacterAction.Raise();
        CharacterShowManager.Instance.CharacterShowAction.Raise();
    }

    protected override void OnCreated()
    {
        var characters = CharacterDataManager.Instance;
        // The first three events carry a character's id, which OnChanged compares with its own.
        // The arena's event is handled without one, so each listening card redraws.
        this.Listen(characters.UnlockChanged, OnChanged);
        this.Listen(characters.InfoRewardChanged, OnChanged);
        this.Listen(CharacterStarLevelManager.LevelOrStarChanged, OnChanged);
        this.Listen(ArenaManager.Instance.Exchanged, RefreshCharacterInfo);
    }

    private void OnChanged(int id)
    {
        // Before InitData the right side is null, which equals no id, so the card stays untouched.
        if (id == CurrentData?.Id) RefreshCharacterInfo();
    }

    private void OpenOwned(CharacterData data)
    {
        // The kit's screen opens the character panel, the gallery starts the show, and a card
        // opened from elsewhere does nothing here.
        if (characterOpenFromEnum == CharacterOpenFromEnum.KitInfo) UIManager.Instance.ShowCharactersPanelByEnterType(data.Id);
        if (characterOpenFromEnum != CharacterOpenFromEnum.MyWorld) return;
        CharacterShowManager.Instance.ShowCharacter(data.CharacterEnum, fromScene);
        // The origin counts for one show only; later taps pass NONE until InitData sets it again.
        fromScene = AchievementFromScene.NONE;
    }

    private void ShowHand()
    {
        // The upgrade guide runs through SecondWorldManager and finishes its module itself,
        // whereas the unlock guide hands the tap straight to HandleOpenEvent.
        if (characterGuideType == CharacterGuideType.UpgradeCharacterAtSecondWorldGuideStep)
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
        // Does what a tap on the card would do, then finishes the step and the whole module under
        // the same key.
        HandleOpenEvent();
        GuideMgr.Instance.FinishModuleStep(UpgradeGuide, UpgradeGuideStep);
        GuideMgr.Instance.ForceFinishModule(UpgradeGuide, true);
    }
}
