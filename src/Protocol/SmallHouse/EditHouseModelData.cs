namespace Brenvale.Protocol;

/// <summary>The room after an edit. A refusal brings the room as it is.</summary>
public sealed class EditHouseModelData
{
    /// <summary>The placement that was edited.</summary>
    public string uuid = "";
    public SmallHouseItemData? curRoom;
}
