namespace Brenvale.Protocol;

/// <summary>One task of the first days.</summary>
public class SevenSignTaskMsgData
{
    public int id;
    public List<CBagItem> itemList = [];

    /// <summary>The count, and the level or stars that a character must have, as in "1,5".</summary>
    public string? finishCond;
    public SevenSignStatus status;
    public int scheduleSum;
}
