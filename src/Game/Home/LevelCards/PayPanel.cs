using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Home;

/// <summary>A plain confirmation that starts the current level.</summary>
public sealed class PayPanel : Component
{
    public PuzzleName selectPzName { get; private set; }

    public void initData(PuzzleName level) => selectPzName = level;

    public void PayBtnCallBack()
    {
        CancleBtnCallBack();
        PuzzleManager.Instance.StartPuzzle();
    }

    public void CancleBtnCallBack() => UIManager.Instance.HideUI(GameState.PayPanel);
}
