namespace Brenvale.Protocol;

/// <summary>Makes a model or floor from its plan.</summary>
public sealed class MakeHouseModelReq
{
    public int modelId;
}
