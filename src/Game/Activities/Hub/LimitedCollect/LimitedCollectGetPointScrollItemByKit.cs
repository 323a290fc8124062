/*
 * Heads a group of token sources with a title for their kit and fills one row for each source.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The waiting tokens of one kit.</summary>
public sealed class LimitedCollectGetPointScrollItemByKit : Component
{
    public Text titleText = null!;
    public LimitedCollectGetPointItem detailsItemPrefab = null!;

    public void Init(IEnumerable<LimitedCollectScoreData> sources, Kit kit)
    {
        // Without data for the kit the title is the general MoreRewards text. With a character it
        // is the kit's name, a dot and the character's common name, otherwise the kit's name
        // alone.
        titleText.Text = PlayerDataManager.Instance.GetKitDataById(kit) is null ? Texts.Get(TextId.MoreRewards)
            : CharactorDataManager.Instance.GetCharactorDataByKit(
            kit) is { } character ? $"{LevelNames.Of(kit)}·{character.GetCommonName()}"
            : LevelNames.Of(kit);
        detailsItemPrefab.ShowCopies(sources, (row, source) => row.RefreshUI(source));
    }
}
