namespace Brenvale.Game.Player;

/// <summary>An activity, a draw or an offer to which kits belong.</summary>
public interface IKitOwner : IKitPlace
{
    /// <summary>Null for a kit that is not its own.</summary>
    KitRun? RunOf(Kit kit);
}
