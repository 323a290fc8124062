/*
 * Shows a cost, such as -3 for a count of 3, that rises and fades for one second. The object is
 * then hidden and put back in its place before onGone runs, so it can fly again.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What a step has cost: it rises from its place and fades.</summary>
public sealed class SpentToast : Component
{
    private const float Seconds = 1;
    private const float Height = 180;

    public Text Count = null!;

    internal void Fly(int count, Action? onGone = null)
    {
        // The place to return to is read here, so the object must be at rest when a flight begins.
        var (group, home) = (Get<PanelGroup>()!, Owner.LocalPosition);
        Count.Text = $"-{count}";
        Owner.SetActive(true);
        group.Alpha = 1;
        Animate.Fade(group, 0, Seconds).Ease(Ease.InCubic);
        Animate.LocalY(Owner, home.Y + Height, Seconds).Ease(Ease.OutCubic).OnDone(() =>
        {
            Owner.SetActive(false);
            Owner.LocalPosition = home;
            onGone?.Invoke();
        });
    }
}
