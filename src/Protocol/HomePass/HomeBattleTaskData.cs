namespace Brenvale.Protocol;

/// <summary>How far a task of the pass is.</summary>
public sealed class HomeBattleTaskData
{
    public int id;

    /// <summary>The count so far; for the purchase of hearts its price.</summary>
    public int num;
    public PetHomeBattleTaskStatus state;
}
