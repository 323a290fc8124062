namespace Brenvale.Game.Activities.WishTree;

/// <summary>One of the three trees: a level that a draw unlocks and whose first shared picture pays.</summary>
public sealed class WishTreeLevelData(PuzzleName level, string label, int share)
{
    private readonly StoredBool isUnlocked = new($"wishTreeLevelDataIsUnlockKey{(int)level}");

    public PuzzleName Level => level;

    /// <summary>Its name in activity reports.</summary>
    public string Label => label;

    /// <summary>How many of a hundred ordinary draws find it.</summary>
    public int Share => share;

    public bool IsUnlocked
    {
        get => isUnlocked.Value;
        internal set => isUnlocked.Value = value;
    }

    public bool IsFinish => PlayerDataManager.Instance.GetFinishStatus(level);

    internal WishTreeShare Reward { get; } = new($"{level}ShareState", 888);
}
