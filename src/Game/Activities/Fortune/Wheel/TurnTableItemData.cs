/*
 * Turns a row of the wheel's item table into what a place on the wheel shows. Type and count are
 * copied from the row, while the picture is picked by the tower's selected index and stays fixed
 * once the record is built.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>One item of the lucky wheel.</summary>
public sealed record TurnTableItemData(TurnTableItemType ItemType, int ItemCount, int ItemNameId, int ItemIcon)
{
    internal TurnTableItemData(TrunTableConfig_TurnTableItem row)
        : this((TurnTableItemType)row.ItemType, row.ItemCount, row.ItemNameId, IconOf(row))
    {
    }

    /// <summary>
    /// Looked up again at each read, unlike the picture; types 6 to 9 ask the tower, the rest use
    /// ItemNameId.
    /// </summary>
    public string Name => ItemType switch
    {
        TurnTableItemType.NormalHead => FortuneManager.Instance.GetNormalHeadName(),
        TurnTableItemType.HerHead => FortuneManager.Instance.GetHerHeadName(),
        TurnTableItemType.HerCharactor => FortuneManager.Instance.GetHerCharacterName(),
        TurnTableItemType.NormalCharactor => FortuneManager.Instance.GetNormalCharacterName(),
        _ => Framework.Texts.Get(ItemNameId),
    };

    /// <summary>Each kit of the tower has a picture of its own.</summary>
    internal static int IconOf(TrunTableConfig_TurnTableItem row) => FortuneManager.Instance.GetSelectAssociatedIndex() switch
    {
        1 => row.ItemIcon1,
        2 => row.ItemIcon2,
        _ => row.ItemIcon,
    };
}
