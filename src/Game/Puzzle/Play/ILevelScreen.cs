using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>What the puzzle logic needs from the level screen.</summary>
public interface ILevelScreen
{
    /// <summary>Takes a restored piece out of the tray.</summary>
    /// <param name="stage">The index of its stage; -1 when the tray has no such piece.</param>
    SceneObject? TakeRestored(string assembleName, out int stage);

    /// <summary>Marks the groups that restored pieces have completed.</summary>
    void CompleteRestoredGroups();

    /// <summary>Puts the piece of an undone step back into the tray.</summary>
    void RestoreTrayItem(SceneObject item);
}
