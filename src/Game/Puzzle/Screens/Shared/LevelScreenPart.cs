using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>One behaviour of a level screen, on an object below it.</summary>
public abstract class LevelScreenPart<TScreen> : Component
    where TScreen : LevelScreen
{
    private TScreen? screen;

    protected static PuzzleManager Puzzle => PuzzleManager.Instance;

    protected TScreen Screen => screen != null ? screen : screen = Owner.GetAbove<TScreen>(withInactive: true)!;

    protected static void PlaySound(string name) => App.Current.Get<ControlSounds>().Play(name);
}
