/*
 * Shows the bonuses of the current tree's season, one row per rarity, by pairing the season's
 * config rows with a fixed list of rarity names.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Garden;

/// <summary>How many more flowers grow while a character tends the garden, by its rarity.</summary>
public sealed class CivilizationTreePlayerHelpPanel : Component
{
    private static readonly int[] rarities = [TextId.RaritySR, TextId.RaritySSR, TextId.RaritySP];

    public GardenBonusRow Row = null!;

    protected override void OnStart()
    {
        // An id below 1 counts as season 1.
        var tree = Math.Max(CivilizationTreeManager.Instance.CurTreeId, 1);
        var rows = LocalModelManager.Instance.CivilizationTreeConfig_CTreeCharacterAdditionDatas.GetAllBeans()
            .Where(row => row.SeasonId == tree);
        // The pairing goes by position, so the config rows must come in the order SR, SSR, SP; the
        // shorter list decides how many rows appear.
        Row.ShowCopies(rows.Zip(rarities), (line, row) =>
            line.Show(Texts.Get(row.Second), row.First.AdditionValue, row.First.NotAdditionValue));
    }

    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.CivilizationTreePlayerHelpPanel);
}
