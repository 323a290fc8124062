using Brenvale.Game.Activities.Jigsaw;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The jigsaws of one model, and the pieces that each pays when it is solved first.</summary>
public sealed record ActivityPuzzleDatas(PuzzleName levelsId, IReadOnlyList<int> RewardPieceTempList)
{
    public IReadOnlyList<JigsawPuzzleEnumName> Jigsaws => JigsawPuzzleManager.Instance.puzzleLevelID_Map.GetValueOrDefault(levelsId) ?? [];

    /// <summary>The first that was never solved; none when all were.</summary>
    public JigsawPuzzleEnumName Next => Jigsaws.FirstOrDefault(jigsaw => !JigsawPuzzleManager.Instance.CheckFinishStateAready(jigsaw));

    public bool IsFinished() => Next == JigsawPuzzleEnumName.None;
}
