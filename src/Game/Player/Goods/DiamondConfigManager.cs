/*
 * Looks up diamond prices in rows that Init takes from the config tables; until Init has run, a
 * lookup finds no row and a price reads as 0.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Player;

/// <summary>The diamond prices of items.</summary>
public sealed class DiamondConfigManager : InnerSingleton<DiamondConfigManager>
{
    private List<DiamondItemPrice_DiamondItemPrice>? metaDataArray;

    /// <summary>
    /// Later calls keep the list that the first one loaded.
    /// </summary>
    public void Init() => metaDataArray ??= LocalModelManager.Instance.DiamondItemPrice_DiamondItemPrice.GetAllBeans();

    public DiamondItemPrice_DiamondItemPrice? GetDiamondItemDataById(int id) => metaDataArray?.Find(row => row.Id == id);

    /// <summary>0 for an unknown item.</summary>
    public int GetDiamondCostNumById(int id) => GetDiamondItemDataById(id)?.CostDiamond ?? 0;
}
