using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>What the general-purpose dialog says, and what its buttons do.</summary>
/// <param name="Body">The main text; empty when the subtitle says everything.</param>
public sealed record DialogData(string Body = "")
{
    public string Title { get; init; } = "";

    public string Subtitle { get; init; } = "";

    public int SubtitleSize { get; init; } = 20;

    /// <summary>Replaces the picture that <see cref="DialogEmblem"/> finds for the text.</summary>
    public Sprite? Picture { get; init; }

    /// <summary>Adds a button that says no.</summary>
    public bool IsQuestion { get; init; }

    /// <summary>Empty for "OK".</summary>
    public string YesText { get; init; } = "";

    /// <summary>Empty for "Cancel".</summary>
    public string NoText { get; init; } = "";

    public Action? OnYes { get; init; }

    public Action? OnNo { get; init; }

    /// <summary>The least height of the body; a long one gets more.</summary>
    public float BodyHeight { get; init; } = 80;

    public float LineSpacing { get; init; } = 1;

    public int SmallestSize { get; init; } = 26;

    public int LargestSize { get; init; } = 26;

    /// <summary>Whether the back key answers, too.</summary>
    public bool ClosesOnBack { get; init; } = true;

    /// <summary>Lifts the dialog in front of the 3D models in the UI.</summary>
    public bool IsInFront { get; init; }
}
