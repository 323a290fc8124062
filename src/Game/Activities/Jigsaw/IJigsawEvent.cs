using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>
/// An activity with jigsaws; one derived from <see cref="OverAllActivityBase"/> has all but <see cref="HoldsJigsaw"/> already. It
/// starts them by <see cref="JigsawPuzzleManager.StartLevel"/> and hears of them by that manager's signals.
/// </summary>
public interface IJigsawEvent
{
    /// <summary>Its tab, to which the player returns.</summary>
    OverallActivityType Kind { get; }

    bool IsOverAllActivated();

    bool IsOverAllFinished();

    /// <summary>No two events hold the same jigsaw.</summary>
    bool HoldsJigsaw(JigsawPuzzleEnumName jigsaw);
}
