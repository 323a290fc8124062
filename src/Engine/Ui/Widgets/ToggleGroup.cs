namespace Brenvale.Engine;

/// <summary>Keeps exactly one of its toggles on, once one has been chosen.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];
    private Toggle? chosen;

    /// <summary>Lets a tap switch off the one that is on.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>The toggle that is on.</summary>
    public Toggle? Chosen => chosen is { IsOn: true } ? chosen.OrNone() : null;

    internal void Add(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn) Choose(toggle);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal void Choose(Toggle toggle)
    {
        chosen = toggle;
        for (var i = 0; i < toggles.Count; i++)
        {
            if (!ReferenceEquals(toggles[i], toggle)) toggles[i].IsOn = false;
        }
    }

    internal bool MustKeep(Toggle toggle) => !AllowsNone && toggle.IsRunning && ReferenceEquals(chosen, toggle);
}
