namespace Brenvale.Game.Pets;

/// <summary>Where the pet island leads right after it opens.</summary>
public enum HomeJumpToScene
{
    None = 0,
    AllPet = 1,
    AllBuild = 2,
    Build = 3,
}
