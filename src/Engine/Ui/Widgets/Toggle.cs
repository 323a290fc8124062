namespace Brenvale.Engine;

/// <summary>Is on or off, and changes with each tap.</summary>
public sealed class Toggle : Control, IPointerClick
{
    private bool isOn;

    /// <summary>Raised with the new value, also when code changes it.</summary>
    public Signal<bool> Changed { get; } = new();

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || (!value && Group.OrNone() is { } group && group.MustKeep(this))) return;
            isOn = value;
            ShowMark();
            if (isOn && IsRunning) Group.OrNone()?.Choose(this);
            if (Owner.IsPlaced) Changed.Raise(isOn);
        }
    }

    /// <summary>Seen only while the toggle is on.</summary>
    public SceneObject? Mark
    {
        get;
        set
        {
            field = value;
            if (IsRunning) ShowMark();
        }
    }

    /// <summary>Lets only one of several toggles be on; the group of the object around it if not given.</summary>
    public ToggleGroup? Group
    {
        get;
        set
        {
            if (IsRunning) field.OrNone()?.Remove(this);
            field = value;
            if (IsRunning) field.OrNone()?.Add(this);
        }
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (Group == null) Group = Owner.Parent?.Get<ToggleGroup>();
        else Group.Add(this);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Group.OrNone()?.Remove(this);
    }

    internal override void ShowAnew()
    {
        base.ShowAnew();
        ShowMark();
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (!IsUsable) return;
        PlaySound();
        IsOn = !IsOn;
    }

    private void ShowMark()
    {
        if (Mark != null) Mark.SetActive(isOn);
    }
}
