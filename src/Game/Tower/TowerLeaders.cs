/*
 * Fills a fixed set of ranking places in the order of the leader list, hides the places beyond its
 * end, and hides the whole block when the list is empty.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The three players who lead a tower.</summary>
public sealed class TowerLeaders : Component
{
    public List<RankPlace> Places = [];

    public void Show(IReadOnlyList<TowerRankListItemData> leaders)
    {
        Owner.SetActive(leaders.Count > 0);
        for (var i = 0; i < Places.Count; i++)
        {
            Places[i].Owner.SetActive(i < leaders.Count);
            if (i < leaders.Count) Places[i].Show(TowerRankListPanel.Read(leaders[i]));
        }
    }
}
