namespace Brenvale.Game.Player;

/// <summary>An activity in which the player wins the levels of a kit.</summary>
public interface IKitActivity
{
    DateTime StartDate { get; }

    /// <summary>Whether the activity runs for a kit; none asks about the activity as a whole.</summary>
    bool IsActivated(Kit kit = Kit.None);

    bool IsEnd(Kit kit = Kit.None);

    /// <summary>0 when it has no kit.</summary>
    int GetLevelKitId();

    int GetActivityThemeId();
}
