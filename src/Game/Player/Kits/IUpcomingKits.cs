namespace Brenvale.Game.Player;

/// <summary>Keeps kits out of the catalogue until it offers them.</summary>
public interface IUpcomingKits
{
    IEnumerable<int> UpcomingKits { get; }
}
