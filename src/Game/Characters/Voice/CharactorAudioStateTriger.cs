using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>Starts a voice clip with its state, and stops all voices when the state is left.</summary>
public sealed class CharactorAudioStateTriger : StateBehaviour
{
    public int audioId;
    public float delayTime;

    private static readonly AppLocal<Signal<CharactorAudioEventData>> started = new(() => new());
    private static readonly AppLocal<Signal> stopped = new(() => new());

    /// <summary>Every model that can be heard plays the voice.</summary>
    public static Signal<CharactorAudioEventData> Started => started.Value;

    public static Signal Stopped => stopped.Value;

    public override void OnEnter(Animator animator) =>
        Started.Raise(new(audioId, delayTime));

    public override void OnExit(Animator animator) => Stopped.Raise();
}
