/*
 * Checks the geometry of the forced guide panel on a bare panel stage. Show puts a target of a
 * given place and size beside the settings panel, opens a step on it and hands back the panel
 * after a few frames. The tests then read the hand, the bubble and the lit hole from that panel.
 * Places count from the middle of the window, while screen areas and clicks count from its corner.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Guides;

/// <summary>Where the hand and the bubble of a guide stand, wherever its target is.</summary>
public sealed class GuidePlaceTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The hand stays at the target's middle and is mirrored by a scale of -1 where room runs out:
    /// between 284 and 286 on the x axis, and between -520 and -521 on the y axis.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(284, 0, 1, 1)]
    [InlineData(286, 0, -1, 1)]
    [InlineData(0, -520, 1, 1)]
    [InlineData(0, -521, 1, -1)]
    public void TheHandComesFromTheSideOnWhichThereIsRoom(float x, float y, float turnX, float turnY)
    {
        var panel = Show(new Vector2(x, y), new Vector2(40), step => step);
        var finger = panel.Hand.Finger;
        Assert.Equal((x, y, turnX, turnY),
            (MathF.Round(finger.LocalPosition.X), MathF.Round(finger.LocalPosition.Y), finger.LocalScale.X, finger.LocalScale.Y));
    }

    [Theory]
    [InlineData(0, 0, 100, 0, 0)]
    [InlineData(0, 600, 80, 0, 600)]
    [InlineData(0, -600, 80, 0, -600)]
    [InlineData(0, -100, 100, 0, 0)]
    [InlineData(0, 420, 100, 400, 500)]
    [InlineData(0, -420, 100, -400, -500)]
    [InlineData(0, 0, 100, 900, 2000)]
    [InlineData(0, 0, 100, -900, -2000)]
    public void TheBubbleStaysInTheWindowAndLeavesTheTargetFree(float x, float y, float size, float wantedX, float wantedY)
    {
        var panel = Show(new Vector2(x, y), new Vector2(size), step => step with { DialogPosition = new Vector3(wantedX, wantedY, 1) });
        var (bubble, target) = (panel.Dialog.Rect!.ScreenArea, panel.Spotlight.Hole.ScreenArea);
        // The window measures 720 by 1280, and one unit is allowed for rounding on each side.
        Assert.True(bubble.Min.X >= -1 && bubble.Min.Y >= -1 && bubble.Max.X <= 721 && bubble.Max.Y <= 1281, $"It is at {bubble}.");
        // The bubble has to be wholly above or wholly below the target; standing beside it at the
        // same height would fail.
        Assert.True(bubble.Min.Y >= target.Max.Y || bubble.Max.Y <= target.Min.Y, $"{bubble} covers {target}.");
    }

    [Fact]
    public void ATargetThatFillsTheWindowLeavesTheBubbleWhereItWasWanted()
    {
        // A target 1200 high leaves only 40 units above and 40 below it in a window of 1280. The
        // bubble fits in neither, so the wanted 200 must stand.
        var panel = Show(default, new Vector2(700, 1200), step => step with { DialogPosition = new Vector3(0, 200, 1) });
        Assert.Equal(200, panel.Dialog.Rect!.AnchoredPosition.Y, 1f);
    }

    [Fact]
    public void AHandBesideItsTargetFollowsItAndAPictureFillsTheLitArea()
    {
        var sprite = Resources.Load<Sprite>("icons/person");
        var panel = Show(new Vector2(100, 50), new Vector2(80),
            step => step with { HandPosition = new Vector3(100, -50, 0), TargetSprite = sprite, IsInFront = true });
        // The target moves after the panel has opened, so the hand must keep its distance: (100,
        // -50) plus (-30, 20) gives (70, -30).
        panel.Step.Target!.LocalPosition += new Vector3(-30, 20, 0);
        stage.App.Frames(2);
        var hand = panel.Hand.Finger.LocalPosition;
        Assert.Equal((70, -30), (MathF.Round(hand.X), MathF.Round(hand.Y)));
        Assert.True(panel.Owner.LocalPosition.Z < -800, "Models in the interface would cover it.");
        Assert.Equal((sprite, true), (panel.Spotlight.Picture.Sprite, panel.Spotlight.Picture.Owner.IsActive));
    }

    [Fact]
    public void ATargetOutsideTheWindowIsNotPointedAt()
    {
        // Half the window is 640 high, so a target at 900 lies outside it.
        var panel = Show(new Vector2(0, 900), new Vector2(80), step => step);
        Assert.Equal((false, false), (panel.Hand.Finger.ActiveSelf, panel.Spotlight.Hole.Owner.ActiveSelf));
        // With nothing to point at, a tap in the middle has to end the step, or the player would
        // be stuck.
        stage.Hand.Click(new Vector2(360, 640));
        Assert.False(stage.Panels.IsOpenPanel(GameState.GuideForcePanel));
    }

    /// <param name="place">The middle of the target, from the middle of the window.</param>
    private GuideForcePanel Show(Vector2 place, Vector2 size, Func<GuideStep, GuideStep> change)
    {
        // The settings panel has to be open first, because its parent becomes the parent of the
        // target.
        stage.Panels.ShowUI(GameState.Setting);
        var target = new SceneObject("Target", stage.Panels.GetObjByGameState(GameState.Setting)!.Parent!).Add<Image>();
        (target.Rect!.AnchoredPosition, target.Rect.SizeDelta) = (place, size);
        var step = new GuideStep(GuideModuleKeys.ExchangeCharacter, 0, null) { Target = target.Owner, Message = "Tap here." };
        GuideMgr.Instance.Show(GameState.GuideForcePanel, UIGroup.SECOND, change(step));
        stage.App.Frames(3);
        return stage.App.World.FindComponent<GuideForcePanel>()!;
    }
}
