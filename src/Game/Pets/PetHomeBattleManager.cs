using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>The pass of the pet home.</summary>
public sealed class PetHomeBattleManager : InnerSingleton<PetHomeBattleManager>
{
    [Pending("pet home")]
    public void HandleBuyPetPassPackageSuccess(PayProductEnum product, bool isRestore)
    {
    }
}
