namespace Brenvale.Protocol;

/// <summary>A step of the token rewards.</summary>
/// <param name="exchageNum">The tokens that reach it.</param>
/// <param name="tokenRewardList">What its claim has given, with the boxes opened.</param>
/// <param name="rewardItemList">What it gives.</param>
public sealed record ChampionshipsTokenTaskData(
    int id, ChampShipTokenTaskStatus status, int exchageNum, ChampionshipsAutoRewardData tokenRewardList, List<CBagItem> rewardItemList);
