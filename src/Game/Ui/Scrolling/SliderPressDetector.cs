using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Tells when the player takes hold of a slider, and when the player lets it go.</summary>
public sealed class SliderPressDetector : Component, IPointerDown, IPointerUp
{
    /// <summary>Called with true for a press and with false for its end.</summary>
    public event Action<bool>? OnPointerDownAction;

    public Slider slider => Get<Slider>()!;

    public void OnPointerDown(PointerEvent e) => OnPointerDownAction?.Invoke(true);

    public void OnPointerUp(PointerEvent e) => OnPointerDownAction?.Invoke(false);
}
