using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Raises a particle effect's emission rate with the speed of a drag.</summary>
public sealed class DragChanageParticle : Component
{
    private float startOverTime;

    /// <summary>The effect; that of the object itself if not given.</summary>
    public ParticleEffect? particleSystem { get; set; }

    /// <summary>The emission added per dragged pixel.</summary>
    public float dissplaySeep = 1;

    /// <summary>The highest emission rate, per second.</summary>
    public float maxRateOverTime = 30;

    /// <summary>Called by name by the recogniser.</summary>
    public void OnDrag(Gesture gesture)
    {
        if (!IsRunning || particleSystem == null) return;
        particleSystem.Rate = gesture.Phase == GesturePhase.Ended
            ? startOverTime
            : maxRateOverTime * MathF.Min(gesture.Movement.Length() * dissplaySeep, 1);
    }

    protected override void OnCreated()
    {
        if (particleSystem == null) particleSystem = Get<ParticleEffect>();
        startOverTime = particleSystem.OrNone()?.Rate ?? 0;
        if (!Owner.GetAll<DragRecogniser>().Any(own => own.Message == nameof(OnDrag))) Owner.Add<DragRecogniser>();
    }

    protected override void OnDisabled()
    {
        if (particleSystem != null) particleSystem.Rate = startOverTime;
    }
}
