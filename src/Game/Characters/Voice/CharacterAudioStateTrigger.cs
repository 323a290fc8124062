using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>Starts a voice clip with its state, and stops all voices when the state is left.</summary>
public sealed class CharacterAudioStateTrigger : StateBehaviour
{
    public int AudioId;
    public float DelayTime;

    private static readonly AppLocal<Signal<CharacterAudioEventData>> started = new(() => new());
    private static readonly AppLocal<Signal> stopped = new(() => new());

    /// <summary>Every model that can be heard plays the voice.</summary>
    public static Signal<CharacterAudioEventData> Started => started.Value;

    public static Signal Stopped => stopped.Value;

    public override void OnEnter(Animator animator) =>
        Started.Raise(new(AudioId, DelayTime));

    public override void OnExit(Animator animator) => Stopped.Raise();
}
