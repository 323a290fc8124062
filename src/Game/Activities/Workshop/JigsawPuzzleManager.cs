using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The jigsaw pictures.</summary>
public sealed class JigsawPuzzleManager : InnerSingleton<JigsawPuzzleManager>
{
    /// <summary>The stored keys of earlier seasons.</summary>
    [Pending("jigsaw")]
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];

    /// <summary>How many sheets of pieces a jigsaw has.</summary>
    [Pending("jigsaw")]
    public int GetTextureNum(JigsawPuzzleEnumName jigsaw) => 0;

    /// <summary>The jigsaws that belong to a level.</summary>
    [Pending("jigsaw")]
    public Dictionary<PuzzleName, List<JigsawPuzzleEnumName>> puzzleLevelID_Map { get; } = [];
}
