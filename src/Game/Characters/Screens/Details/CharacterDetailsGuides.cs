/*
 * Runs the detail screen's part of the guides, with FromScene telling which guide brought the
 * player here. The panel calls OnLoaded once the record is in, to start or resume a guide, and
 * OnTabShown after a tab was selected, to go on with the guides that wait for one. A click on a
 * pointed-at tab selects it, which leads back into OnTabShown, so the knowledge and gacha guides
 * run as a chain between this class and the panel. The level, star and pet steps go straight to
 * GuideMgr.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Characters;

/// <summary>The detail screen's steps in the guides to levels, stars, knowledge, star road and the first pet.</summary>
internal sealed class CharacterDetailsGuides(CharacterDetailsPanel screen)
{
    private const string KnowledgeModule = GuideModuleKeys.KnowledgeAndStarRoad;

    /// <summary>
    /// Set by the panel's Init. The level and star guides clear it when they start; the knowledge
    /// and gacha guides leave it, because OnTabShown matches on it.
    /// </summary>
    public AchievementFromScene FromScene = AchievementFromScene.NONE;

    private static GuideHelper Guides => GuideHelper.Instance;

    public static Vector3 HandAt(SceneObject target) =>
        new(GetScreenPositionFromUI.GetScreenPosition(target, UIManager.Instance.UiCanvasList[(int)UIGroup.FIRST]), 0);

    /// <summary>The server's record has arrived.</summary>
    public void OnLoaded()
    {
        switch (FromScene)
        {
            case AchievementFromScene.GachaGuide:
                if (!GachaGuides.IsFinished) ContinueGachaGuide();
                break;
            case AchievementFromScene.CharactorUpLevel2Guide:
                // Cleared before the guide is shown, since OnLoaded runs again for a later answer,
                // such as the one requested after a purchase. That answer then falls to the
                // default case instead of repeating the guide, unless Init has set the scene anew.
                FromScene = AchievementFromScene.NONE;
                ShowLevelGuide();
                break;
            case AchievementFromScene.CharactorUpStarGuide:
                FromScene = AchievementFromScene.NONE;
                ShowStarGuide();
                break;
            case AchievementFromScene.KnowledgeAndRoadGuide:
                PointAtTab(4, CharacterDetailsUpEnum.Knowledge);
                break;
            default:
                TryPetGuide();
                break;
        }
    }

    public void OnTabShown()
    {
        switch (FromScene, screen.CurrentSelectDetailsUpEnum)
        {
            case (AchievementFromScene.KnowledgeAndRoadGuide, CharacterDetailsUpEnum.Knowledge):
                // Each step opens the next from its click: 5 leads to 6, 6 to 7, and 7 selects the
                // star road tab, which comes back to this method as step 8 and completes the
                // guide.
                Explain(5, CharacterUi.Lines(TextId.KnowledgeGuideTravel, screen.CurrentData.GetCommonName()), () =>
                    Explain(6, CharacterUi.Lines(TextId.KnowledgeOpensAtStars, 2), () => PointAtTab(7, CharacterDetailsUpEnum.StarRoad)));
                break;
            case (AchievementFromScene.KnowledgeAndRoadGuide, CharacterDetailsUpEnum.StarRoad):
                Explain(8, CharacterUi.Lines(TextId.StarRoadGuide), CharacterGuideManager.Instance.SetCharacterGuideComplete);
                break;
            case (AchievementFromScene.GachaGuide, CharacterDetailsUpEnum.Knowledge) when RepeatGuide.Piece.IsDue:
                ExplainForGacha(3, RepeatGuide.Piece.Finish);
                break;
            case (AchievementFromScene.GachaGuide, CharacterDetailsUpEnum.StarRoad) when RepeatGuide.Crystal.IsDue:
                ExplainForGacha(5, RepeatGuide.Crystal.Finish);
                break;
        }
    }

    public void ShowPetGuide()
    {
        var button = screen.PetBtnObj.Owner;
        // Step 0 only speaks, with the hand hidden and GuideImg as its target. Its click opens
        // step 1, which points at the pet button and puts the dialog at -200 instead of the
        // default -30.
        var introduction = GuideStep.Spoken(
            GuideIdType.Pet, 0, Texts.Get(TextId.CharacterHasPet), () => Point(GuideIdType.Pet, 1, button, OpenPet, dialogY: -200));
        GuideMgr.Instance.Show(UIGroup.SECOND, introduction with
        {
            Target = screen.GuideImg,
            DialogPosition = new(0, 50, 0),
            HidesHand = true,
        });
    }

    private static void Point(GuideIdType guide, int step, SceneObject target, Action onClick, string message = "", float dialogY = -30) =>
        GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(guide, step, message, onClick) with
        {
            Target = target,
            DialogPosition = new(0, dialogY, 0),
            HandPosition = HandAt(target),
        });

    private static void ShowKnowledgeStep(int step, Vector3 hand, string message, SceneObject mask, Action onClick)
    {
        // Once the module is finished the step is dropped and its onClick does not run, so the
        // steps chained behind it do not appear either.
        if (!GuideMgr.Instance.IsModuleFinishAll(KnowledgeModule, false))
            CharacterGuideManager.Instance.ShowCharacterGuideDialog(step, hand, message, mask, onClick);
    }

    private void Explain(int step, string message, Action onClick) =>
        ShowKnowledgeStep(step, Vector3.Zero, message, screen.GuideImg, onClick);

    private void PointAtTab(int step, CharacterDetailsUpEnum tab) => ShowKnowledgeStep(
        step, HandAt(screen.ButtonOf(tab)), Texts.Get(TextId.CharacterGuideLook), screen.ButtonOf(tab), () => screen.SelectItem(tab));

    private void ContinueGachaGuide()
    {
        if (!GachaGuides.IsDue) return;
        // A due piece guide comes first: step 2 points at knowledge, whose text is step 3.
        // Otherwise step 4 points at the star road, whose text is step 5.
        var (step, tab) = RepeatGuide.Piece.IsDue ? (2, CharacterDetailsUpEnum.Knowledge) : (4, CharacterDetailsUpEnum.StarRoad);
        GachaGuides.Show(step, HandAt(screen.ButtonOf(tab)), screen.ButtonOf(tab), () => screen.SelectItem(tab));
    }

    /// <summary>
    /// Combined delegates run in the order they were added, so finish is done before
    /// ContinueGachaGuide checks what is still due.
    /// </summary>
    private void ExplainForGacha(int step, Action finish) =>
        GachaGuides.Show(step, Vector3.Zero, screen.GuideImg, finish + ContinueGachaGuide);

    private void ShowLevelGuide()
    {
        var tab = screen.Tab<CharacterDetailItemLevelUp>();
        if (Guides.IsCanStartGuide(GuideIdType.CharacterUp2))
            Point(GuideIdType.CharacterUp2, 3, tab.BtnLevelUp.Owner, tab.OnBtnLevelUpCallBack, Texts.Get(TextId.GuideLevelUp));
    }

    private void ShowStarGuide()
    {
        if (!Guides.IsCanStartGuide(GuideIdType.CharacterUpStar)) return;
        var tab = screen.Tab<CharacterDetailItemStarLevelUp>();
        Point(GuideIdType.CharacterUpStar, 3, screen.ButtonOf(tab.Kind), () =>
        {
            // The tab is selected first because that redraws it. ShownButton is read only
            // afterwards, so the hand of step 4 points at the button that the tab shows by then.
            screen.SelectItem(tab.Kind);
            Point(GuideIdType.CharacterUpStar, 4, tab.ShownButton.Owner, tab.OnBtnStarUpCallBack, Texts.Get(TextId.GuideStarUp));
        }, Texts.Get(TextId.GuideStarTab));
    }

    private void TryPetGuide()
    {
        // The pet guide needs this one character, unlocked, with its pet button visible. If the
        // pet pieces were not received yet, their panel opens first, and its closing brings
        // ShowPetGuide through the panel's listener.
        if (screen.CurrentData.CharacterEnum != CharacterEnum.PNC || !screen.PetBtnObj.Owner.IsActive) return;
        if (!screen.CurrentData.IsUnlocked() || !Guides.IsCanStartGuide(GuideIdType.Pet)) return;
        if (CharacterDataManager.Instance.GetIsPetPieceReceived()) ShowPetGuide();
        else CharacterUi.Open(GameState.PetReceivePiecePanel);
    }

    private void OpenPet()
    {
        var panel = screen.PetBtnObj.Open();
        // Without a panel nothing can take the guide further, so step 2 is finished here.
        if (panel != null) panel.OpenFromGuide();
        else Guides.FinishModuleStep(GuideIdType.Pet, 2, false);
    }
}
