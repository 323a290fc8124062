namespace Brenvale.Protocol;

/// <summary>An opened piggy bank.</summary>
public sealed record ReceivePiggyBankResData(
    TowerAttributeValue towerTypeId, PiggyBank piggyBank, List<CBagItem> changeItemList, List<CBagItem> receivedItemList) : IGoodsTotals;
