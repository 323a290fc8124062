/*
 * Brings up guides on the home screen by two routes. A guide requested by the opener starts from
 * OnStart; others arrive through GuideHelper's events and pass the checks in StartByPriority. Both
 * routes use StepOf, which maps a type to an action without running it, though the opener's route
 * handles some types itself. Most steps put a hand on a button and, when it is clicked, open the
 * panel that the guide is about.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>Chooses and shows the guide steps of my world.</summary>
public sealed class MyWorldGuides : Component
{
    public const string UpgradeCharacterModule = "Guide_UpgradeCharacterAtSecondWorld";

    private const int FirstCharacter = 1;
    private const float PriorityDelay = 0.1f;

    public SceneObject ImageForCharactersGuideObj = null!;
    public SceneObject DailyGachaBtnObj = null!;
    public SceneObject PetHomeBtnObj = null!;
    public SceneObject ImgMask = null!;
    public BottomPanel BottomBtnLayout = null!;

    private static UIManager Ui => UIManager.Instance;

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    /// <summary>
    /// Read afresh from the panel at each use. While it is anything but None, StartByPriority
    /// starts nothing, so the opener's guide has no rival.
    /// </summary>
    private GuideIdType OpenersGuide => Get<MyWorldPanel>()!.FromGuideIdType;

    private MyWorldButtons Buttons => Get<MyWorldButtons>()!;

    private Vector3 CharactersHand => HomeGuide.HandAt(ImageForCharactersGuideObj);

    /// <summary>Points at the characters after the first one was won; false when that guide is done.</summary>
    public bool TryGuideExchange()
    {
        // The comparison with false also covers missing data: without a record for the first
        // character the result is null, which counts as done, and no guide appears.
        if (Characters.GetCharacterDataById(FirstCharacter)?.GetCharUnlockSecondGuideFinishStatus() != false) return false;
        GuideMgr.Instance.Show(UIGroup.FIRST, new GuideStep(GuideModuleKeys.ExchangeCharacter, 0, OnExchangeGuideClick)
        {
            Target = ImageForCharactersGuideObj,
            Message = Texts.Get(TextId.GuideCharacters),
            ShowsHead = true,
        });
        return true;
    }

    protected override void OnStart()
    {
        this.Listen(PlayerDataManager.Instance.GardenIntroductionClosed, ShowTreeGuide);
        this.Listen(GuideHelper.Instance.ForcedGuideFound, StartByPriority);
        this.Listen(GuideHelper.Instance.FreeGuideFound, StartByPriority);
        // This event carries no type, so the helper is asked which guide is due for this scene
        // when the list closes.
        this.Listen(
            GuideHelper.Instance.CharacterListClosed,
            () => StartByPriority(GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.MyWorldUI)));
        var morning = new MorningHint(DailyGachaBtnObj, Buttons.OnClickDailyGacha);
        // The window manager keeps this callback and may call it after the screen is gone, hence
        // the IsDestroyed test before the hint touches its button.
        PopupWindowManager.Instance.Offer(
            GameState.DailyTaskPanel, () => !IsDestroyed && morning.TryShow(), isIndependent: true);
        if (OpenersGuide != GuideIdType.None) StartRoutine(ShowOpenersGuide());
    }

    private static void OpenCharacter(int id, AchievementFromScene from, CharacterGuideType guide = CharacterGuideType.Default) =>
        Ui.ShowCharactersPanelByEnterType(id, CharacterEnterType.CharactorAll, true, from, guide);

    private static void OpenBestCharacter(AchievementFromScene from) => OpenCharacter(Characters.GetMaxUnlockedCharacterId(), from);

    private static void OnExchangeGuideClick()
    {
        // Decided at the click. A locked character gets the hand in its panel; an unlocked one
        // gets no hand, but the guide panel is opened after it.
        var isUnlocked = Characters.CharacterIsUnlocked(FirstCharacter);
        Ui.ShowCharactersPanelByEnterType(FirstCharacter, showHand: !isUnlocked);
        if (isUnlocked) Ui.ShowUIWithInputData(GameState.CharactorGuidePanel, UIGroup.FIRST, (CharacterEnum)FirstCharacter);
    }

    private IEnumerator ShowOpenersGuide()
    {
        // The switch reads OpenersGuide again after this wait, so the value at the end of the
        // frame decides, not the one seen in OnStart.
        yield return Wait.EndOfFrame;
        switch (OpenersGuide)
        {
            // This type and KnowledgeAndStarRoad have no entry in StepOf, so they can be shown
            // only when an opener asks for them, never by priority.
            case GuideIdType.CharacterUp1:
                ShowUpgradeGuide();
                break;
            case GuideIdType.KnowledgeAndStarRoad:
                CharacterGuideManager.Instance.ShowCharacterGuideDialog(
                    2, CharactersHand, "", ImageForCharactersGuideObj, () => OpenBestCharacter(AchievementFromScene.KnowledgeAndRoadGuide));
                break;
            // Only these types are passed on to StepOf. Another type from an opener, such as
            // PetHome, shows nothing here, yet still holds back the priority guides.
            case GuideIdType.CharacterUp2 or GuideIdType.CharacterUpStar or GuideIdType.DailyGacha:
                StepOf(OpenersGuide)?.Invoke();
                break;
        }
    }

    private void StartByPriority(GuideIdType type) => Animate.Call(PriorityDelay, () =>
    {
        // Tested after the delay, because a panel may have opened in that 0.1 second. The tour is
        // noted only when a step exists and is about to start.
        if (OpenersGuide != GuideIdType.None || !Ui.IsMyWorldOnTop() || StepOf(type) is not { } start) return;
        GuideHelper.Instance.NoteHomeTour(type);
        start();
    }, this);

    /// <summary>
    /// Returns the action that starts a guide, or null for a type that has no step on this screen.
    /// A new type needs an entry here before StartByPriority can show it.
    /// </summary>
    private Action? StepOf(GuideIdType type) => type switch
    {
        GuideIdType.KitBackPath => () => PlayerDataManager.Instance.GuideTriggered.Raise(type),
        GuideIdType.CivilizationTree => () => Ui.ShowUI(GameState.CivilizationTreeOpenPanel, UIGroup.SECOND),
        GuideIdType.ArenaEntrance => () => ArenaManager.Instance.TryShowOpenPanel(),
        GuideIdType.SecondWorldOpen => ShowWorldChoiceGuide,
        GuideIdType.Mystery1 or GuideIdType.Mystery2 => MysteryManager.Instance.ShowMysteryGuide,
        GuideIdType.CharacterUp2 => () =>
            ShowCharacterGuide(type, AchievementFromScene.CharactorUpLevel2Guide, TextId.GuideCharacterLevel),
        GuideIdType.CharacterUpStar => () =>
            ShowCharacterGuide(type, AchievementFromScene.CharactorUpStarGuide, TextId.GuideCharacterStar),
        GuideIdType.GachaKnowledge or GuideIdType.GachaStarRoad => ShowGachaGuide,
        GuideIdType.DailyGacha => () =>
            HomeGuide.Explain(type, 2, DailyGachaBtnObj, Buttons.OnClickDailyGacha, TextId.GuideDailyGacha, hasHead: true),
        GuideIdType.PetHome => () => HomeGuide.Explain(
            type, 0, PetHomeBtnObj, Buttons.OnPetBtnCallBack, TextId.GuidePetHome, true, PetDataManager.Instance.GetGuidePetSprite()),
        GuideIdType.PageBack1 or GuideIdType.PageBack2 => () => HomeGuide.Point(
            type, 0, BottomBtnLayout.WorldChoseGuideBtnObj, () => HomeGuide.ContinueOnWorldChoice(GameState.MyWorld, type),
                HomeGuide.Lowered),
        _ => null,
    };

    private void ShowCharacterGuide(GuideIdType type, AchievementFromScene from, int textId) =>
        HomeGuide.Point(type, 1, ImageForCharactersGuideObj, () =>
        {
            // Looked up at the click, so a character unlocked while the hand was showing counts.
            // Without the first character, the panel opens on the one that
            // GetMaxUnlockedCharacterId returns.
            if (Characters.CharacterIsUnlocked(FirstCharacter)) OpenCharacter(FirstCharacter, from);
            else OpenBestCharacter(from);
        }, HomeGuide.Lowered, Texts.Get(textId));

    private void ShowTreeGuide() => HomeGuide.Point(GuideIdType.CivilizationTree, 0, BottomBtnLayout.ExploreBtnGuideObj, () =>
    {
        // The home screen and its landmark go away before the explore screen opens. If that screen
        // doesn't open, the guide simply isn't passed on.
        HomeUi.Close(GameState.MyWorld);
        PlayerWorldManager.Instance.HidePlayerWorld();
        HomeUi.Open<ExplorePanel>(GameState.ExplorePanel).OrNone()?.HandleFromGuide(GuideIdType.CivilizationTree);
    });

    private void ShowWorldChoiceGuide()
    {
        // StepOf returns this method for SecondWorldOpen in every case, so whether the guide may
        // start is asked here.
        if (!GuideHelper.Instance.IsCanStartGuide(GuideIdType.SecondWorldOpen)) return;
        var tab = BottomBtnLayout.WorldChoseGuideBtnObj;
        SecondWorldManager.Instance.ShowSecondWorldGuideDialog(1, HomeGuide.HandAt(tab), false, tab, BottomBtnLayout.OnClickMainPage);
    }

    private void ShowUpgradeGuide()
    {
        SecondWorldManager.Instance.ShowCharacterUpgradeGuideOnSecondWorld(2, CharactersHand, false, ImageForCharactersGuideObj, () =>
        {
            // Takes the first character if it is unlocked, else the first entry of tag 0. With an
            // empty list id is null and 0 is passed on.
            var id = Characters.CharacterIsUnlocked(FirstCharacter)
                ? FirstCharacter
                : Characters.GetCharactorDatasByTag(0).FirstOrDefault()?.Id;
            OpenCharacter(id ?? 0, AchievementFromScene.NONE, CharacterGuideType.UpgradeCharacterAtSecondWorldGuideStep);
        });
        // Runs as soon as the guide has been requested, not in its click callback, so step 2 is
        // finished even if the player never taps the characters.
        GuideMgr.Instance.FinishModuleStep(UpgradeCharacterModule, 2);
    }

    /// <summary>
    /// The second step exists only in the callback of the first: step 0 uses the mask, and its
    /// callback shows step 1 with the hand on the characters.
    /// </summary>
    private void ShowGachaGuide() => GachaGuides.Show(0, Vector3.Zero, ImgMask, () =>
        GachaGuides.Show(
            1, CharactersHand, ImageForCharactersGuideObj, () => OpenBestCharacter(AchievementFromScene.GachaGuide)));
}
