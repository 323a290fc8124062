using System.Collections.Frozen;
using Brenvale.Engine;
using Brenvale.Game.Activities.Board;

namespace Brenvale.Game.Ui;

/// <summary>How one kind of rewards looks while it flies to where it is counted; <c>content/ui/flyins.csv</c> lists them all.</summary>
/// <param name="Picture">Shown on every icon of the template; empty for a template that has its own pictures.</param>
internal sealed record FlyInLook(CommonAnimationType Kind, string Picture, string Template)
{
    private static readonly FrozenDictionary<CommonAnimationType, FlyInLook> Looks =
        EmbeddedTable.Rows("flyins.csv").Select(Parse).ToFrozenDictionary(look => look.Kind);

    public static IEnumerable<FlyInLook> All => Looks.Values;

    /// <summary>Null for kinds that don't fly.</summary>
    public static FlyInLook? Of(CommonAnimationType kind) => Looks.GetValueOrDefault(kind);

    /// <summary>The picture, which for fruits depends on the tree that the player has now.</summary>
    public Sprite? FindSprite()
    {
        var tree = CivilizationTreeManager.Instance;
        return Kind switch
        {
            CommonAnimationType.CivilizationTreeFruit => tree.GetMainProperMainFruitSprite(
                tree.GetCivilizationTreeGlobalData()?.civilizationTreeType ?? CTreeMainPropertiesType.NONE),
            >= CommonAnimationType.Flow_Cultural and <= CommonAnimationType.Flow_Nature => tree.GetMainProperMainFruitSprite(
                CTreeMainPropertiesType.RW + (Kind - CommonAnimationType.Flow_Cultural)),
            _ => Resources.Load<Sprite>(Picture),
        };
    }

    private static FlyInLook Parse(string[] cells) => new(Enum.Parse<CommonAnimationType>(cells[0]), cells[1], cells[2]);
}
