namespace Brenvale.Protocol;

/// <summary>The decorations after some were put away.</summary>
public sealed class DeleteDecorateData
{
    public int currentArea;
    public int areaTotal;
    public List<DecorateServerPoint> decorateList = [];
}
