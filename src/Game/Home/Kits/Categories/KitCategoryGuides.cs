/*
 * Starts the guide steps due on the kits tab. TryShowGuide asks for the due guide and stores it,
 * and after a short delay DelayShowGuide checks the screen again and points to the cities or the
 * play button. ShowKitBackGuide skips both the question and the delay and points to the cities at
 * once.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Home;

/// <summary>The guide steps of the kits tab: back to the cities, and to the recent kits.</summary>
public sealed class KitCategoryGuides : Component
{
    private const float Delay = 0.1f;

    public BottomPanel BottomBtnLayout = null!;
    public SceneObject PlayButton = null!;

    private GuideIdType due;

    public void TryShowGuide()
    {
        due = GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.CategoryKitUI);
        if (due != GuideIdType.None) CallLater(DelayShowGuide, Delay);
    }

    public void ShowKitBackGuide() => PointToCities(GuideIdType.KitBackPath, 1, Vector3.Zero, Texts.Get(TextId.GuideGoBack));

    private void DelayShowGuide()
    {
        var ui = UIManager.Instance;
        // The player may have moved on during the delay, and the guide must not point at a tab
        // that is no longer in front.
        if (ui.IsShown(GameState.KitUI) || ui.GetCurrentState() != GameState.KitCategoryPanel) return;
        if (due is GuideIdType.PageBack1 or GuideIdType.PageBack2) PointToCities(due, 0, HomeGuide.Lowered, "");
        else if (due == GuideIdType.LastPlay)
            HomeGuide.Point(due, 0, PlayButton, Get<KitCategoryPanel>()!.OnPlayBtnClickBack, HomeGuide.Lowered,
                Texts.Get(TextId.GuideRecentKits));
    }

    private void PointToCities(GuideIdType type, int step, Vector3 dialog, string message) => HomeGuide.Point(
        type, step, BottomBtnLayout.WorldChoseGuideBtnObj, () => HomeGuide.ContinueOnWorldChoice(GameState.KitCategoryPanel, type),
        dialog, message);
}
