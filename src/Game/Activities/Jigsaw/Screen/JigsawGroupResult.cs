/*
 * Shows the jigsaws that belong to one model together with the model's picture, and offers one way
 * on from there. IsDue tells whether this is still to be shown; ShowResult then stores the jigsaw,
 * from which the model is looked up for the texts, the buttons and GoToLevel. Starting the model's
 * puzzle closes the panel only indirectly, through the LevelStarting signal.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>All jigsaws of a model, which light up one after another once the last of them is solved, and the way to that model.</summary>
public sealed class JigsawGroupResult : Component
{
    private readonly List<BundlePicture> pictures = [];
    private JigsawPuzzleEnumName jigsaw;
    /// <summary>
    /// Set just before this view starts a puzzle, so that OnStartLevel ignores levels started from
    /// elsewhere.
    /// </summary>
    private bool goesToLevel;

    /// <summary>The places for the jigsaws' pictures.</summary>
    public JigsawLight[] Lights = [];
    public Image LevelImage = null!;
    public Text LevelName = null!;
    public Text GotLevel = null!;
    public SceneObject GoBtn = null!;

    /// <summary>Leads back to where a locked model can be won.</summary>
    public SceneObject LeaveBtn = null!;

    private static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    private PuzzleName Model => Jigsaws.GetLevelId(jigsaw);

    private JigsawPuzzlePanel Panel => Owner.GetAbove<JigsawPuzzlePanel>(withInactive: true)!;

    /// <summary>True when all jigsaws of the same model are solved and were not shown together yet.</summary>
    public bool IsDue(JigsawPuzzleEnumName level) => Jigsaws.GetEnumNameByLevelId(level) is { Count: > 0 } group
        && group.All(Jigsaws.CheckFinishState) && !JigsawRecord.ResultShown(Jigsaws.GetLevelId(level)).Value;

    public void ShowResult(JigsawPuzzleEnumName level)
    {
        // Must come first, since Model is worked out from this field on each use.
        jigsaw = level;
        JigsawRecord.ResultShown(Model).Value = true;
        Owner.SetActive(true);
        var group = Jigsaws.GetEnumNameByLevelId(level);
        // Spare places are hidden: with 4 places and 3 jigsaws, the last goes dark. Jigsaws beyond
        // the number of places are not shown.
        for (var i = 0; i < Lights.Length; i++)
        {
            Lights[i].Owner.SetActive(i < group.Count);
            if (i < group.Count) Lights[i].Light(group[i], i);
        }

        var player = PlayerDataManager.Instance;
        // Finished and unlocked are asked separately, so an unlocked model that isn't finished
        // still appears gray.
        Show(LevelImage, player.GetFinishStatus(Model) ? BundleNames.Model(Model) : BundleNames.Gray(Model));
        var isUnlocked = player.GetIsUnlockLevelAndCity(Model);
        GotLevel.Text = Texts.Get(isUnlocked ? TextId.ModelUnlocked : TextId.ModelLocked);
        GoBtn.SetActive(isUnlocked || Jigsaws.EnterUIFrom == GameState.puzzleResultPanel);
        // Reads the state set one line above, so exactly one of the two buttons is active.
        LeaveBtn.SetActive(!GoBtn.ActiveSelf);
        LevelName.Text = DescriptionPage.NameOf(Model);
    }

    protected override void OnCreated() => this.Listen(PuzzleManager.Instance.LevelStarting, OnStartLevel);

    protected override void OnDestroyed() => pictures.ForEach(picture => picture.Release());

    private void Show(Image image, string bundle)
    {
        var picture = new BundlePicture(image);
        // Kept so that OnDestroyed can release it.
        pictures.Add(picture);
        picture.Show(bundle);
    }

    private void CloseResult() => Owner.SetActive(false);

    private void Leave() => Panel.CloseThis(goToPuzzleLevel: false);

    private void GoToLevel()
    {
        if (Jigsaws.EnterUIFrom == GameState.puzzleResultPanel)
        {
            // The player came from a puzzle's result, so closing is enough and no puzzle is
            // started, even for a locked model.
            Panel.CloseThis(goToPuzzleLevel: true);
            return;
        }

        if (!PlayerDataManager.Instance.GetIsUnlockLevelAndCity(Model)) return;
        goesToLevel = true;
        // A jigsaw without an event starts the puzzle with no options; otherwise LeadsTo opens
        // that event's screen.
        PuzzleManager.Instance.StartPuzzle(Model, JigsawPuzzleManager.EventOf(jigsaw) is not { } activity ? null : new()
        {
            LeadsTo = () => OverallActivityManager.Instance.OpenOverallActivityUI(activity.Kind),
        });
    }

    private void OnStartLevel(PuzzleName level)
    {
        if (goesToLevel) Panel.CloseThis(goToPuzzleLevel: true);
    }
}
