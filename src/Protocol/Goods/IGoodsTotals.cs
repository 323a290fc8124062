namespace Brenvale.Protocol;

/// <summary>
/// A reply that tells the player's new counts of goods. The game takes them over before the sender's callback runs, so nobody adds a gain
/// to them again.
/// </summary>
public interface IGoodsTotals
{
    List<CBagItem> changeItemList { get; }
}
