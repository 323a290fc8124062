namespace Brenvale.Protocol;

/// <summary>What every reply of the star challenge tells.</summary>
public class ChallengeStarState : IGoodsTotals
{
    public const int Id = 4;

    public int activityId = Id;
    public int openState;

    /// <summary>The seconds for which the player can still build today. During a level, only those that the request has granted.</summary>
    public int todayResTime;

    /// <summary>Rewarded videos for more time that are left today.</summary>
    public int watchVideoResTimes;

    /// <summary>Card packs at the lower price that are left in this round.</summary>
    public int cardSaleResTimes;

    /// <summary>1 while there is time to play.</summary>
    public int timeRedPoint;

    /// <summary>1 while a task can be claimed.</summary>
    public int taskRedPoint;

    /// <summary>New counts of goods.</summary>
    public List<CBagItem> bagItemList = [];

    List<CBagItem> IGoodsTotals.changeItemList => bagItemList;
}
