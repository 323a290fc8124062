namespace Brenvale.Game.Kits;

/// <summary>What the attribution service says of a new player.</summary>
public sealed class KuaiShouResData
{
    /// <summary>200 for an answer that counts.</summary>
    public int code;

    public KuaiShouMsgData? data;
}
