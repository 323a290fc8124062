namespace Brenvale.Server;

/// <summary>A feature that counts what players do. Every class of this kind in the server is found at the start.</summary>
internal interface IActCounter
{
    /// <param name="subject">The level, character or pet with which it was done; 0 where that does not matter.</param>
    void Count(Player player, PlayerAct act, int amount, int subject);
}
