namespace Brenvale.Protocol;

/// <summary>Asks the server to add goods.</summary>
public class GoodsSynAddSubData : IAdTicketRequest
{
    public List<GoodsSynAddItem> addResourceBodyList = [];

    /// <summary>What the goods are for: -1 nothing, 1 a character, 2 a level.</summary>
    public int type;

    /// <summary>That character or level.</summary>
    public int id;
    public int isCanRewardMulty = 1;

    /// <summary>1 when an ad ticket pays for the goods.</summary>
    public int costAds { get; set; }
}
