using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>Turns a lucky wheel clockwise: up to speed, then ever slower until a sector stands under the pointer.</summary>
public sealed class TurntableSpin : Component
{
    public const float SectorAngle = 45;

    private const float LightSeconds = 0.15f;
    private const float WholeTurn = 360;

    /// <summary>The top speed in degrees a second.</summary>
    public float Velocity = 700;
    public float AccelerateTime = 1;
    public SceneObject Node = null!;

    /// <summary>The lamps on the rim, which run around while the wheel turns.</summary>
    public List<SceneObject> LightingObjs = [];

    private float angle;
    private float lightTime;
    private int lightIndex;

    public bool IsSpinning { get; private set; }

    /// <param name="position">The sector that wins, counted against the direction of the turn.</param>
    public void Spin(int position, Action onStopped)
    {
        IsSpinning = true;
        LevelSounds.Play("wheel");
        StartRoutine(Turn((position + 0.5f) * SectorAngle, onStopped));
    }

    protected override void OnFrame()
    {
        if (!IsSpinning) return;
        lightTime += App.Current.Clock.FrameTime;
        if (lightTime < LightSeconds) return;
        lightTime = 0;
        LightingObjs[lightIndex].SetActive(false);
        lightIndex = (lightIndex + 1) % LightingObjs.Count;
        LightingObjs[lightIndex].SetActive(true);
    }

    private IEnumerator Turn(float target, Action onStopped)
    {
        for (var time = 0f; time < AccelerateTime;)
        {
            var frame = App.Current.Clock.FrameTime;
            time += frame;
            Turn(angle + Velocity * frame * Math.Min(time / AccelerateTime, 1));
            yield return null;
        }

        // The way that is left begins at full speed and ends without any: three times its length over the speed.
        angle %= WholeTurn;
        var way = 2 * WholeTurn + (target - angle + WholeTurn) % WholeTurn;
        yield return Animate.Float(this, () => angle, Turn, angle + way, 3 * way / Velocity).Ease(Ease.OutCubic);

        IsSpinning = false;
        LightingObjs[lightIndex].SetActive(false);
        LevelSounds.Play("wheel_stop");
        onStopped();
    }

    private void Turn(float degrees)
    {
        angle = degrees;
        Node.LocalAngles = new Vector3(0, 0, -degrees);
    }
}
