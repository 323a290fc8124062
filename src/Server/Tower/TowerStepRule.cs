namespace Brenvale.Server;

/// <summary>One step of the token exchange.</summary>
internal sealed class TowerStepRule
{
    public int Tokens { get; set; }

    /// <summary>The place of a model in the round's kit, from 1; 0 for none.</summary>
    public int Model { get; set; }

    /// <summary>Kinds and counts.</summary>
    public Dictionary<int, int> Goods { get; set; } = [];
}
