namespace Brenvale.Engine;

/// <summary>A moment of a clip at which a method beside the animator is called with a text.</summary>
[Data]
public sealed class ClipEvent
{
    /// <summary>Seconds; negative means the clip's end.</summary>
    public float Time { get; set; } = -1;

    public string Method { get; set; } = "AnimationEvent";

    public string Text { get; set; } = "";

    /// <summary>Given to the method instead of the text, by clips that code extends.</summary>
    [NotStored]
    public object? Argument { get; set; }
}
