namespace Brenvale.Protocol;

/// <summary>Asks how battles are won more easily.</summary>
public sealed class ArenaSuccessTipRequestmData
{
    public List<int> typeList = [];
}
