using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// The time between two levels, which the player spends on the home screens. After one guide, offer or other pop-up, further guides and
/// offers wait for the next visit.
/// </summary>
public static class HomeVisit
{
    private static readonly AppLocal<bool> followsLevel = new();
    private static readonly AppLocal<bool> isGreeted = new();

    /// <summary>Whether something has greeted the player since the last level.</summary>
    public static bool IsGreeted => isGreeted.Value;

    /// <summary>Offers come only to a player who has played since the start of the game.</summary>
    public static bool HasRoomForOffer => followsLevel.Value && !isGreeted.Value;

    /// <summary>The player has left a level.</summary>
    public static void Begin()
    {
        followsLevel.Value = true;
        isGreeted.Value = false;
    }

    /// <summary>A new day begins like a new start of the game.</summary>
    public static void BeginDay() => followsLevel.Value = isGreeted.Value = false;

    public static void NoteGreeting() => isGreeted.Value = true;
}
