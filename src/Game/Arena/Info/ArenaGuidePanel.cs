using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>Greets a player who is in the arena for the first time, and ends the guide. Its data: whether that is finished.</summary>
public sealed class ArenaGuidePanel : DataPanelBase
{
    private bool m_IsFinishedGuide;

    public Text DescribleTxt = null!;
    public Text receiveText = null!;
    public SceneObject CloseBtn = null!;

    public override void Init(object? data)
    {
        m_IsFinishedGuide = data is true;
        CloseBtn.SetActive(m_IsFinishedGuide);
        DescribleTxt.Text = Texts.Get(m_IsFinishedGuide ? TextId.ArenaGoodbye : TextId.ArenaWelcome);
        receiveText.Text = Texts.Get(m_IsFinishedGuide ? TextId.Ok : TextId.ArenaStart);
    }

    public override void Reset()
    {
    }

    private void OnStartButtonClick()
    {
        OnCloseBtnClick();
        if (!m_IsFinishedGuide) ArenaManager.Instance.ArenaGuidePanelClosed.Raise(false);
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.ArenaGuidePanel);
}
