using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The jigsaw pictures.</summary>
[Pending("jigsaw")]
public sealed class JigsawPuzzleManager : InnerSingleton<JigsawPuzzleManager>
{
    /// <summary>The stored keys of earlier seasons.</summary>
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];
}
