namespace Brenvale.Game.Activities.Draws;

/// <summary>A panel that several gachas open, each under a state of its own.</summary>
public abstract class DrawPanel<TData> : DataPanelBase
    where TData : class
{
    protected TData Data { get; private set; } = null!;

    public sealed override void Init(object? data) =>
        Data = data as TData ?? throw new ArgumentException($"{Name} must be opened with a {typeof(TData).Name}.");

    public override void Reset()
    {
    }

    public void Close()
    {
        var state = UIManager.Instance.PanelsByState.FirstOrDefault(open => open.Value == Owner).Key;
        if (UIManager.Instance.GetObjByGameState(state) != Owner) return;

        UIManager.Instance.HideUI(state);
        OnClosedByPlayer();
    }

    /// <summary>Does not run when something else closes the panel, such as the end dialog.</summary>
    protected virtual void OnClosedByPlayer()
    {
    }
}
