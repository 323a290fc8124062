/*
 * Compares a score with the recommended one; colour and mark switch at once, while the number and
 * the bar run to their new values.
 */
using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>What the chosen characters are worth, beside what the level recommends.</summary>
public sealed class ScoreLine : Component
{
    private const float Seconds = 0.35f;

    public Text BuildScoreValText = null!;
    public Text RecommendScoreValText = null!;
    public Image Fill = null!;
    public SceneObject Reached = null!;
    public Color Good;
    public Color Bad;

    private int shown;

    public void Show(int score, int recommended)
    {
        var isEnough = score >= recommended;
        RecommendScoreValText.Text = Texts.Number(recommended);
        BuildScoreValText.Color = isEnough ? Good : Bad;
        Reached.SetActive(isEnough);
        // Stopped first, so that two animations don't write to the same target. The new one goes
        // on from the number last drawn, which shown holds.
        Animate.Kill(BuildScoreValText);
        Animate.Kill(Fill);
        Animate.Int(BuildScoreValText, () => shown, value => BuildScoreValText.Text = Texts.Number(shown = value), score, Seconds);
        // 250 of 500 fills half, 600 of 500 stops at 1, and a recommendation of 0 fills the bar
        // without dividing.
        Animate.Float(Fill, () => Fill.FillAmount, value => Fill.FillAmount = value,
            recommended > 0 ? Math.Min((float)score / recommended, 1) : 1, Seconds);
    }
}
