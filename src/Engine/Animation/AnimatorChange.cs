namespace Brenvale.Engine;

/// <summary>A transition between two animator states, taken when its trigger or switch is set.</summary>
[Data]
public sealed class AnimatorChange
{
    /// <summary>Empty for any state.</summary>
    public string From { get; set; } = "";

    public string To { get; set; } = "";

    public string When { get; set; } = "";

    /// <summary>False waits for the switch to be off.</summary>
    public bool Is { get; set; } = true;
}
