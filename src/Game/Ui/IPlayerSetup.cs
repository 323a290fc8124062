using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A feature's share in the prepared players. It is found by itself, and never runs in a player's own game.</summary>
public interface IPlayerSetup
{
    /// <summary>Lower ones run first; levels, cities and goods come before 0.</summary>
    int Order => 0;

    /// <summary>
    /// Brings a logged-in player to a stage by the feature's own calls. The messages that it sends are answered before the next
    /// feature's turn; <c>App.Current.RunUntil</c> waits for one earlier.
    /// </summary>
    void Advance(PlayerStage stage)
    {
    }

    /// <summary>Sends a request and lets the game run until it has called back.</summary>
    static void Wait(Action<Action> send)
    {
        var isDone = false;
        send(() => isDone = true);
        App.Current.RunUntil(() => isDone);
    }

    /// <summary>Opens a panel that needs more than <see cref="UIManager.ShowUI"/>; false for the states of other features.</summary>
    bool TryOpen(GameState state) => false;
}
