/*
 * Gives each kind of pass task an explicit number, so that reordering the members leaves their
 * values unchanged.
 */
namespace Brenvale.Protocol;

/// <summary>What a task of the pet home's pass counts.</summary>
public enum PetHomeBattleTaskType
{
    None = 0,
    DailyReceiveToken = 1,
    DailySendPetGift = 2,
    DailySendHatGift = 3,
    DailyHelpPet = 4,
    TotalMakeModelCount = 5,
    TotalMakeFlyCount = 6,
    TotleHelpPetTimes = 7,
    /// <summary>
    /// For this task HomeBattleTaskData.num holds the price of the hearts, not a count.
    /// </summary>
    DiamondBuyToken = 8,
    SendToSpecificPet = 9,
    TotalConsumeCion = 10,
    TotalConsumeDiamond = 11,
    OpenBoxTimes = 12,
    GetDecorateCount = 13,
    TotalMakeHouseModelCount = 14,
}
