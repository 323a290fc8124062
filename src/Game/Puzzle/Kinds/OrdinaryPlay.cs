/*
 * Sets the rules for levels that are played for their own sake: placed pieces are stored under the
 * level's own key, best times are kept, and a finish can add to the completed levels. Of picks one
 * of three shared objects from the level's data; the wish tree type is tested before the play
 * mode, so it wins where both match.
 */
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Activities.WishTree;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Puzzle;

/// <summary>A level of a city or a kit, or one that was won.</summary>
public class OrdinaryPlay : PlayKind
{
    private const int Usual = 1;
    private const int FromKitInfo = 3;
    private const float ResultDelay = 0.3f;
    private static readonly WishTreePlay wishTree = new();
    private static readonly TieInPlay tieIn = new();

    public static OrdinaryPlay Instance { get; } = new();

    public override bool IsBorrowed => false;

    public override bool AllowsAds => true;

    public override bool KeepsBestTime => true;

    public override int ReportCode => PuzzleManager.Instance.IsFromKitInfo ? FromKitInfo : Usual;

    public override ResultScreen Result => new(Panel) { Delay = ResultDelay, IsDescribed = true };

    protected virtual GameState Panel => GameState.puzzleResultPanel;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The kind of a level for which no feature has chosen another.</summary>
    public static OrdinaryPlay Of(PuzzleName level) => Player.GetLevelDataById(level) switch
    {
        { Type: (int)LevelType.WishTree } => wishTree,
        { PlayMode: PlayMode.PlayMode_EntityModel } => tieIn,
        _ => Instance,
    };

    /// <summary>
    /// Saved pieces outweigh the finish flag: a finished level whose record still holds pieces
    /// opens for play, not with its finished model.
    /// </summary>
    public override bool OpensFinished(PuzzleName level) =>
        Player.GetFinishStatus(level) && ProgressRecord.Read(level, PiecesOf(level)!.Value).Count == 0;

    public override int CompletionsOf(PuzzleName level)
    {
        if (SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(level)) return 0;
        // A small kit counts 2 only if it belongs to a city; without a city it counts 1.
        return Player.GetPuzzleCityByLevelName(level) != City.None && Player.GetLevelType(level) == (int)LevelType.SmallKit ? 2 : 1;
    }

    internal override StoredText PiecesOf(PuzzleName level) => PlayerKeys.LevelProgress(level);
}
