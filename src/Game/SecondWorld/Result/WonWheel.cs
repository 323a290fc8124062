using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>A star of the result flies to a picture of the wheel that it has won, and opens the wheel.</summary>
public sealed class WonWheel : Component
{
    private const float SecondsToSeeIt = 0.7f;
    private const float SecondsOfFlight = 0.4f;

    /// <summary>The star in the result from which the flying one starts.</summary>
    public SceneObject? LastStar;
    public SceneObject StarFlyObj = null!;
    public SceneObject Picture = null!;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    /// <summary>Opens the wheel that the last result has won, once; false without one. Another tap meanwhile changes nothing.</summary>
    /// <param name="onClosed">Runs when the player has left the wheel.</param>
    public bool TryOpen(PuzzleName level, Action onClosed)
    {
        if (Owner.ActiveSelf) return true;
        if (!World.CanShowTurnTable) return false;

        World.CanShowTurnTable = false;
        Owner.SetActive(true);
        StarFlyObj.Position = LastStar!.Position;
        Animate.Position(StarFlyObj, Picture.Position, SecondsOfFlight).Delay(SecondsToSeeIt).OnDone(() => Open(new(level, onClosed)));
        return true;
    }

    private void Open(SecondWorldTurntable wheel)
    {
        LevelSounds.Play("star");
        Owner.SetActive(false);
        UIManager.Instance.ShowUIWithInputData(GameState.SecondWorldTurnTablePanel, UIGroup.SECOND, wheel);
    }
}
