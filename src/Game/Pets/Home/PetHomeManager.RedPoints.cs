using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>What waits on the island.</summary>
public sealed partial class PetHomeManager
{
    private static List<PetData> Pets => PetDataManager.Instance.GetAllPetDatas();

    /// <summary>The island opens when the player has got far enough.</summary>
    public bool IsFunctionUnlock() => GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.PetHome);

    /// <summary>Some pet has found all that its place gives today.</summary>
    public bool IsHavePetTokenCanReceiveAndReachMax() =>
        GetAllPetPoints().Exists(point => !point.IsFree() && point.rewardToken > 0 && !point.HasTime());

    /// <summary>A pet can be unlocked, is new, or could take a free place.</summary>
    public bool IsShowPetRedPoint() => Pets.Exists(pet => pet.IsCanUnlock || pet.IsNew)
        || (GetFreePoint() is { } point && point.HasTime() && PetDataManager.Instance.GetCanInvitePetDatas().Count > 0);

    public bool IsHavePetCanInteractive() => Pets.Exists(pet => pet.IsCanTriggerPop);

    /// <summary>Something for the island is new. What can only be made has its dot inside the build screen.</summary>
    public bool IsShowRedPointInBuild() =>
        IsShowSkyRedPoint() || GetIsShowBuildRedPoint() || IsHaveDecorateNewTag();

    /// <summary>For the way to the island.</summary>
    public bool IsShowRedPointOnEntrance() => IsFunctionUnlock() && (IsPrizeWaiting() || IsShowPetRedPoint()
        || IsShowRedPointInBuild() || IsHavePetCanInteractive() || SmallHouseManager.Instance.IsShowRedPoint());

    public bool IsPrizeWaiting() => IsHavePetTokenCanReceiveAndReachMax() || IsBoxThere;
}
