namespace Brenvale.Protocol;

/// <summary>The travel diary's tasks after a task event.</summary>
public sealed class TraveFinishEventData
{
    public List<TravelDiaryTaskMsgData> travelDiaries = [];
    public bool taskReset;
}
