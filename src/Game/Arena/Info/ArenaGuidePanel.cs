using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>Greets a player who is in the arena for the first time, and ends the guide. Its data: whether that is finished.</summary>
public sealed class ArenaGuidePanel : DataPanelBase
{
    private bool isFinishedGuide;

    public Text DescriptionTxt = null!;
    public Text ReceiveText = null!;
    public SceneObject CloseBtn = null!;

    public override void Init(object? data)
    {
        isFinishedGuide = data is true;
        CloseBtn.SetActive(isFinishedGuide);
        DescriptionTxt.Text = Texts.Get(isFinishedGuide ? TextId.ArenaGoodbye : TextId.ArenaWelcome);
        ReceiveText.Text = Texts.Get(isFinishedGuide ? TextId.Ok : TextId.ArenaStart);
    }

    public override void Reset()
    {
    }

    private void OnStartButtonClick()
    {
        OnCloseBtnClick();
        if (!isFinishedGuide) ArenaManager.Instance.GuideClosed.Raise(false);
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.ArenaGuidePanel);
}
