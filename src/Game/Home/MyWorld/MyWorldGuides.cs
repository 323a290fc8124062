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

    public SceneObject ImageForCharactorsGuideObj = null!;
    public SceneObject dailyGachaBtnObj = null!;
    public SceneObject pethomeBtnObj = null!;
    public SceneObject ImgMask = null!;
    public BottomPanel BottomBtnLayout = null!;

    private static UIManager Ui => UIManager.Instance;

    private static CharactorDataManager Characters => CharactorDataManager.Instance;

    private GuideIdType OpenersGuide => Get<MyWorldPanel>()!._fromGuideIdType;

    private MyWorldButtons Buttons => Get<MyWorldButtons>()!;

    private Vector3 CharactersHand => HomeGuide.HandAt(ImageForCharactorsGuideObj);

    /// <summary>Points at the characters after the first one was won; false when that guide is done.</summary>
    public bool On_GuideExchangeCharactor()
    {
        if (Characters.GetCharactorDataById(FirstCharacter)?.GetCharUnlockSecondGuideFinishStatus() != false) return false;
        GuideMgr.Instance.Show(UIGroup.FIRST, new GuideStep(GuideMooduleKeys.ExchangeCharactor, 0, OnExchangeGuideClick)
        {
            Target = ImageForCharactorsGuideObj,
            Message = Texts.Get(TextId.GuideCharacters),
            ShowsHead = true,
        });
        return true;
    }

    protected override void OnStart()
    {
        this.Listen(PlayerDataManager.Instance.OnCivilizationTreeOpenPanelCloseAction, ShowTreeGuide);
        this.Listen(GuideHelper.Instance.OnFindOutGuideIdTypeCanShow, StartByPriority);
        this.Listen(GuideHelper.Instance.OnFindOutUnForceGuideIdTypeCanShow, StartByPriority);
        this.Listen(
            GuideHelper.Instance.OnCharactorListPanelClose,
            () => StartByPriority(GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.MyWorldUI)));
        var morning = new MorningHint(dailyGachaBtnObj, Buttons.OnClickDailyGacha);
        PopupWindowManager.Instance.RegisteredPopupCallBack(
            GameState.DailyTaskPanel, _ => !IsDestroyed && morning.TryShow(), isIndepent: true);
        if (OpenersGuide != GuideIdType.None) StartRoutine(ShowOpenersGuide());
    }

    private static void OpenCharacter(int id, AchievementFromScene from, CharacterGuideType guide = CharacterGuideType.Default) =>
        Ui.ShowCharactorsPanelByEnterType(id, CharactorEnterType.CharactorAll, true, from, guide);

    private static void OpenBestCharacter(AchievementFromScene from) => OpenCharacter(Characters.GetMaxUnLockCharactorId(), from);

    private static void OnExchangeGuideClick()
    {
        var isUnlocked = Characters.CharactorIsUnlocked(FirstCharacter);
        Ui.ShowCharactorsPanelByEnterType(FirstCharacter, showHand: !isUnlocked);
        if (isUnlocked) Ui.ShowUIWithInputData(GameState.CharactorGuidePanel, UIGroup.FIRST, (CharacterEnum)FirstCharacter);
    }

    private IEnumerator ShowOpenersGuide()
    {
        yield return Wait.EndOfFrame;
        switch (OpenersGuide)
        {
            case GuideIdType.CharacterUp1:
                ShowUpgradeGuide();
                break;
            case GuideIdType.KnowledgeAndStarRoad:
                CharactorGuideManager.Instance.ShowCharactorGuideDialog(
                    2, CharactersHand, "", ImageForCharactorsGuideObj, () => OpenBestCharacter(AchievementFromScene.KnowledgeAndRoadGuide));
                break;
            case GuideIdType.CharacterUp2 or GuideIdType.CharacterUpStar or GuideIdType.DailyGacha:
                StepOf(OpenersGuide)?.Invoke();
                break;
        }
    }

    private void StartByPriority(GuideIdType type) => Animate.Call(PriorityDelay, () =>
    {
        if (OpenersGuide != GuideIdType.None || !Ui.GetCurrentStateIsMyWorldUi() || StepOf(type) is not { } start) return;
        GuideHelper.Instance.NoteHomeTour(type);
        start();
    }, this);

    private Action? StepOf(GuideIdType type) => type switch
    {
        GuideIdType.KitBackPath => () => PlayerDataManager.Instance.OnTriggerNewGuideAction.Raise(type),
        GuideIdType.CivilizationTree => () => Ui.ShowUI(GameState.CivilizationTreeOpenPanel, UIGroup.SECOND),
        GuideIdType.ArenaEntrance => () => ArenaManager.Instance.OpenPanelPopCallBack(),
        GuideIdType.SecondWorldOpen => ShowWorldChoiceGuide,
        GuideIdType.Mystery1 or GuideIdType.Mystery2 => MysteryManager.Instance.ShowMysteryGuide,
        GuideIdType.CharacterUp2 => () =>
            ShowCharacterGuide(type, AchievementFromScene.CharactorUpLevel2Guide, TextId.GuideCharacterLevel),
        GuideIdType.CharacterUpStar => () =>
            ShowCharacterGuide(type, AchievementFromScene.CharactorUpStarGuide, TextId.GuideCharacterStar),
        GuideIdType.GachaKnowledge or GuideIdType.GachaStarRoad => ShowGachaGuide,
        GuideIdType.DailyGacha => () =>
            HomeGuide.Explain(type, 2, dailyGachaBtnObj, Buttons.OnClickDailyGacha, TextId.GuideDailyGacha, hasHead: true),
        GuideIdType.PetHome => () => HomeGuide.Explain(
            type, 0, pethomeBtnObj, Buttons.OnPetBtnCallBack, TextId.GuidePetHome, true, PetDataManager.Instance.GetGuidePetSprite()),
        GuideIdType.PageBack1 or GuideIdType.PageBack2 => () => HomeGuide.Point(
            type, 0, BottomBtnLayout.worldChoseGuideBtnObj, () => HomeGuide.ContinueOnWorldChoice(GameState.MyWorld, type),
                HomeGuide.Lowered),
        _ => null,
    };

    private void ShowCharacterGuide(GuideIdType type, AchievementFromScene from, int textId) =>
        HomeGuide.Point(type, 1, ImageForCharactorsGuideObj, () =>
        {
            if (Characters.CharactorIsUnlocked(FirstCharacter)) OpenCharacter(FirstCharacter, from);
            else OpenBestCharacter(from);
        }, HomeGuide.Lowered, Texts.Get(textId));

    private void ShowTreeGuide() => HomeGuide.Point(GuideIdType.CivilizationTree, 0, BottomBtnLayout.exploreBtnGuideObj, () =>
    {
        HomeUi.Close(GameState.MyWorld);
        PlayerWorldManager.Instance.HidePlayerWorld();
        HomeUi.Open<ExplorePanel>(GameState.ExplorePanel).OrNone()?.HandleFromGuide(GuideIdType.CivilizationTree);
    });

    private void ShowWorldChoiceGuide()
    {
        if (!GuideHelper.Instance.IsCanStartGuide(GuideIdType.SecondWorldOpen)) return;
        var tab = BottomBtnLayout.worldChoseGuideBtnObj;
        SecondWorldManager.Instance.ShowSecondWorldGuideDialog(1, HomeGuide.HandAt(tab), false, tab, BottomBtnLayout.OnClickMainPage);
    }

    private void ShowUpgradeGuide()
    {
        SecondWorldManager.Instance.ShowCharacterUpgradeGuideOnSecondWorld(2, CharactersHand, false, ImageForCharactorsGuideObj, () =>
        {
            var id = Characters.CharactorIsUnlocked(FirstCharacter)
                ? FirstCharacter
                : Characters.GetCharactorDatasByTag(0).FirstOrDefault()?.Id;
            OpenCharacter(id ?? 0, AchievementFromScene.NONE, CharacterGuideType.UpgradeCharacterAtSecondWorldGuideStep);
        });
        GuideMgr.Instance.FinishModuleStep(UpgradeCharacterModule, 2);
    }

    private void ShowGachaGuide() => GachaGuides.Show(0, Vector3.Zero, ImgMask, () =>
        GachaGuides.Show(
            1, CharactersHand, ImageForCharactorsGuideObj, () => OpenBestCharacter(AchievementFromScene.GachaGuide)));
}
