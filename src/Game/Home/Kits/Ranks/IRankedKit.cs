namespace Brenvale.Game.Home;

/// <summary>An activity whose kits lead to its rank list.</summary>
internal interface IRankedKit
{
    /// <summary>Null for a kit that is not its own.</summary>
    KitRankBoard? RankBoardOf(Kit kit);
}
