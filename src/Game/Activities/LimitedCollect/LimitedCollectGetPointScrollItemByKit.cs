using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The waiting tokens of one kit.</summary>
public sealed class LimitedCollectGetPointScrollItemByKit : Component
{
    public Text titleText = null!;
    public LimitedCollectGetPointItem detailsItemPrefab = null!;

    public void Init(IEnumerable<LimitedCollectScoreData> sources, Kit kit)
    {
        titleText.Text = TitleOf(kit);
        detailsItemPrefab.ShowCopies(sources, (row, source) => row.RefreshUI(source));
    }

    private static string TitleOf(Kit kit)
    {
        if (PlayerDataManager.Instance.GetKitDataById(kit) is null) return Texts.Get(TextId.MoreRewards);
        var character = CharactorDataManager.Instance.GetCharactorDataByKit(kit);
        return character is null ? LevelNames.Of(kit) : $"{LevelNames.Of(kit)} · {character.GetCommonName()}";
    }
}
