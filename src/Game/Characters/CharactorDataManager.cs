using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>The characters that the player has.</summary>
[Pending("characters")]
public sealed class CharactorDataManager : InnerSingleton<CharactorDataManager>
{
    public int UnLockCharactorCount => 0;
}
