namespace Brenvale.Game.Characters;

/// <summary>The status of the activity that gives a character.</summary>
/// <param name="TipId">What to tell while it is neither running nor over; 0 for nothing.</param>
internal readonly record struct WayStatus(bool IsEnded, bool IsRunning, int TipId = 0)
{
    /// <summary>The way leads to something else now.</summary>
    public static WayStatus Gone { get; } = new(IsEnded: true, IsRunning: false, TextId.CharacterSourceLocked);

    public static WayStatus While(bool isRunning, int tipId = 0) => new(!isRunning, isRunning, tipId);
}
