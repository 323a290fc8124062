namespace Brenvale.Game.Ui;

/// <summary>The screens that the player has left for others and can come back to, the latest one last.</summary>
internal sealed class ScreenTrail
{
    private readonly List<LeftScreen> left = [];

    public void Add(LeftScreen screen) => left.Add(screen);

    /// <summary>Takes the screen to which another one leads back; null when it was opened in another way.</summary>
    public LeftScreen? TakeBefore(GameState screen)
    {
        if (left.LastOrDefault() is not { } last || last.Next != screen) return null;
        left.RemoveAt(left.Count - 1);
        return last;
    }

    /// <summary>Another screen takes the place of one, and leads back to where that would have led.</summary>
    public void Replace(GameState screen, GameState next)
    {
        if (left.LastOrDefault() is { } last && last.Next == screen) last.Next = next;
    }

    /// <summary>A screen has closed for good, and with it the way over those that were left before it.</summary>
    public void Forget(GameState closed, List<GameState> open)
    {
        while (TakeBefore(closed) is { } before && !open.Contains(before.State)) closed = before.State;
    }
}
