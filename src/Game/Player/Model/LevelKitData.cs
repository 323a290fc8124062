namespace Brenvale.Game.Player;

/// <summary>One kit: a themed set of levels.</summary>
public struct LevelKitData
{
    public Kit kitIndex;

    /// <summary>The text with its short name.</summary>
    public int SimplifyNameId;

    /// <summary>The text with its name.</summary>
    public int kitNameID;

    public string kitName;
    public int kitComponentNum;
    public int kitSlice;
    public int kitDescriSingleId;
    public int kitDescriId;

    /// <summary>The big level that puts the whole kit together, or none.</summary>
    public PuzzleName kitPuzzleName;

    public List<int> levelIdList;
    public bool isUnLock;
    public KitType kitType;
    public RarityLevel kitRatityLevel;
    public int attribute;
    public KitClassification classification;

    /// <summary>The kit's levels and its big one, as its progress counts them.</summary>
    public readonly int ModelCount => kitComponentNum + (kitPuzzleName == PuzzleName.None ? 0 : 1);
}
