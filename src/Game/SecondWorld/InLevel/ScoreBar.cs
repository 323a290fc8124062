using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>A bar towards one or more scores. The star at each of them lights up when it is reached.</summary>
public sealed class ScoreBar : Component
{
    private const float Seconds = 0.5f;

    public Image Fill = null!;

    /// <summary>Each star's lit picture, from the first score to the last.</summary>
    public List<SceneObject> Stars = [];

    private List<int> goals = [];

    /// <summary>Where the first goal stands; the others share the rest evenly.</summary>
    private float FirstPlace => goals.Count > 1 ? 0.5f : 1;

    public void Init(List<int> goals, int score)
    {
        this.goals = goals;
        Fill.FillAmount = ShareOf(score);
        LightStars(score);
    }

    public void Show(int score)
    {
        Animate.Kill(Fill);
        Animate.Float(Fill, () => Fill.FillAmount, value => Fill.FillAmount = value, ShareOf(score), Seconds).Ease(Ease.Linear);
        LightStars(score);
    }

    private void LightStars(int score)
    {
        for (var i = 0; i < Stars.Count; i++) Stars[i].SetActive(i < goals.Count && score >= goals[i]);
    }

    private float ShareOf(int score)
    {
        var (from, place) = (0, 0f);
        for (var i = 0; i < goals.Count; i++)
        {
            var next = i == 0 ? FirstPlace : place + (1 - FirstPlace) / (goals.Count - 1);
            if (score < goals[i]) return place + (next - place) * (score - from) / (goals[i] - from);
            (from, place) = (goals[i], next);
        }

        return goals.Count > 0 ? 1 : 0;
    }
}
