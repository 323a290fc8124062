namespace Brenvale.Game.Player;

/// <summary>A stair event that puts its kit before those of all other activities while it runs.</summary>
public interface ILeadingKit : IKitOwner, IKitActivity;
