/*
 * Shows one kit's heading and, below it, one row for each source of tokens.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The waiting tokens of one kit.</summary>
public sealed class LimitedCollectGetPointScrollItemByKit : Component
{
    public Text TitleText = null!;
    public LimitedCollectGetPointItem DetailsItemPrefab = null!;

    public void Init(IEnumerable<LimitedCollectScoreData> sources, Kit kit)
    {
        TitleText.Text = TitleOf(kit);
        DetailsItemPrefab.ShowCopies(sources, (row, source) => row.RefreshUI(source));
    }

    private static string TitleOf(Kit kit)
    {
        // Sources whose kit has no player data are put under a general heading, before any name is
        // looked up. Otherwise the heading is the kit's name, followed by its character's if there
        // is one.
        if (PlayerDataManager.Instance.GetKitDataById(kit) is null) return Texts.Get(TextId.MoreRewards);
        var character = CharacterDataManager.Instance.GetCharacterDataByKit(kit);
        return character is null ? LevelNames.Of(kit) : $"{LevelNames.Of(kit)} · {character.GetCommonName()}";
    }
}
