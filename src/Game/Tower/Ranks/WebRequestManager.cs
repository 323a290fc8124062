using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>Calls the rank boards. A call shows nothing, and its callback runs once: with null when no readable reply came.</summary>
public sealed class WebRequestManager : InnerSingleton<WebRequestManager>
{
    private const int TimeoutSeconds = 30;

    /// <summary>The players of a channel have boards of their own.</summary>
    private static int Channel => Edition.Pick(overseas: 6, hardCode: 5, china: 1);

    /// <param name="path">One of <see cref="RankPaths"/>.</param>
    public void PostMsgToServer<TData>(
        string path, Action<MessageDataTemplate<TData>?> onGetDataFinish, params IEnumerable<(string Name, object Value)> parameters)
    {
        if (!App.Current.Get<Device>().IsOnline)
        {
            onGetDataFinish(null);
            return;
        }

        var all = parameters.Prepend(("channel", Channel));
        var query = string.Join('&', all.Select(each => $"{each.Name}={WebUtility.UrlEncode($"{each.Value}")}"));
        var request = Engine.WebRequest.Post($"{HttpUrlConfig.RankListUrl}{path}?{query}", "");
        request.TimeoutSeconds = TimeoutSeconds;
        NetWorkManager.Instance.StartRoutine(PlainRequest.Send(request, onGetDataFinish));
    }
}
