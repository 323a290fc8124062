namespace Brenvale.Game.Activities.Fortune;

/// <summary>The cards of a ride as the device stores them.</summary>
internal sealed class FortuneRecordData
{
    public List<FortuneFloorData> floorDataList = [];
}
