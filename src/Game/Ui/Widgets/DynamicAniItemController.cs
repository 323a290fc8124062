using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A notice with a text that is only known when it shows.</summary>
public sealed class DynamicAniItemController : Component
{
    // Room for the picture before the text.
    private const string Indent = "    ";

    /// <summary>The fixed label before a time.</summary>
    public Text m_vipTxt = null!;

    /// <summary>The text behind the label.</summary>
    public Text m_content = null!;

    /// <summary>The text that stands alone.</summary>
    public Text m_commonTex = null!;

    public void Init(DynamicAnimationData data)
    {
        if (!Enum.IsDefined(data.showType)) return;
        var isTime = data.showType == ShowType.Time;
        m_vipTxt.Owner.SetActive(isTime);
        m_content.Owner.SetActive(isTime);
        m_commonTex.Owner.SetActive(!isTime);
        (isTime ? m_content : m_commonTex).Text = Indent + data.changeData;
    }

    public void Stop() => Owner.SetActive(false);
}
