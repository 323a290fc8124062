using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>On a character that is part of a level's scene: hides it while locked, else shows the chosen form.</summary>
public sealed class CharactorShowController : Component
{
    /// <summary>Holds unless the object's name, such as "LILI_show", says otherwise.</summary>
    public CharacterEnum charactorId = CharacterEnum.FLOWERFAIRY;

    protected override void OnStart()
    {
        charactorId = CharacterModel.ShowIfOwned(Owner, charactorId);
        CharacterModel.ApplySoundSetting(Owner);
    }
}
