namespace Brenvale.Protocol;

/// <summary>The calls of the rank boards. Their parameters travel in the address.</summary>
public static class RankPaths
{
    /// <summary>Puts the player on a board.</summary>
    public const string Enter = "/rank/actinituser";

    /// <summary>Reports how many models of the kit are finished.</summary>
    public const string Report = "/rank/actupdateuser";

    /// <summary>Reads some rows, and the player's own place.</summary>
    public const string Rows = "/rank/getrankdata";

    /// <summary>Reads the player's final place.</summary>
    public const string OwnPlace = "/rank/getmyrank";
}
