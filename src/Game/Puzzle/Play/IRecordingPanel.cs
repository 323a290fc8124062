namespace Brenvale.Game.Puzzle;

/// <summary>The developers' panel that steers automatic assembly while a video of the game is recorded.</summary>
public interface IRecordingPanel
{
    /// <summary>The next piece flies to its slot, not beside it.</summary>
    bool GetIsRight();

    /// <summary>The panel decides about the next step.</summary>
    bool GetIsSuCai();

    void HandleNextStep();
}
