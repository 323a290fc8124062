namespace Brenvale.Protocol;

/// <summary>Claims what is in a paid pack.</summary>
/// <param name="roomId">The room for which it was bought.</param>
public sealed record ChampionshipsSaleGiftRewardReq(
    int activityId, long roomId, int payProductEnum, List<ChampionshipsUnlockModel> unlockModeList) : ChampionshipsReq(activityId);
