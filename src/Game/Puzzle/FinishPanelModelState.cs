namespace Brenvale.Game.Puzzle;

/// <summary>How a finished model is shown.</summary>
public enum FinishPanelModelState
{
    None = 0,
    Operation = 1, // as it was assembled
    AutoShow = 2, // with its own cameras and timelines
    ManualShow = 3, // the player turns it
}
