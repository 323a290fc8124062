using System.Collections.Frozen;
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Ui;

/// <summary>How one kind of rewards looks while it flies to its counter; <c>content/ui/flyins.csv</c> lists them all.</summary>
/// <param name="Picture">Shown on every icon of the template; empty for a template that has its own pictures.</param>
internal sealed record FlyInLook(CommonAnimationType Kind, string Picture, string Template)
{
    private static readonly FrozenDictionary<CommonAnimationType, FlyInLook> Looks =
        EmbeddedTable.Rows("flyins.csv").Select(Parse).ToFrozenDictionary(look => look.Kind);

    public static IEnumerable<FlyInLook> All => Looks.Values;

    /// <summary>Null for kinds that don't fly.</summary>
    public static FlyInLook? Of(CommonAnimationType kind) => Looks.GetValueOrDefault(kind);

    /// <summary>The picture that the kind's feature has for it, else the one of the table.</summary>
    public Sprite? FindSprite() => AskFeature() ?? Resources.Load<Sprite>(Picture);

    private Sprite? AskFeature()
    {
        var tree = CivilizationTreeManager.Instance;
        return Kind switch
        {
            CommonAnimationType.CivilizationTreeFruit => tree.GetFlowerSprite(
                tree.GetCivilizationTreeGlobalData()?.civilizationTreeType ?? CTreeMainPropertiesType.NONE),
            >= CommonAnimationType.Flow_Cultural and <= CommonAnimationType.Flow_Nature => tree.GetFlowerSprite(
                CTreeMainPropertiesType.RW + (Kind - CommonAnimationType.Flow_Cultural)),
            >= CommonAnimationType.Flow_Cultural2 and <= CommonAnimationType.Flow_Nature2 => tree.GetGreenhouseFlowerSprite(
                CTreeMainPropertiesType.RW + (Kind - CommonAnimationType.Flow_Cultural2)),
            CommonAnimationType.SaleGiftIcon => SaleGiftManager.Instance.GetSpriteByIconNameFromIcon("icon_GiftCollection.png"),
            CommonAnimationType.Anniver_HeadIcon => PlayerHeadManager.Instance.GetPlayerAvatarSprite(nameof(PlayerIcon.Icon47)),
            CommonAnimationType.Anniver_HeadFrame => PlayerHeadManager.Instance.GetPlayerAvatarFrameSprite(nameof(PlayerIconBg.IconBg33)),
            _ => null,
        };
    }

    private static FlyInLook Parse(string[] cells) => new(Enum.Parse<CommonAnimationType>(cells[0]), cells[1], cells[2]);
}
