using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Shows on which side of a strip more pieces lie, and scrolls there.</summary>
public sealed class TrayArrows : Component
{
    // Less than this of a piece is hidden by the strip's padding alone.
    private const float Slack = 24;
    private const float PageShare = 0.7f;
    private const float PageSeconds = 0.35f;

    public SceneObject MoreLeft = null!;
    public SceneObject MoreRight = null!;

    private ScrollView Strip => Get<ScrollView>()!;

    private float Hidden => MathF.Max(0, Strip.Content!.Width - Strip.Viewport!.Width);

    private float Scrolled => -Strip.Content!.AnchoredPosition.X;

    protected override void OnLateFrame()
    {
        MoreLeft.SetActive(Strip.Enabled && Scrolled > Slack);
        MoreRight.SetActive(Strip.Enabled && Hidden - Scrolled > Slack);
    }

    private void Page(int side)
    {
        var content = Strip.Content!;
        var to = Math.Clamp(Scrolled + side * PageShare * Strip.Viewport!.Width, 0, Hidden);
        Strip.Stop();
        Animate.Kill(content);
        Animate.Place(content, content.AnchoredPosition with { X = -to }, PageSeconds);
    }
}
