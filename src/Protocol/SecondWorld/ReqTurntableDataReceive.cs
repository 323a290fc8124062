namespace Brenvale.Protocol;

/// <summary>Spins a wheel.</summary>
public class ReqTurntableDataReceive : IAdTicketRequest
{
    /// <summary>1 for a spin that a video pays, otherwise 0.</summary>
    public int type;

    /// <summary>The level whose result brought the wheel; -1 for one that was left unfinished.</summary>
    public int levelId;

    /// <summary>1 when an ad ticket replaced the video.</summary>
    public int costAds { get; set; }

    /// <summary>1 for the second world's wheel, 2 for that of the dice board.</summary>
    public int turnTableType;
}
