using Brenvale.Engine;
using Brenvale.Game.Arena;

namespace Brenvale.Game.Tests.Arena;

/// <summary>A player who can enter the arena of the real server, and is played by touches.</summary>
public abstract class ArenaTest : IDisposable
{
    protected static ArenaManager Arena => ArenaManager.Instance;

    protected static PlayerDataManager Player => PlayerDataManager.Instance;

    protected static UIManager Panels => UIManager.Instance;

    protected TestGame Game { get; } = new(PlayerStage.Rich);

    protected Hand Hand => Game.Hand;

    protected static string DialogText => Panels.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void CloseGreetings()
    {
        Game.App.Run(1);
        foreach (var button in new[] { "ClickBg", "YesBtnObj" })
        {
            if (Hand.Sight.CanTouch(button)) Hand.Click(button);
        }

        Game.App.RunUntilIdle();
    }
}
