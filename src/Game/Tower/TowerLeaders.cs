using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The heads of the three players who lead a tower.</summary>
public sealed class TowerLeaders : Component
{
    public List<PlayerAvatar> Heads = [];

    public void Show(IReadOnlyList<TowerRankListItemData> leaders)
    {
        Owner.SetActive(leaders.Count > 0);
        for (var i = 0; i < Heads.Count; i++)
        {
            Heads[i].Owner.SetActive(i < leaders.Count);
            if (i < leaders.Count) Show(Heads[i], leaders[i]);
        }
    }

    private static void Show(PlayerAvatar head, TowerRankListItemData leader)
    {
        if ($"{leader.id}" == UserDataManager.Instance.GetUserId()) head.ShowOwn();
        else head.Show(leader.avatar, leader.avatarFrame);
    }
}
