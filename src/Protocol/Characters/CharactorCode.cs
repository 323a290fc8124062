namespace Brenvale.Protocol;

/// <summary>Why the server refuses an upgrade or a trade of a character.</summary>
public static class CharactorCode
{
    /// <summary>The reply's lackItem names what lacks.</summary>
    public const int LacksGoods = 105;

    /// <summary>The reply's limitLevel is the level that the star requires.</summary>
    public const int LevelTooLow = 109;

    /// <summary>A request for a star that failed without another reason.</summary>
    public const int StarRequestFailed = 111;
    public const int Locked = 118;
    public const int NothingToReturn = 139;

    /// <summary>Not yet open, or complete.</summary>
    public const int KnowledgeClosed = 140;
    public const int KnowledgeLacksGoods = 141;

    /// <summary>Knowledge needs the character itself.</summary>
    public const int KnowledgeLocked = 144;

    /// <summary>The reply's limitViewLevel is the knowledge that the step requires.</summary>
    public const int KnowledgeTooLow = 145;
    public const int StarRoadComplete = 150;
    public const int StarRoadLacksGoods = 151;

    /// <summary>The character needs no more pieces.</summary>
    public const int PiecesComplete = 276;
    public const int SecondFormLocked = 277;
}
