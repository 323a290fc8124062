using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Loads a screen anew that stays open over midnight. One that waits behind a level is loaded when it is shown again.
/// </summary>
public sealed class NewDayReload : Component
{
    private Action load = null!;
    private Func<bool>? isReady;
    private bool isDue;

    /// <param name="isReady">False while the screen must stay as it is, such as during a draw.</param>
    public static void Add(Component screen, Action load, Func<bool>? isReady = null)
    {
        var reload = screen.Owner.Add<NewDayReload>();
        (reload.load, reload.isReady) = (load, isReady);
    }

    protected override void OnCreated() => this.Listen(TimeManager.OnNewDay, () => isDue = true);

    protected override void OnFrame()
    {
        if (!isDue || isReady?.Invoke() == false) return;

        isDue = false;
        load();
    }
}
