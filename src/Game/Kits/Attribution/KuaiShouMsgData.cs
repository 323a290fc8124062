namespace Brenvale.Game.Kits;

/// <summary>The advertisement by which a player came.</summary>
public sealed class KuaiShouMsgData
{
    /// <summary>1 for no platform, 2 for KuaiShou, 3 for Sigmob.</summary>
    public int type;

    /// <summary>1 when the platform wants reports about the player, 2 when it only brought them.</summary>
    public int status;

    /// <summary>The address by which the platform wants reports about the player.</summary>
    public string callback = "";

    /// <summary>When the service first saw the player.</summary>
    public long time;

    /// <summary>Sigmob's number of the click.</summary>
    public string clickId = "";
}
