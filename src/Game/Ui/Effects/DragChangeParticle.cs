using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Raises a particle effect's emission rate with the speed of a drag.</summary>
public sealed class DragChangeParticle : Component
{
    private float startOverTime;

    /// <summary>The effect; that of the object itself if not given.</summary>
    public ParticleEffect? ParticleSystem { get; set; }

    /// <summary>The emission added per dragged pixel.</summary>
    public float DisplaySpeed = 1;

    /// <summary>The highest emission rate, per second.</summary>
    public float MaxRateOverTime = 30;

    /// <summary>Called by name by the recogniser.</summary>
    public void OnDrag(Gesture gesture)
    {
        if (!IsRunning || ParticleSystem == null) return;
        ParticleSystem.Rate = gesture.Phase == GesturePhase.Ended
            ? startOverTime
            : MaxRateOverTime * MathF.Min(gesture.Movement.Length() * DisplaySpeed, 1);
    }

    protected override void OnCreated()
    {
        if (ParticleSystem == null) ParticleSystem = Get<ParticleEffect>();
        startOverTime = ParticleSystem.OrNone()?.Rate ?? 0;
        if (!Owner.GetAll<DragRecogniser>().Any(own => own.Message == nameof(OnDrag))) Owner.Add<DragRecogniser>();
    }

    protected override void OnDisabled()
    {
        if (ParticleSystem != null) ParticleSystem.Rate = startOverTime;
    }
}
