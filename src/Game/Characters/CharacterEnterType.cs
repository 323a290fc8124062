namespace Brenvale.Game.Characters;

/// <summary>The tabs of the characters screen; each tag lists the characters with that main property.</summary>
public enum CharacterEnterType
{
    NONE = -1,
    CharactorAll = 0,
    CharactorTag1 = 1,
    CharactorTag2 = 2,
    CharactorTag3 = 3,
    CharactorTag4 = 4,
    CharactorTag5 = 5,
    CharactorTag6 = 6,
}
