/*
 * Plays the slides by itself when the panel starts: a routine waits, scrolls to the next item and
 * waits again until the list ends. GoTutorial owns that routine, and currentIndex holds its
 * position.
 */
using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Slides that show how a landmark becomes the player's home.</summary>
public sealed class MyWorldChangeModeTutorialPanel : Component
{
    public List<SceneObject> ItemList = [];
    public ScrollToSelectItem ScrollToSelectItem = null!;

    /// <summary>Seconds that each page stays.</summary>
    public float AnimationTime = 1;
    public float SlidingTime = 0.2f;

    private int currentIndex;
    private Routine? showTutorial;

    public void GoTutorial()
    {
        // At most one routine may run, because two would both advance currentIndex and skip
        // slides.
        StopRoutine(showTutorial);
        showTutorial = StartRoutine(Slide());
    }

    public void OnClickHide() => UIManager.Instance.HideUI(GameState.MyWorldChangeModeTutorialPanel);

    protected override void OnStart() => GoTutorial();

    private IEnumerator Slide()
    {
        yield return Wait.Seconds(AnimationTime);
        // The index rises before the test, so item 0 is only waited on. Three items give scrolls
        // to 1 and 2; an empty list ends after the first wait.
        while (++currentIndex < ItemList.Count)
        {
            ScrollToSelectItem.CenterToSelectedSpecified(ItemList[currentIndex], SlidingTime);
            yield return Wait.Seconds(AnimationTime);
        }
    }
}
