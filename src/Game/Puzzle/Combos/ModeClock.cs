namespace Brenvale.Game.Puzzle;

/// <summary>The clock of a mode of play. It tells the time left about once a second, and rests after tips.</summary>
internal sealed class ModeClock
{
    private float elapsed;
    private float sinceTick;
    private float rest;

    public void Restart() => (elapsed, sinceTick) = (0, 0);

    public void Rest(float seconds) => rest = seconds;

    /// <summary>True when another second is over.</summary>
    public bool Ticks(float seconds, float length, out float left)
    {
        left = length - elapsed;
        if (rest > 0)
        {
            rest -= seconds;
            return false;
        }

        sinceTick += seconds;
        if (sinceTick < 1) return false;
        (elapsed, sinceTick) = (elapsed + sinceTick, 0);
        left = length - elapsed;
        return true;
    }
}
