using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>Starts a voice clip with its state, and stops all voices when the state is left.</summary>
public sealed class CharactorAudioStateTriger : StateBehaviour
{
    public int audioId;
    public float delayTime;

    public override void OnEnter(Animator animator) =>
        GameApp.Event.DispatchNow(LocalMessageName.CC_Charactor_Audio_Start_Play, new CharactorAudioEventData(audioId, delayTime));

    public override void OnExit(Animator animator) => GameApp.Event.DispatchNow(LocalMessageName.CC_Charactor_Audio_Stop_Play);
}
