using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>Calls the rank boards. A call shows nothing, and its callback runs once: with null when no readable reply came.</summary>
public sealed class WebRequestManager : InnerSingleton<WebRequestManager>
{
    private const int TimeoutSeconds = 30;

    /// <param name="path">One of <see cref="RankPaths"/>.</param>
    public void PostMsgToServer<TData>(
        string path, Action<MessageDataTemplate<TData>?> onGetDataFinish, params IEnumerable<(string Name, object Value)> parameters)
    {
        if (!App.Current.Get<Device>().IsOnline)
        {
            onGetDataFinish(null);
            return;
        }

        var query = string.Join('&', parameters.Select(each => $"{each.Name}={WebUtility.UrlEncode($"{each.Value}")}"));
        var request = Engine.WebRequest.Post($"{HttpUrlConfig.rankListUrl}{path}?{query}", "");
        request.TimeoutSeconds = TimeoutSeconds;
        NetWorkManager.Instance.StartRoutine(PlainRequest.Send(request, onGetDataFinish));
    }
}
