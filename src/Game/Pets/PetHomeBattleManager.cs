using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>The pass of the pet home.</summary>
public sealed class PetHomeBattleManager : InnerSingleton<PetHomeBattleManager>
{
    /// <summary>The running season's pet; none between seasons.</summary>
    [Pending("pet home")]
    public PetEnum GetPetId() => PetEnum.None;

    /// <summary>Runs when a notice over the season's rewards is closed.</summary>
    [Pending("pet home")]
    public Action? OnTokenRewardPanelCloseAction;

    [Pending("pet home")]
    public void HandleBuyPetPassPackageSuccess(PayProductEnum product, bool isRestore)
    {
    }
}
