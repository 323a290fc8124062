namespace Brenvale.Protocol;

/// <summary>The decorations after one was placed or moved, or as they are.</summary>
public sealed class EditDecorateData
{
    public int currentArea;
    public int areaTotal;

    /// <summary>The placement that was edited.</summary>
    public string uuid = "";
    public List<DecorateServerPoint> decorateList = [];
}
