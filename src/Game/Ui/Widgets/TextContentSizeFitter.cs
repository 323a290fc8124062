using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Keeps a rectangle as wide as a text.</summary>
public sealed class TextContentSizeFitter : Component
{
    private string? m_old;

    public TextGraphic? m_targetText { get; set; }

    public void UpdateSize() => Rect!.Width = m_targetText!.PreferredWidth;

    protected override void OnFrame()
    {
        if (m_targetText == null || m_targetText.Text == m_old) return;
        m_old = m_targetText.Text;
        UpdateSize();
    }
}
