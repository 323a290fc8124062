/*
 * Shows a jigsaw's button picture and decides what a click on it does. OnInit sets the jigsaw and
 * the way out of the level, and has to run before a click. The click then starts a solved jigsaw,
 * offers the way to the activity for an unsolved one, or tells that the activity is closed.
 * Whether it is open is worked out anew at each use.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>A link from a level's result to one of its jigsaws, in colour once that is solved.</summary>
public sealed class JigsawPuzzleResultItem : Component
{
    private JigsawPuzzleEnumName currentJigsawPuzzle;
    private Action<bool>? exitBattlePanel;
    private BundlePicture? picture;

    public Image Icon = null!;

    private static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    private IJigsawEvent? Event => JigsawPuzzleManager.EventOf(currentJigsawPuzzle);

    /// <summary>
    /// Also false when no activity holds the jigsaw.
    /// </summary>
    private bool IsOpen => Event is { } activity && activity.IsOverAllActivated() && !activity.IsOverAllFinished();

    /// <param name="exitCallBack">Leaves the level for the activity.</param>
    public void OnInit(JigsawPuzzleEnumName jigsaw, Action<bool> exitCallBack)
    {
        (currentJigsawPuzzle, exitBattlePanel) = (jigsaw, exitCallBack);
        // Made once, so a second OnInit reuses it and does not read a sprite that Show may have
        // replaced.
        picture ??= new BundlePicture(Icon, Icon.Sprite);
        picture.Show(BundleNames.JigsawButton(jigsaw, isGray: !Jigsaws.CheckFinishStateAlready(jigsaw)));
    }

    public void OnClickThis()
    {
        // Comes first, so a closed activity also bars jigsaws that are solved.
        if (!IsOpen) HomeUi.Tell(Texts.Get(TextId.JigsawEventClosed), Texts.Get(TextId.KitGotIt));
        else if (Jigsaws.CheckFinishStateAlready(currentJigsawPuzzle))
            Jigsaws.StartLevel(currentJigsawPuzzle, GameState.puzzleResultPanel, true, JigsawSize.Pieces);
        else HomeUi.Ask(Texts.Get(TextId.JigsawGoToEvent), GoToActivityPanel, yesText: Texts.Get(TextId.CharacterGo));
    }

    protected override void OnDestroyed() => picture?.Release();

    private void GoToActivityPanel()
    {
        exitBattlePanel?.Invoke(false);
        // Asked again, since the activity may have ended while the question was open.
        if (IsOpen && Event is { } activity)
            PuzzleManager.Instance.LeadTo(() => OverallActivityManager.Instance.OpenOverallActivityUI(activity.Kind));
    }
}
