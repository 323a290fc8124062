namespace Brenvale.Game.Player;

/// <summary>An activity that keeps its stages in the player's save and gives its whole kit to those who finish it.</summary>
public interface IStagedActivity : IKitActivity
{
    bool IsFinished();

    /// <summary>Reads its state from the save that has just been loaded.</summary>
    void ResetDataFromServer();
}
