namespace Brenvale.Game.SecondWorld;

/// <summary>What characters are chosen for.</summary>
public enum GetCharacterListType
{
    Default = 0,
    Tower = 1,
    Championships = 2,
}
