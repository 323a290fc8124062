/*
 * Keeps the number as it was given and fits it to the ends and to whole numbers only when it is
 * read, so a value cut by a narrow range comes back when the range widens.
 */
namespace Brenvale.Engine;

/// <summary>Lets the player choose a number, or shows one as a bar.</summary>
public sealed class Slider : RangeControl
{
    private float value;

    public float Min
    {
        get;
        set => Change(ref field, value);
    }

    public float Max
    {
        get;
        set => Change(ref field, value);
    } = 1;

    /// <summary>Allows whole numbers only.</summary>
    public bool IsWhole
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The chosen number, always between both ends.</summary>
    public float Value
    {
        get => Fit(value);
        set
        {
            var before = Value;
            this.value = value;
            // Compares the fitted numbers: with whole numbers only, going from 2.2 to 2.4 raises
            // nothing.
            if (Value == before || !Owner.IsPlaced) return;
            ShowValue();
            Changed.Raise(Value);
        }
    }

    private float Part => Max > Min ? (Value - Min) / (Max - Min) : 0;

    protected override void MoveTo(float part) => Value = Min + Math.Clamp(part, 0, 1) * (Max - Min);

    protected override float GripOf(float part)
    {
        if (Handle == null) return 0;
        var track = Handle.Owner.Parent?.Rect?.Size ?? default;
        // The handle's whole length as a part of the track, halved below: 20 on a track of 200
        // gives 0.1, so a press within 0.05 of the middle keeps its distance.
        var half = From is FillFrom.Bottom or FillFrom.Top ? Handle.Height / Math.Max(track.Y, 1) : Handle.Width / Math.Max(track.X, 1);
        return MathF.Abs(part - Part) <= half / 2 ? part - Part : 0;
    }

    protected override void ShowValue()
    {
        Span(Fill, 0, Part);
        Span(Handle, Part, Part);
    }

    private float Fit(float number)
    {
        if (IsWhole) number = MathF.Round(number);
        // Math.Clamp throws when its ends are reversed; with Min 5 and Max still 1, the number
        // reads as 5.
        return Math.Clamp(number, Min, MathF.Max(Min, Max));
    }

    private void Change<T>(ref T field, T now)
    {
        field = now;
        if (IsRunning) ShowValue();
    }
}
