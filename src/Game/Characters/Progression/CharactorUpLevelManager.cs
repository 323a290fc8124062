namespace Brenvale.Game.Characters;

/// <summary>The limit that a character's kit puts on its stars. There is none.</summary>
public sealed class CharactorUpLevelManager : InnerSingleton<CharactorUpLevelManager>
{
    public bool IsHaveUpLevelLimit(int level) => false;

    public bool IsCharactorCanStarUpLevel(int kitId, int level) => true;
}
