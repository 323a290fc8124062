namespace Brenvale.Game.Activities.Fortune;

/// <summary>What a card of the fortune tower shows.</summary>
public enum FortuneItemType
{
    /// <summary>A fragment, lucky coins, or the bomb.</summary>
    Common = 0,

    /// <summary>A model of the kit.</summary>
    Puzzle = 1,

    /// <summary>A piece of the character.</summary>
    Charactor = 2,
}
