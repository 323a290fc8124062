namespace Brenvale.Engine;

/// <summary>Shows which part of a scroll view's content is visible, and lets the player drag it.</summary>
public sealed class ScrollBar : RangeControl
{
    // Pulled past an end, the handle shrinks, but not to nothing.
    private const float SmallestSize = 0.04f;
    private float value;

    /// <summary>Where the handle is, 0 to 1; beyond both while a list is pulled past its end.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            this.value = value;
            if (!Owner.IsPlaced) return;
            ShowValue();
            Changed.Raise(value);
        }
    }

    /// <summary>The length of the handle as a part of the whole.</summary>
    public float Size
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsRunning) ShowValue();
        }
    } = 0.2f;

    private float Start => value * (1 - Size);

    protected override void MoveTo(float part)
    {
        if (Size < 1) Value = Math.Clamp(part / (1 - Size), 0, 1);
    }

    // A press beside the handle puts its middle there.
    protected override float GripOf(float part) => part >= Start && part <= Start + Size ? part - Start : Size / 2;

    protected override void ShowValue()
    {
        var start = Math.Clamp(Start, 0, 1 - SmallestSize);
        Span(Handle, start, Math.Clamp(Start + Size, start + SmallestSize, 1));
    }
}
