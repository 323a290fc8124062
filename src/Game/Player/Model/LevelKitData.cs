namespace Brenvale.Game.Player;

/// <summary>One kit: a themed set of levels.</summary>
public struct LevelKitData
{
    public Kit KitIndex;

    /// <summary>The text with its name.</summary>
    public int KitNameID;

    public string KitName;
    public int KitComponentNum;
    public int KitSlice;
    public int KitDescriptionSingleId;
    public int KitDescriptionId;

    /// <summary>The big level that puts the whole kit together, or none.</summary>
    public PuzzleName KitPuzzleName;

    public List<int> LevelIdList;
    public bool IsUnlocked;
    public KitType KitType;
    public RarityLevel KitRarityLevel;
    public int Attribute;
    public KitClassification Classification;

    /// <summary>The kit's levels and its big one, as its progress counts them.</summary>
    public readonly int ModelCount => KitComponentNum + (KitPuzzleName == PuzzleName.None ? 0 : 1);
}
