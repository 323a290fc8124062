/*
 * Checks that a step which lets touches through does not take every touch for its completion. The
 * step is shown over the settings panel, and one click lands far from its target. Depending on
 * CompletesOnAnyTouch, that click either runs the callback and closes the panel, or changes
 * neither.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Guides;

/// <summary>Steps of guides that leave the screen below them usable.</summary>
public sealed class GuideTouchTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <param name="takesAnyTouch">Whether a touch anywhere completes the step.</param>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void ATouchBesideTheTargetEndsOnlyAStepThatWaitsForAny(bool takesAnyTouch, int ends)
    {
        var done = 0;
        stage.Panels.ShowUI(GameState.Setting);
        var target = new SceneObject("Target", stage.Panels.GetObjByGameState(GameState.Setting)!.Parent!).Add<Image>();
        (target.Rect!.AnchoredPosition, target.Rect.SizeDelta) = (new Vector2(0, 300), new Vector2(80));
        GuideMgr.Instance.Show(GameState.GuideForcePanel, UIGroup.SECOND, new GuideStep(GuideModuleKeys.ExchangeCharacter, 0, () => done++)
        {
            Target = target.Owner,
            LetsTouchesThrough = true,
            CompletesOnAnyTouch = takesAnyTouch,
        });
        stage.App.Frames(3);
        // The target is 80 wide around the middle of the window, so a click at 100 on the x axis
        // misses it clearly.
        stage.Hand.Click(new Vector2(100, 100));
        // One callback must go with a closed panel, and none with a panel that is still open.
        Assert.Equal((ends, ends == 0), (done, stage.Panels.IsOpenPanel(GameState.GuideForcePanel)));
    }
}
