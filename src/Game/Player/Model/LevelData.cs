using System.Numerics;

namespace Brenvale.Game.Player;

/// <summary>One level. Lookups hand out copies: a change is made by storing the whole record back.</summary>
public struct LevelData
{
    /// <summary>Fills every component of a photo position or rotation that the level does not set.</summary>
    public const float NotSet = -2000;

    public PuzzleName PuzzleEnumName;

    /// <summary>Its number among the names of levels.</summary>
    public int NameID;

    /// <summary>The city of a city level, or the one that lists an unfinished level of a coin kit.</summary>
    public City CityIndex;

    public Kit KitIndex;

    /// <summary>How many bundles of piece pictures it has.</summary>
    public int TextureNum;

    public PlayMode PlayMode;

    /// <summary>The stored flag as it was at login; <c>GetIsUnlocked</c> tells whether the level can be played.</summary>
    public bool IsUnlocked;

    public bool IsFinish;
    public string PackageInfo;

    /// <summary>Its number among the descriptions of levels.</summary>
    public int DescribeId;

    /// <summary>A <see cref="LevelType"/>.</summary>
    public int Type;

    /// <summary>The price of unlocking it, in the currency of its play mode.</summary>
    public int PayNum;

    public bool HaveLevelLimitPos;
    public Vector4 LevelLimitPos;
    public float PhotoViewport;
    public Vector3 PhotoCameraPosition;
    public int PieceNum;
    public RarityLevel RarityLevel;
    public Quaternion PhotoQuaternion;
}
