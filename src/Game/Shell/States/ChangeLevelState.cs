/*
 * Covers the gap between two combo levels with the loading screen while SwitchScene starts the
 * next puzzle or, after the last one, requests the result.
 */
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Shell;

/// <summary>Between two levels of a combo challenge.</summary>
public sealed class ChangeLevelState() : SceneState(StateName.ChangeLevelState)
{
    public override void OnEnter()
    {
        AddEventHandler();
        ShowLoading();
        SwitchScene();
    }

    public override void OnExit() => RemoveEventHandler();

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName) => HideLoading();

    private static void SwitchScene()
    {
        var challenge = ComBosPuzzleManager.Instance;
        if (challenge.IsCompleted())
        {
            // No level is started on this path, so the loading screen has to be taken down here.
            HideLoading();
            challenge.SendRequestResultData();
            return;
        }

        challenge.StartPuzzle(challenge.GetChallengeLevel());
    }
}
