using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A way to a model.</summary>
public sealed class PuzzleHowToGetItem : Component
{
    private Action? follow;

    public Text nameText = null!;

    public void Show(string name, Action go) => (nameText.Text, follow) = (name, go);

    private void OnGotoBtnHandler()
    {
        HomeUi.Close(GameState.PuzzleHowToGetNeedDialog);
        follow?.Invoke();
    }
}
