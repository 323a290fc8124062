using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Queries the progress of animators.</summary>
public static class AnimationUtilities
{
    /// <summary>False before the first frame and after the end of a clip that does not loop.</summary>
    public static bool IsPlaying(Animator? animator)
    {
        if (animator == null) return false;
        var state = animator!.Current;
        return state.Time is > 0 and < 1 || (state.Time >= 1 && state.Loops);
    }

    /// <summary>
    /// Waits until a state has played for more than a part of its clip, then acts. The part may be above 1: time runs on after a
    /// clip's end. Nothing happens when the animator is destroyed before.
    /// </summary>
    public static IEnumerator YieldAniFinish(Animator ani, string aniName, Action? action, float targetTime)
    {
        yield return null;
        while (ani != null)
        {
            var state = ani!.Current;
            if (state.Name == aniName && state.Time > targetTime)
            {
                action?.Invoke();
                yield break;
            }

            yield return null;
        }
    }
}
