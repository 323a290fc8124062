namespace Brenvale.Protocol;

/// <summary>How far the player has come, for others to see.</summary>
public class SendCompletePercentData
{
    public string avatar = "";
    public string avatarFrame = "";

    /// <summary>Hundredths of a percent of all levels.</summary>
    public int completePercent;
    public string name = "";
    public int modes;
    public int unlockSuit;
    public int unlockSSRSuit;
    public int rechargeTotal;
    public int roleCount;
    public int secRoleCount;
    public int headIcons;
    public int heads;
}
