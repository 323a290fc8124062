using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>What tells the two editions of the puzzle models apart.</summary>
/// <param name="Id">Its row, and the end of its stored keys.</param>
/// <param name="EditionBefore">The edition whose leftover pieces this one pays out.</param>
/// <param name="IsReleased">The answer of the release that makes this edition the present one.</param>
internal sealed record PuzzleModelRules(
    int Id, int EditionBefore, bool IsReleased, ActivityOpenStateType OpenState, OverallActivityType Kind, VipEnterType Vip)
{
    /// <summary>How the models of its kit are won.</summary>
    public required PlayMode KitMode { get; init; }

    public required ActRankListType RankList { get; init; }

    /// <summary>Its place among the activities that claim a kit.</summary>
    public required int KitPlace { get; init; }

    /// <summary>Greets the player once a day.</summary>
    public required GameState Poster { get; init; }

    public required string PosterKey { get; init; }

    /// <summary>How its tickets look while they fly to their counter.</summary>
    public required CommonAnimationType Tickets { get; init; }

    /// <summary>How its pieces look while they fly to their counter.</summary>
    public required CommonAnimationType Pieces { get; init; }

    /// <summary>Sells the way into a jigsaw for diamonds.</summary>
    public required GameState DiamondEntry { get; init; }

    /// <summary>Sells the way into a jigsaw for coins.</summary>
    public required GameState CoinEntry { get; init; }

    /// <summary>Pays the pieces that are left after the last model.</summary>
    public required GameState Leftovers { get; init; }

    /// <summary>Pays the pieces of the edition before.</summary>
    public required GameState OldPieces { get; init; }

    /// <summary>The business type of the entries for diamonds.</summary>
    public required int PaymentScene { get; init; }
}
