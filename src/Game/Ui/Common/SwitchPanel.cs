/*
 * Runs one cover-and-clear sequence: OnStart fades the image to the first colour, then
 * FadeInFinish tells the puzzle manager that the screen is covered and fades to the second colour,
 * after which the panel hides itself. InitData has to come before OnStart, which reads the fields
 * to begin the first fade.
 */
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ui;

/// <summary>Covers the screen with a colour while a level changes behind it, and clears it again.</summary>
public sealed class SwitchPanel : Component
{
    private SwitchStatus status;
    private Color fadeInColor = Color.White;
    private Color fadeOutColor = Color.White.WithAlpha(0);
    private float fadeInTime = 0.5f;
    private float fadeOutTime = 0.5f;
    private float delay = 2;
    private Ease easeIn = Ease.Linear;
    private Ease easeOut = Ease.Linear;

    /// <param name="fdelay">How long the colour stays.</param>
    public void InitData(
        SwitchStatus switchstatus,
        Color fadeInCor,
        Color fadeOutCor,
        float inTime = 0.5f,
        float outTime = 0.5f,
        float fdelay = 0.5f,
        Ease EaseIn = Ease.Linear,
        Ease EaseOut = Ease.Linear)
    {
        status = switchstatus;
        fadeInColor = fadeInCor;
        fadeOutColor = fadeOutCor;
        fadeInTime = inTime;
        fadeOutTime = outTime;
        delay = fdelay;
        easeIn = EaseIn;
        easeOut = EaseOut;
    }

    protected override void OnStart()
    {
        if (Get<Image>() is { } cover) Animate.Color(cover, fadeInColor, fadeInTime).Ease(easeIn).OnDone(() => FadeInFinish(cover));
    }

    private void FadeInFinish(Image cover)
    {
        // The delay keeps the colour in place while the level changes. With InitData's default
        // times, the cover is complete after 0.5 s, begins to clear at 1 s and is hidden at 1.5 s.
        Animate.Color(cover, fadeOutColor, fadeOutTime).Ease(easeOut).Delay(delay)
            .OnDone(() => UIManager.Instance.HideUI(GameState.SwitchUI));
        PuzzleManager.Instance.OnScreenCovered(status);
    }
}
