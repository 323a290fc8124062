/*
 * Fills one line of the list of rewards that need a lower rank. SetItemData shows the row's second
 * rank requirement as badge and name, and NameOf turns the row's item type and number into a
 * readable name.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>A reward of the shop, and the rank that it needs now.</summary>
public sealed class ArenaDownDetailsItem : Component
{
    public ArenaTierController Tier = null!;
    public Text TierNameText = null!;
    public Text ExchangeDesText = null!;

    public void SetItemData(ArenaShop_ArenaShop arenaShop)
    {
        Tier.SetData(arenaShop.UnlockNeedPlayerRank2);
        TierNameText.Text = ArenaManager.Instance.GetTierNameById(arenaShop.UnlockNeedPlayerRank2);
        ExchangeDesText.Text = NameOf((ArenaShopItemType)arenaShop.ItemType, arenaShop.ItemID);
    }

    /// <summary>
    /// The type decides how the number is read: as a level, as a kind of goods, or as the id of a
    /// character whose form is named. An unlisted type or an unknown character gives an empty text.
    /// </summary>
    private static string NameOf(ArenaShopItemType type, int item) => type switch
    {
        ArenaShopItemType.KitLevel => OfferUi.LevelName((PuzzleName)item),
        ArenaShopItemType.Goods or ArenaShopItemType.Charactor_Piece => OfferUi.NameOf((GoodsType)item),
        ArenaShopItemType.Charactor_First => CharacterOf(item)?.GetName(CharacterForm.First) ?? "",
        ArenaShopItemType.Charactor_Second => CharacterOf(item)?.GetName(CharacterForm.Second) ?? "",
        _ => "",
    };

    private static CharacterData? CharacterOf(int id) => CharacterDataManager.Instance.GetCharacterDataById(id);
}
