using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>One reward that the common reward panel shows.</summary>
/// <param name="boxRewardList">What is in it, if it is a box.</param>
public sealed record CommonRewardInfoData(
    CommonRewardInfoType itemType, int itemId, int itemNum, List<CBagItem>? boxRewardList = null, int newItemId = 0, int newNum = 0);
