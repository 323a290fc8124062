/*
 * Starts the guide steps that lead from the explore tab into its features or back out of it. On
 * start it takes the guide the opener left in the panel's FromGuideIdType: None leads to a delayed
 * look for a due guide, anything else continues that guide at once. The field is then reset, so a
 * handed-over guide is used once. A closing mystery panel triggers the same delayed look.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Arena;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Home;

/// <summary>The guide steps of the explore tab: into its features, and back out of it.</summary>
public sealed class ExploreGuides : Component
{
    private const string ArenaModule = "Guide_Arena_Entrance";
    private const float CheckDelay = 0.1f;

    public BottomPanel BottomBtnLayout = null!;

    private MysteryGuideType guideType;

    private ExplorePanel Panel => Get<ExplorePanel>()!;

    protected override void OnStart()
    {
        this.Listen(MysteryManager.Instance.PanelClosed, CheckSoon);
        if (Panel.FromGuideIdType == GuideIdType.None) CheckSoon();
        else ContinueGuide(Panel.FromGuideIdType);
        Panel.FromGuideIdType = GuideIdType.None;
    }

    private void CheckSoon() => CallLater(Check, CheckDelay);

    private void Check()
    {
        var ui = UIManager.Instance;
        // The delay leaves time for another screen to open, so this is tested when the check runs
        // and not when it is requested.
        if (ui.IsOpenPanel(GameState.GuideForcePanel) || ui.GetCurrentState() != GameState.ExplorePanel) return;
        var (bar, type) = (BottomBtnLayout, GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.ExploreUI));
        switch (type)
        {
            case GuideIdType.CharacterUp2 or GuideIdType.CharacterUpStar:
                var message = Texts.Get(type == GuideIdType.CharacterUp2 ? TextId.GuideCharacterLevel : TextId.GuideCharacterStar);
                HomeGuide.Point(type, 0, bar.MyWorldGuideObj, () => bar.OnClickMyWorldBtnWithGuideType(type), HomeGuide.Lowered, message);
                break;
            case GuideIdType.PageBack1 or GuideIdType.PageBack2:
                HomeGuide.Point(
                    type, 0, bar.WorldChoseGuideBtnObj, () => HomeGuide.ContinueOnWorldChoice(GameState.ExplorePanel, type),
                        HomeGuide.Lowered);
                break;
        }
    }

    private void ContinueGuide(GuideIdType type)
    {
        switch (type)
        {
            case GuideIdType.CivilizationTree:
                HomeGuide.Point(type, 1, Panel.Garden.Owner, Panel.OnClickGardenBtn);
                break;
            case GuideIdType.Mystery1 or GuideIdType.Mystery2:
                // The field gets its value only when PointToMystery returns, and the callback
                // reads it at the tap. Star opens the panel from Star; other kinds open it from
                // Level.
                guideType = HomeGuide.PointToMystery(2, Panel.Mystery.Owner, () =>
                    Panel.JumpToMystery(guideType == MysteryGuideType.Star ? MysteryPanelFromType.Star : MysteryPanelFromType.Level));
                break;
            case GuideIdType.ArenaEntrance:
                ShowArenaGuide();
                break;
        }
    }

    private void ShowArenaGuide()
    {
        // Only OPEN will do here, although the panel also draws the arena as open for
        // CLIENT_VERSION_ISTOOLOW.
        if (ArenaManager.Instance.IsOpen() != ArenaOpenState.OPEN || ArenaManager.Instance.IsArenaEntranceGuideFinish()) return;
        var target = Panel.Arena.Owner;
        GuideMgr.Instance.Show(UIGroup.FIRST, new GuideStep(ArenaModule, 0, OnArenaGuideClick)
        {
            Target = target,
            HandPosition = HomeGuide.HandAt(target),
            OnlyLoadLocal = false,
        });
    }

    private void OnArenaGuideClick()
    {
        Panel.OnClickArenaBtn();
        GuideMgr.Instance.ForceFinishModule(ArenaModule, true, false);
        // Recorded on the tap alone, so a guide that was shown but not tapped stays due.
        ArenaManager.Instance.SetArenaEntranceGuideFinish();
    }
}
