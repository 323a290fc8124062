using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A notice with a text that is only known when it shows.</summary>
public sealed class DynamicAniItemController : Component
{
    // Room for the picture before the text.
    private const string Indent = "    ";

    /// <summary>The fixed label before a time.</summary>
    public Text VipTxt = null!;

    /// <summary>The text behind the label.</summary>
    public Text Content = null!;

    /// <summary>The text that stands alone.</summary>
    public Text CommonTex = null!;

    public void Init(DynamicAnimationData data)
    {
        if (!Enum.IsDefined(data.ShowType)) return;
        var isTime = data.ShowType == ShowType.Time;
        VipTxt.Owner.SetActive(isTime);
        Content.Owner.SetActive(isTime);
        CommonTex.Owner.SetActive(!isTime);
        (isTime ? Content : CommonTex).Text = Indent + data.ChangeData;
    }

    public void Stop() => Owner.SetActive(false);
}
