using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Covers the screen while something large is loaded.</summary>
public sealed class LoadingPanel : Component
{
    private const float QuickAnswer = 0.4f;
    private const float FadeTime = 0.2f;

    public Text LoadingTxt = null!;

    /// <summary>Keeps taking the touches, while the screen below stays in sight.</summary>
    public void TurnInvisible() => Get<PanelGroup>()!.Alpha = 0;

    /// <summary>For requests: takes the touches at once, but is seen only if the answer is slow.</summary>
    public void AppearLate()
    {
        TurnInvisible();
        Animate.Fade(Get<PanelGroup>()!, 1, FadeTime).Delay(QuickAnswer).Unscaled();
    }
}
