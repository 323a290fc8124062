namespace Brenvale.Protocol;

/// <summary>A model of a box.</summary>
public class SevenSignModelData
{
    public int modelId;

    /// <summary>1 when the player has it already.</summary>
    public int modelStatus;
    public int modelSum;
}
