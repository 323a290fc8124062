namespace Brenvale.Protocol;

/// <summary>How far the player is with the week of gifts.</summary>
public class AnniversaryGetSignData
{
    public const int Days = 7;

    /// <summary>The week that the server runs.</summary>
    public int configId;

    /// <summary>The last day that can be signed by now, from 1.</summary>
    public int canSignDay;

    /// <summary>The last signed day; 0 for none.</summary>
    public int lastSignDay;

    public bool CanSign => canSignDay is >= 1 and <= Days && lastSignDay < canSignDay;
}
