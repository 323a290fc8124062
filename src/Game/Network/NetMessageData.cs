using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>One message to the game server, taken from its pool and given back by the sender.</summary>
[Pending("network")]
public sealed class NetMessageData : IPoolObj
{
    public int messageId = -1;

    /// <summary>Given the reply's text.</summary>
    public Action<string?, bool>? succesHandler;

    /// <summary>Given the error's text.</summary>
    public Action<string?, bool>? errorHandler;

    /// <summary>The JSON body; empty for none.</summary>
    public string content = "";

    public bool isShowLoading = true;
    public bool isAutoHideLoading = true;
    public bool isCommonFailedAlert = true;
    public bool isHadNoNetWorkAlert;

    public void Init()
    {
    }

    public void Release()
    {
        messageId = -1;
        succesHandler = errorHandler = null;
        content = "";
        isShowLoading = isAutoHideLoading = isCommonFailedAlert = true;
        isHadNoNetWorkAlert = false;
    }
}
