/*
 * Hides the panel and then starts whatever level PuzzleManager holds as current, so that level has
 * to be set before the button is pressed.
 */
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Home;

/// <summary>A plain confirmation that starts the current level.</summary>
public sealed class PayPanel : Component
{
    public PuzzleName SelectPzName { get; private set; }

    public void InitData(PuzzleName level) => SelectPzName = level;

    public void PayBtnCallBack()
    {
        CancelBtnCallBack();
        PuzzleManager.Instance.StartPuzzle();
    }

    public void CancelBtnCallBack() => UIManager.Instance.HideUI(GameState.PayPanel);
}
