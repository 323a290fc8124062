namespace Brenvale.Game.Tower;

/// <summary>The rank lists of activities whose kits carry a sign with the player's place.</summary>
public interface IKitRankList
{
    /// <summary>The stored key of the player's place, before the list's identifier.</summary>
    string MyRankListMyRank { get; }

    bool GetCanShowMyRankOnKit(Kit kit);

    /// <summary>Empty when the kit belongs to no activity with a rank list.</summary>
    string GetActivityIdByKit(Kit kit);

    int GetRankListIdentifierID(int activityId);

    void OpenRankList(int start, int count, Kit kit);

    bool CheckLastActivityOnSettlement(Kit kit);

    bool IsMyRankSettlementCompletion(Kit kit);
}
