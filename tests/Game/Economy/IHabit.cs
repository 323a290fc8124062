namespace Brenvale.Game.Tests.Economy;

/// <summary>What a simulated player does every day with one part of the game. Refusals are no faults: most of it opens later.</summary>
internal interface IHabit
{
    void Practise(EconomyGame game);
}
