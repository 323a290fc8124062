namespace Brenvale.Game.Player;

/// <summary>Puts its kits at the head of the catalogue while it runs.</summary>
public interface IRunningKits : IKitPlace
{
    /// <summary>Empty while it is closed.</summary>
    IEnumerable<RunningKit> RunningKits { get; }
}
