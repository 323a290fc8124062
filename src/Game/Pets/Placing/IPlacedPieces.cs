namespace Brenvale.Game.Pets;

/// <summary>What stands in the small house, or on the island, as the list of placed things shows it.</summary>
public interface IPlacedPieces
{
    int UsedSpace { get; }

    int WholeSpace { get; }

    /// <summary>Each kind of thing once.</summary>
    List<HouseModelBase> List();

    int CountOf(HouseModelBase model);

    /// <summary>Puts all copies of a kind away; calls back with a result code, or null without an answer.</summary>
    void PutAway(HouseModelBase model, Action<int?> then);

    void PutAllAway(Action<int?> then);
}
