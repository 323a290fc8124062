namespace Brenvale.Game.Network;

/// <summary>Simulates network faults from the debug console.</summary>
public sealed class NetworkDebugOptions : IDebugOptions
{
    /// <summary>The id of a message whose next reply is dropped after the server has handled it; 0 for none, -1 for any.</summary>
    public int LoseReplyTo
    {
        get => NetWorkManager.Instance.LostReplyId;
        set => NetWorkManager.Instance.LostReplyId = value;
    }
}
