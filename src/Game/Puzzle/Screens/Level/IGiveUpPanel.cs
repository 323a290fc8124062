namespace Brenvale.Game.Puzzle;

/// <summary>The screen on which a stair event or climb tower asks whether the player really gives a level up.</summary>
public interface IGiveUpPanel
{
    /// <param name="isOwnChoice">The player has pressed the exit button; the time has not run out.</param>
    void SetQuitState(bool isOwnChoice);
}
