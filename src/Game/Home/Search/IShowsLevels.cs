namespace Brenvale.Game.Home;

/// <summary>A kit screen that the level search can send to one of its level cards.</summary>
public interface IShowsLevels
{
    void GoToLevel(PuzzleName level);
}
