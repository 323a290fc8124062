using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Panels that show made-up data.</summary>
public abstract class PanelTest : IDisposable
{
    protected PanelStage Stage { get; } = new();

    protected static UIManager Ui => UIManager.Instance;

    protected static string DialogText => Ui.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;

    protected string ToastText => Stage.Read(GameState.ToastPrefab, "Label");

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T Show<T>(GameState panel, object? data)
        where T : Component
    {
        Ui.ShowUIWithInputData(panel, UIGroup.SECOND, data);
        Stage.App.Run(0.3f);
        return Ui.GetObjByGameState(panel)!.Get<T>()!;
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
