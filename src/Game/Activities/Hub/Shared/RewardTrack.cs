using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>A row of rewards over a bar that fills with the player's points.</summary>
public sealed class RewardTrack : Component
{
    public RewardTrackStep Step = null!;

    public List<RewardTrackStep> Steps { get; private set; } = [];

    /// <param name="rewards">In the order of their points.</param>
    /// <param name="onTap">Gets the position of the tapped step.</param>
    public void Show(IReadOnlyList<TrackReward> rewards, int points, Action<int> onTap)
    {
        Steps = Step.ShowCopies(Enumerable.Range(0, rewards.Count), (step, i) =>
        {
            var from = i == 0 ? 0 : rewards[i - 1].Points;
            var fill = Math.Clamp((points - from) / (float)Math.Max(rewards[i].Points - from, 1), 0, 1);
            step.Owner.Name = $"Step{i}";
            step.Show(rewards[i], fill, () => onTap(i));
        });

        var states = rewards.Select(reward => reward.State).ToList();
        var next = states.Contains(TrackState.Reached) ? states.IndexOf(TrackState.Reached) : states.IndexOf(TrackState.Locked);
        ScrollTo(next < 0 ? rewards.Count - 1 : next);
    }

    public void ScrollTo(int position) => Owner.Get<ScrollView>()!.Centre(position, Steps.Count);
}
