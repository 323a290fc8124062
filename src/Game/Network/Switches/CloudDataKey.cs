/*
 * Keeps the exact texts by which CloudMgr looks up switches in the fetched file. CloudMgr also
 * stores plain values on the device under the same text, so changing one loses its cached value as
 * well.
 */
namespace Brenvale.Game.Network;

/// <summary>The names of the remote switches that <see cref="CloudMgr"/> reads.</summary>
public static class CloudDataKey
{
    public const string IsHaveNewClimbingTower = "IsHaveNewClimbingTower";
    public const string UpstairFreeGiveTicketCount = "BV_UpstairFreeGiveTicketCount";
    public const string IsHaveNewPuzzle = "IsHaveNewPuzzle";
    public const string IsHaveNewFortune = "IsHaveNewFortune";
    public const string IsHaveNewWorkShop = "IsHaveNewWorkShop";
    public const string IsTamberloActOpenCN = "BV_IsTamberloActOpenCN";
    public const string IsTamberloPuzzleOpenCN = "BV_IsTamberloPuzzleOpenCN";
    public const string IsGameReleaseVersionKeyOn = "BV_IsGameReleaseVersionKeyOn";
}
