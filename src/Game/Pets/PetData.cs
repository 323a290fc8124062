using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>One pet.</summary>
public sealed class PetData
{
    [Pending("pets")]
    public bool IsUnLock => false;

    [Pending("pets")]
    public int GetMannerCharacterId => 0;
}
