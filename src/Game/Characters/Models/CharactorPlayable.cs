using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>When its state begins, hides a character of the scene while it is locked, else shows the chosen form.</summary>
public sealed class CharactorPlayable : StateBehaviour
{
    /// <summary>The name of the character's object below the animator, such as "LILI_show".</summary>
    public string m_Charactor = "";

    public override void OnEnter(Animator animator)
    {
        if (animator.Owner.FindDeep(m_Charactor) is { } model) CharacterModel.ShowIfOwned(model, CharacterEnum.None);
    }
}
