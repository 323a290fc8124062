/*
 * Shows a guide step either when an event asks for it or shortly after creation, when the player
 * data says that a guide led here. Each step points at an object of the bar, and its click goes
 * through the bar's own click methods before the opened panel takes over the guide.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>The guide steps that point at a tab of the bottom bar.</summary>
public sealed class BottomPanelGuides : Component
{
    private const float CheckDelay = 0.1f;

    /// <summary>
    /// Needs a BottomPanel on the same object; without one, the guide steps fail on null.
    /// </summary>
    private BottomPanel Bar => Get<BottomPanel>()!;

    protected override void OnCreated()
    {
        this.Listen(MysteryManager.Instance.GuideFinished, ShowMysteryGuide);
        this.Listen(PlayerDataManager.Instance.GuideTriggered, OnGuideTriggered);
        CallLater(ContinueGuide, CheckDelay);
    }

    private void OnGuideTriggered(GuideIdType type)
    {
        // Other types are ignored here, and so is this one while the forced guide panel is open.
        if (type == GuideIdType.KitBackPath && !UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) ShowKitBackGuide();
    }

    /// <summary>Goes on with the guide by which another screen sent the player here.</summary>
    private void ContinueGuide()
    {
        var player = PlayerDataManager.Instance;
        if (!player.IsBottomUiFromGuide) return;
        // Cleared before the step is shown, so that the next bar to be created does not continue
        // the same guide again.
        player.IsBottomUiFromGuide = false;
        Show(player.CurrentGuideIdType);
        // Reset only after Show has read it.
        player.CurrentGuideIdType = GuideIdType.None;
    }

    private void Show(GuideIdType type)
    {
        var (bar, myWorld) = (Bar, Bar.MyWorldGuideObj);
        void GoHome() => bar.OnClickMyWorldBtnWithGuideType(type);
        switch (type)
        {
            case GuideIdType.CharacterUp1:
                SecondWorldManager.Instance.ShowCharacterUpgradeGuideOnSecondWorld(1, HomeGuide.HandAt(myWorld), false, myWorld, GoHome);
                // The step counts as finished once it is shown, without waiting for the click.
                GuideMgr.Instance.FinishModuleStep(MyWorldGuides.UpgradeCharacterModule, 1);
                break;
            case GuideIdType.Mystery1 or GuideIdType.Mystery2:
                ShowMysteryGuide();
                break;
            case GuideIdType.DailyGacha:
                HomeGuide.Explain(type, 1, myWorld, GoHome, TextId.GuideDailyGacha, hasHead: true);
                break;
            case GuideIdType.KnowledgeAndStarRoad:
                CharacterGuideManager.Instance.ShowCharacterGuideDialog(1, HomeGuide.HandAt(myWorld), "", myWorld, GoHome);
                break;
        }
    }

    private void ShowKitBackGuide() => HomeGuide.Point(
        GuideIdType.KitBackPath, 1, Bar.WorldChoseGuideBtnObj, OnKitBackGuideClick, message: Texts.Get(TextId.GuideGoBack));

    /// <summary>
    /// The panel is looked up after the click has opened it, and is skipped if none is found.
    /// </summary>
    private void OnKitBackGuideClick()
    {
        Bar.OnClickMainPage();
        HomeUi.Find<WorldChoicePanel>(GameState.WorldChoicePanel).OrNone()?.SetFromGuideIdType(GuideIdType.KitBackPath);
    }

    /// <summary>
    /// The panel is always given Mystery1, even if Mystery2 led here.
    /// </summary>
    private void ShowMysteryGuide() => HomeGuide.PointToMystery(1, Bar.ExploreBtnGuideObj, () =>
    {
        Bar.OnClickExplore();
        HomeUi.Find<ExplorePanel>(GameState.ExplorePanel).OrNone()?.HandleFromGuide(GuideIdType.Mystery1);
    });
}
