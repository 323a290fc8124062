using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Critically damped smoothing toward a target; the caller keeps the velocity.</summary>
public static class Smooth
{
    public static float Damp(float now, float target, ref float speed, float time, float frameTime)
    {
        var omega = 2 / MathF.Max(time, 0.0001f);
        var decay = Decay(omega * frameTime);
        var gap = now - target;
        var push = (speed + omega * gap) * frameTime;
        speed = (speed - omega * push) * decay;
        var next = target + (gap + push) * decay;
        if (target - now > 0 != next > target) return next;

        speed = 0;
        return target;
    }

    public static Vector3 Damp(Vector3 now, Vector3 target, ref Vector3 speed, float time, float frameTime)
    {
        var omega = 2 / MathF.Max(time, 0.0001f);
        var decay = Decay(omega * frameTime);
        var gap = now - target;
        var push = (speed + omega * gap) * frameTime;
        speed = (speed - omega * push) * decay;
        var next = target + (gap + push) * decay;
        if (Vector3.Dot(target - now, next - target) <= 0) return next;

        speed = Vector3.Zero;
        return target;
    }

    private static float Decay(float x) => 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
}
