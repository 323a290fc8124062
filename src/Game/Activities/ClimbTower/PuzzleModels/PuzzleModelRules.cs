using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What tells the two editions of the puzzle models apart.</summary>
/// <param name="Id">Its row, and the end of its stored keys.</param>
/// <param name="EditionBefore">The edition whose leftover pieces this one pays out.</param>
/// <param name="IsReleased">The answer of the release that makes this edition the present one.</param>
internal sealed record PuzzleModelRules(
    int Id, int EditionBefore, bool IsReleased, ActivityOpenStateType OpenState, OverallActivityType Kind, VipEnterType Vip)
{
    /// <summary>Greets the player once a day.</summary>
    public required GameState Poster { get; init; }

    public required string PosterKey { get; init; }

    /// <summary>How its pieces look while they fly to their counter.</summary>
    public required CommonAnimationType Pieces { get; init; }
}
