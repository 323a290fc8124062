using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>An event whose pieces are traded for the levels of its kit.</summary>
public interface IPuzzleModelEvent : IStagedActivity
{
    int currentHadItemPiecesCount { get; }

    /// <summary>The price of a level in pieces; 0 when it is not for trade.</summary>
    int GetKitLevelExchangePiecesNumber(PuzzleName level);

    void ChangeItemPiecesCount(int change, bool isSaved);

    bool IsExchangeAllKitLevel();

    /// <summary>Makes the event's stages that play this level ready.</summary>
    void ReadyLevel(PuzzleName level);
}
