using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>A star of the result flies to a picture of the wheel that it has won, and opens the wheel.</summary>
public sealed class WonWheel : Component
{
    private const float SecondsBefore = 2.1f;
    private const float SecondsToSeeIt = 0.7f;
    private const float SecondsOfFlight = 0.4f;

    /// <summary>The star in the result from which the flying one starts.</summary>
    public SceneObject? LastStar;
    public SceneObject StarFlyObj = null!;
    public SceneObject Picture = null!;

    private PuzzleName level;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    public void Offer(PuzzleName wonBy)
    {
        level = wonBy;
        Owner.SetActive(false);
        if (World.canShowTurnTable) CallLater(ShowWhenFree, SecondsBefore);
    }

    /// <summary>Waits while another panel is open over the result.</summary>
    private void ShowWhenFree()
    {
        if (!World.canShowTurnTable) return;
        if (UIManager.Instance.GetCurrentStateWithoutNotices() != GameState.SecondWorldResultPanel)
        {
            CallLater(ShowWhenFree, SecondsBefore);
            return;
        }

        World.canShowTurnTable = false;
        Owner.SetActive(true);
        StarFlyObj.Position = LastStar!.Position;
        Animate.Position(StarFlyObj, Picture.Position, SecondsOfFlight).Delay(SecondsToSeeIt).OnDone(Open);
    }

    private void Open()
    {
        LevelSounds.Play("star");
        Owner.SetActive(false);
        UIManager.Instance.ShowUIWithInputData(GameState.SecondWorldTurnTablePanel, UIGroup.SECOND, new SecondWorldTurntable(level));
    }
}
