namespace Brenvale.Engine;

/// <summary>Does something when it is tapped.</summary>
public sealed class Button : Control, IPointerClick
{
    public Button() => PressedScale = 0.94f;

    public Signal Clicked { get; } = new();

    /// <summary>Acts as if the player had tapped it; does nothing while it can't be used.</summary>
    public void Click()
    {
        if (!IsUsable) return;
        PlaySound();
        Clicked.Raise();
    }

    void IPointerClick.OnPointerClick(PointerEvent e) => Click();
}
