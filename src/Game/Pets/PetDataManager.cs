using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The player's pets.</summary>
public sealed class PetDataManager : InnerSingleton<PetDataManager>
{
    [Pending("pets")]
    public Sprite? GetGuidePetSprite() => null;

    [Pending("pets")]
    public void ClearSimplePetDatas()
    {
    }

    [Pending("pets")]
    public void UpdatePetDataFromServer(List<PetUnlockData> pets)
    {
    }
}
