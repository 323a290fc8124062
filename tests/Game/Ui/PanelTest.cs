/*
 * Gives a derived test class its own PanelStage and short ways to open a panel, press its buttons
 * and read the dialog or toast on it. Show and Click let 0.3 seconds pass after each action, so a
 * test reads the state that follows.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Panels that show made-up data.</summary>
public abstract class PanelTest : IDisposable
{
    protected PanelStage Stage { get; } = new();

    protected static UIManager Ui => UIManager.Instance;

    protected string DialogText => Stage.Read(GameState.CommonDialog, "bodyInfoText");

    protected string ToastText => Stage.Read(GameState.ToastPrefab, "Label");

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T Show<T>(GameState panel, object? data)
        where T : Component
    {
        Stage.Open<T>(panel, data);
        Stage.App.Run(0.3f);
        return Stage.Find<T>(panel);
    }

    protected void Click(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Stage.Hand.Click(button);
            Stage.App.Run(0.3f);
        }
    }
}
