namespace Brenvale.Protocol;

/// <summary>The Sky Tower as the choice of towers shows it. Times are seconds, the time left is milliseconds.</summary>
public sealed class WanTowerData
{
    public int id;
    public int towerMaxLevel;

    /// <summary>The highest floor that was won.</summary>
    public int lastChallLevel;
    public int openState;
    public long startActivityTime;
    public long endActivityTime;
    public long resTimes;

    /// <summary>The tickets that can be bought in a day, and that were.</summary>
    public int totalTicketsSum;
    public int ticketsBuySum;

    /// <summary>The head and frame of the player who leads, by their names; empty while there is none.</summary>
    public string avatar = "";
    public string avatarFrame = "";
    public string firstUserId = "";
    public int redPoint;
}
