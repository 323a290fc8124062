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
}
