using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>On the waiting state of a reveal's overlay: tells the overlay when the character's or the pet's model has loaded.</summary>
public sealed class CharacterLoadAnimation : StateBehaviour
{
    public override void OnStep(Animator animator)
    {
        if (!GetCharacterManager.Instance.TellIfLoaded()) GetPetManager.Instance.TellIfLoaded();
    }
}
