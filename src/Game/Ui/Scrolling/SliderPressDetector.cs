using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Tells when the player takes hold of a slider, and when the player lets it go.</summary>
public sealed class SliderPressDetector : Component, IPointerDown, IPointerUp
{
    /// <summary>Called with true for a press and with false for its end.</summary>
    public Signal<bool> Pressed { get; } = new();

    public Slider Slider => Get<Slider>()!;

    public void OnPointerDown(PointerEvent e) => Pressed.Raise(true);

    public void OnPointerUp(PointerEvent e) => Pressed.Raise(false);
}
