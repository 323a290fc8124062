using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Switches a picture or text to greyscale and back.</summary>
public sealed class UIGray : Component
{
    private Material? m_grayMat;

    public Graphic? m_target { get; set; }

    /// <summary>How the picture looks otherwise; the plain look if not given.</summary>
    public Material? m_defalutMat { get; set; }

    public void SetUIGray()
    {
        if (m_target != null) m_target.Material = m_grayMat ??= new Material("Custom/UI-Gray");
    }

    public void Recovery()
    {
        if (m_target != null) m_target.Material = m_defalutMat;
    }
}
