using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;
using static Brenvale.Game.Ui.GameState;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The screens of a climb tower. Those of its levels are in <see cref="Puzzle.ActivityRoute"/>.</summary>
internal sealed record StairScreens
{
    private static readonly StairScreens fragment = new()
    {
        Board = ClimbTowerFramentChallengePanel,
        Poster = ClimbTowerFramentPublicityPanel,
        Help = ClimbTowerFramentHelpPanel,
        Props = ClimbTowerFramentBuyTimePropsPanel,
        Diamonds = ClimbTowerFramentBuyDiamondPanel,
        Kit = ClimbTowerFramentBuyGiftPanel,
        Tickets = ClimbTowerFramentCardVolumePanel,
        Prize = ClimbTowerFramentRewardPanel,
    };

    private static readonly StairScreens diversified = new()
    {
        Board = ClimbTowerDiversifiedChallengePanel,
        Poster = ClimbTowerDiversifiedPublicityPanel,
        Help = ClimbTowerDiversifiedHelpPanel,
        Props = ClimbTowerDiversifiedBuyTimePropsPanel,
        Diamonds = ClimbTowerDiversifiedBuyDiamondPanel,
        Kit = ClimbTowerDiversifiedBuyGiftPanel,
        Tickets = ClimbTowerDiversifiedCardVolumePanel,
        Prize = ClimbTowerDiversifiedRewardPanel,
    };

    private static readonly StairScreens worldTour = new()
    {
        Board = ClimbTowerAroundWorldChallengePanel,
        Poster = ClimbTowerAroundWorldPublicityPanel,
        Help = ClimbTowerAroundWorldHelpPanel,
        Props = ClimbTowerAroundWorldBuyTimePropsPanel,
        Diamonds = ClimbTowerAroundWorldBuyDiamondPanel,
        Kit = ClimbTowerAroundWorldBuyGiftPanel,
        Tickets = ClimbTowerAroundWorldCardVolumePanel,
        Prize = ClimbTowerAroundWorldRewardPanel,
    };

    public required GameState Board { get; init; }

    public required GameState Poster { get; init; }

    public required GameState Help { get; init; }

    /// <summary>Sells tips and extra time on the board.</summary>
    public required GameState Props { get; init; }

    /// <summary>Sells diamonds to a player who lacks them for a key.</summary>
    public required GameState Diamonds { get; init; }

    /// <summary>Sells the whole kit.</summary>
    public required GameState Kit { get; init; }

    /// <summary>Sells tickets.</summary>
    public required GameState Tickets { get; init; }

    /// <summary>Shows a level that two cards have won.</summary>
    public required GameState Prize { get; init; }

    public static StairScreens Of(PuzzleLevelEnterType route) => route switch
    {
        PuzzleLevelEnterType.ClimbTowerFragment => fragment,
        PuzzleLevelEnterType.ClimbTowerDiversified => diversified,
        _ => worldTour,
    };
}
