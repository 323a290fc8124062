namespace Brenvale.Server;

/// <summary>How far a player is with a piece of furniture, in the numbers of the messages.</summary>
internal enum FurnitureState
{
    Made = 1,

    /// <summary>There is a plan, but too few tokens.</summary>
    Plan = 2,
    NoPlan = 3,
    CanBeMade = 4,
}
