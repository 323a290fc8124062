using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>The characters that the player has.</summary>
public sealed class CharactorDataManager : InnerSingleton<CharactorDataManager>
{
    [Pending("characters")]
    public int UnLockCharactorCount => 0;
}
