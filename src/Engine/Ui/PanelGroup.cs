namespace Brenvale.Engine;

/// <summary>Fades everything below its object, and switches its controls and its touches off together.</summary>
public sealed class PanelGroup : Component, IFades
{
    /// <summary>Opacity, on top of each graphic's own.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>False disables all controls below.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsRunning) ShowOnControls();
        }
    } = true;

    /// <summary>False lets touches through to what lies behind.</summary>
    public bool BlocksHits = true;

    protected internal override void OnEnabled()
    {
        if (!Interactable) ShowOnControls();
    }

    protected internal override void OnDisabled()
    {
        if (!Interactable) ShowOnControls();
    }

    private void ShowOnControls()
    {
        foreach (var control in Owner.GetAllBelow<Control>()) control.ShowState();
    }
}
