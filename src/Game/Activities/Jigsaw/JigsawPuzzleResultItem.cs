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
    private Action<bool>? ExiteBattlePanel;
    private BundlePicture? picture;

    public Image Icon = null!;

    private static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    private IJigsawEvent? Event => JigsawPuzzleManager.EventOf(currentJigsawPuzzle);

    private bool IsOpen => Event is { } activity && activity.IsOverAllActived() && !activity.IsOverAllFinished();

    /// <param name="exiteCallBack">Leaves the level for the activity.</param>
    public void OnInit(JigsawPuzzleEnumName jigsaw, Action<bool> exiteCallBack)
    {
        (currentJigsawPuzzle, ExiteBattlePanel) = (jigsaw, exiteCallBack);
        picture ??= new BundlePicture(Icon, Icon.Sprite);
        picture.Show(BundleNames.JigsawButton(jigsaw, isGray: !Jigsaws.CheckFinishStateAready(jigsaw)));
    }

    public void OnClickThis()
    {
        if (!IsOpen) HomeUi.Tell(Texts.Get(TextId.JigsawEventClosed), Texts.Get(TextId.KitGotIt));
        else if (Jigsaws.CheckFinishStateAready(currentJigsawPuzzle))
            Jigsaws.StartLevel(currentJigsawPuzzle, GameState.puzzleResultPanel, true, JigsawSize.Pieces);
        else HomeUi.Ask(Texts.Get(TextId.JigsawGoToEvent), GoToActivityPanel, yesText: Texts.Get(TextId.CharacterGo));
    }

    protected override void OnDestroyed() => picture?.Release();

    private void GoToActivityPanel()
    {
        ExiteBattlePanel?.Invoke(false);
        if (IsOpen && Event is { } activity)
            PuzzleManager.Instance.LeadTo(() => OverallActivityManager.Instance.OpenOverallActivityUI(activity.Kind));
    }
}
