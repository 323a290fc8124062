/*
 * Accepts requests for the leaders of rank lists without sending anything: event handlers are
 * discarded and the lookup returns null, so callers must cope with having no leader.
 */
using Brenvale.Game.Framework;
using Brenvale.Game.Network;

namespace Brenvale.Game.Tower;

/// <summary>The first places of the activities' rank lists.</summary>
public sealed class RankListTop1DataManager : InnerSingleton<RankListTop1DataManager>
{
    [Pending("tower")]
    public event Action<RemoteCallBackState>? ActRankListTop1DataEvent { add { } remove { } }

    [Pending("tower")]
    public void RequestActRankListTop1ReqData()
    {
    }

    [Pending("tower")]
    public ActRankListTop1ResDataConfig? GetActRankListTop1ResData(ActRankListType type, int activityId) => null;
}
