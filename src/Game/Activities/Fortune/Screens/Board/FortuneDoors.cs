/*
 * Slides both doors apart or together, and the returned routine ends when they have stopped.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The doors of the lift.</summary>
public sealed class FortuneDoors : Component
{
    private const float Seconds = 0.45f;

    public UiRect Left = null!;
    public UiRect Right = null!;

    public IEnumerator Open()
    {
        // Open is no iterator itself, so the sound plays at the call, while the doors move once
        // the routine is run.
        HomeUi.PlaySound("fortune_elevatoropen");
        return Move(Left.Width);
    }

    public IEnumerator Close() => Move(0);

    /// <param name="way">How far each door stands from the middle.</param>
    private IEnumerator Move(float way)
    {
        // Only the right door is waited for; the left has the same duration and ends with it.
        Animate.Place(Left, new Vector2(-way, 0), Seconds).Ease(Ease.InOutSine);
        yield return Animate.Place(Right, new Vector2(way, 0), Seconds).Ease(Ease.InOutSine);
    }
}
