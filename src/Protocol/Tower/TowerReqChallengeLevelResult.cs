namespace Brenvale.Protocol;

/// <summary>Reports a finished floor.</summary>
public sealed class TowerReqChallengeLevelResult : ReqChallengeLevel, ITowerRequest
{
    public TowerAttributeValue towerTypeId { get; set; }

    /// <summary>The prop that finished the model, if the player used it.</summary>
    public List<CBagItem> costItemList = [];
}
