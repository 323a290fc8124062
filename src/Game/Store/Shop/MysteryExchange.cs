/*
 * Turns the server's answer to a mystery store exchange into its effects. Receive sorts the answer
 * into success, a known refusal with its own text, or another failure that offers a retry. On
 * success HandOver records the purchase counts, checks the table row, and then unlocks a level or
 * hands over a character according to the row's ItemType.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Hands over what the mystery store has sold, or tells why it has not.</summary>
internal static class MysteryExchange
{
    /// <summary>
    /// The first four constants are values of ItemType in the store's table; LevelReport is a value
    /// for the analytics event and is unrelated to them, though it equals SecondForm.
    /// </summary>
    private const int Level = 1;
    private const int FirstForm = 2;
    private const int SecondForm = 3;
    private const int Goods = 4;
    private const int LevelReport = 3;

    /// <summary>
    /// ItemType 2 gives the first form and 3 the second; levels and goods give None, which makes
    /// HandOver skip the character.
    /// </summary>
    public static CharacterForm FormOf(ShopConfig_SecretShop row) => row.ItemType switch
    {
        FirstForm => CharacterForm.First,
        SecondForm => CharacterForm.Second,
        _ => CharacterForm.None,
    };

    /// <summary>
    /// A null reply matches none of the branches and is passed over silently. An OK code without
    /// data is not a success: it falls through to the retry dialog.
    /// </summary>
    public static void Receive(int shopId, ArenaRequestShopExchangeParse? reply)
    {
        if (reply is { code: NetWorkErrorCode.OK, data: { } data }) HandOver(shopId, data);
        else if (RefusalText(reply?.code) is { } text) Alert(Texts.Get(text));
        else if (reply is not null) RequestDialogs.AskToRetry(
            TextId.RequestFailed, () => SecretDataManager.Instance.RequestShopExchange(shopId));
    }

    /// <summary>
    /// Null means that the code has no text of its own, which Receive takes as the sign to offer a
    /// retry.
    /// </summary>
    private static int? RefusalText(int? code) => code switch
    {
        NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_4 => TextId.CharacterNeedsPieces,
        NetWorkErrorCode.GOODS_NOT_IN_SHOP_NOTENOUGH => TextId.ActivityEnded,
        NetWorkErrorCode.GOODS_BUY_COUNT_NOTENOUGH => TextId.ShopLimitReached,
        NetWorkErrorCode.ARNEA_UNLOCKNEEDPLAYERRANKD or NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT
            or NetWorkErrorCode.USER_RESOURCE_NOTENOUGH => TextId.ShopTooFewGoods,
        _ => null,
    };

    private static void HandOver(int shopId, ArenaShopExchangeData data)
    {
        // The counts are stored before the row is checked, so the weekly limits stay in step with
        // the server even when the row is then rejected.
        var bought = data.arenaShopBuyCount;
        ArenaManager.Instance.SetArenaShopWeeklyHasBuyCountById(bought.shopConfigId, bought.number);
        ArenaManager.Instance.SetArenaShopWeeklyHasBuyTotalCountById(bought.shopConfigId, bought.totalBuyNum);
        // A level must come back under the row that was asked for. For the other item types the
        // server may answer with a different row, and that row decides what is handed over.
        if (Tables.ShopConfig_SecretShop.GetBeanById(data.shopConfigId) is not { } row || (row.ItemType == Level && row.Id != shopId))
        {
            Log.Error($"The mystery store answered row {data.shopConfigId} for row {shopId}.");
            return;
        }

        if (row.ItemType == Level) UnlockLevel((PuzzleName)bought.shopConfigId);
        if (FormOf(row) != CharacterForm.None && data.charactor is { } character)
            CharacterReceipt.HandOver(row.ItemID, FormOf(row), character);
        if (row.ItemType is SecondForm or Goods) HideIfOpen(GameState.ArenaBuyKitPanel);
    }

    private static void UnlockLevel(PuzzleName level)
    {
        // A level that is already unlocked is not written again, but the event is still raised and
        // the redemption still reported.
        if (!PlayerData.GetIsUnlocked(level)) PlayerData.SetUnlockState(level, true);
        PlayerData.LevelLocksChanged.Raise();
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.mystery_redeem, LevelReport, (int)level, 1);
    }
}
