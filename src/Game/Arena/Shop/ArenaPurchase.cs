/*
 * Applies an answer of the token shop to the player's local state. HandOver finds the sold row,
 * stores the new purchase counts, unlocks a level or a character's form according to the row's
 * type, and then announces the tokens. Rows of other types get no unlocking here.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Hands over what the token shop has sold.</summary>
internal static class ArenaPurchase
{
    private static ArenaManager Arena => ArenaManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static void HandOver(int shopId, ArenaShopExchangeData bought)
    {
        // The row comes from the id in the answer and must be the one asked for; otherwise neither
        // counts nor unlocks change.
        var row = LocalModelManager.Instance.ArenaShop_ArenaShop.GetBeanById(bought.shopConfigId);
        if (row is null || row.Id != shopId)
        {
            Log.Error($"The arena's shop answered row {bought.shopConfigId} for row {shopId}.");
            return;
        }

        // The counts are taken from the answer, not added up here; without them the stored ones
        // stay.
        if (bought.arenaShopBuyCount is { } count)
        {
            Arena.SetArenaShopWeeklyHasBuyCountById(count.shopConfigId, count.number);
            Arena.SetArenaShopWeeklyHasBuyTotalCountById(count.shopConfigId, count.totalBuyNum);
        }

        var type = (ArenaShopItemType)row.ItemType;
        if (type == ArenaShopItemType.KitLevel) UnlockLevel((PuzzleName)row.ItemID);
        else if (type == ArenaShopItemType.Charactor_First) UnlockCharacter(row.ItemID, CharacterForm.First, bought.charactor);
        else if (type == ArenaShopItemType.Charactor_Second) UnlockCharacter(row.ItemID, CharacterForm.Second, bought.charactor);

        Arena.AnnounceTokens();
        if (type == ArenaShopItemType.KitLevel) ReportLevel(row.Id);
    }

    private static void UnlockLevel(PuzzleName level)
    {
        // Only a locked level is written, but listeners are told either way.
        if (!Player.GetIsUnlocked(level)) Player.SetUnlockState(level, true);
        Player.LevelLocksChanged.Raise();
    }

    /// <summary>
    /// Must run after UnlockLevel, so that the check for a complete kit sees the new level.
    /// </summary>
    private static void ReportLevel(int shopId)
    {
        OstrelMgr.Instance.SendAfData($"Arena_redeem_{shopId}", "1");
        var kit = (Kit)Arena.GetLevelKitId();
        if (Player.IsAllLevelUnlockedInKit(kit)) OstrelMgr.Instance.SendAfData($"theme_{kit}", "1");
    }

    private static void UnlockCharacter(int id, CharacterForm form, CharactorInfo? info)
    {
        OstrelMgr.Instance.SendAfData($"Arena_redeem_{(int)form}", "1");
        if (info is not null) CharacterReceipt.HandOver(id, form, info);
    }
}
