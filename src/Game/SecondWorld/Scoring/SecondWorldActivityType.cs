namespace Brenvale.Game.SecondWorld;

/// <summary>The activities that are played by the rules of the second world.</summary>
public enum SecondWorldActivityType
{
    Default = 0,
    TreasureHunt = 1,
    Tower = 2,
    Championships = 3,
}
