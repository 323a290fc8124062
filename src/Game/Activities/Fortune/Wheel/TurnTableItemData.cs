using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>One item of the lucky wheel.</summary>
public sealed record TurnTableItemData(TurnTableItemType ItemType, int ItemCount, int ItemNameId, int ItemIcon)
{
    internal TurnTableItemData(TrunTableConfig_TurnTableItem row)
        : this((TurnTableItemType)row.ItemType, row.ItemCount, row.ItemNameId, row.ItemIcon)
    {
    }

    public string Name => ItemType switch
    {
        TurnTableItemType.NormalHead => FortuneManager.Instance.GetNormalHeadName(),
        TurnTableItemType.HerHead => FortuneManager.Instance.GetHerHeadName(),
        TurnTableItemType.HerCharactor => FortuneManager.Instance.GetHerCharactorName(),
        TurnTableItemType.NormalCharactor => FortuneManager.Instance.GetNormalCharactorName(),
        _ => Framework.Texts.Get(ItemNameId),
    };
}
