using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The boxes that appear on the island while the pass runs.</summary>
public sealed partial class PetHomeManager
{
    /// <summary>A box stands on the island.</summary>
    public bool IsBoxThere => record.Value is { randomGiftStatus: > 0 } && PetHomeBattleManager.Instance.IsActivated();

    /// <summary>What a box costs in coins.</summary>
    public int GetBoxCoinNum() => record.Value?.gold ?? 0;

    /// <summary>The boxes that are left today, and those of a day.</summary>
    public (int Left, int Most) GetBoxMaxAndLeftTime() =>
        record.Value is { } home ? (home.surplusGiftSum, home.totalGiftSum) : default;

    /// <param name="way">How the player pays: one of the constants of <see cref="GetPetHomeRadBoxReq"/>.</param>
    /// <param name="then">Tells the player how it went.</param>
    public void RequestGetRandomBox(int way, Action<NetReply<GetPetHomeRadBoxResData>> then) => Change(
        NetMessageId.PETHOME_GET_RANDOM_BOX, new GetPetHomeRadBoxReq(PetHomeBattleManager.Instance.ActivityId, way), then, (home, box) =>
        {
            (home.totalGiftSum, home.surplusGiftSum, home.surplusTime) = (box.totalGiftSum, box.surplusGiftSum, box.surplusTime);
            home.randomGiftStatus = box.randomGiftStatus;
            WaitForBox();
            SmallHouseManager.Instance.UpdateHouseBuildAndGroundState(box.roomModeList, box.roomGroundList);
            if (box.awardList.Count > 0) PassReports.BoxOpened(box.totalGiftSum - box.surplusGiftSum);
        });

    /// <summary>Asks for the home when it does not know yet that a box has appeared.</summary>
    internal void FetchNewBox()
    {
        if (IsFunctionUnlock() && record.Value is { randomGiftStatus: 0 }) LoadDataFromServer();
    }

    /// <summary>
    /// Asks for the home again when the next box is due. Call it only when the server has just told the time left, which counts from then.
    /// </summary>
    private void WaitForBox()
    {
        CancelCalls(LoadDataFromServer);
        if (record.Value is { randomGiftStatus: 0, surplusTime: > 0 and var seconds }) CallLater(LoadDataFromServer, seconds + 1);
    }
}
