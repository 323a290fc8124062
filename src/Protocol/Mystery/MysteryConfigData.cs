namespace Brenvale.Protocol;

/// <summary>All tasks of the day.</summary>
public sealed class MysteryConfigData : IGoodsTotals
{
    public List<CBagItem> baseItemList = [];

    /// <summary>Until the next tasks.</summary>
    public long leftTimeInMsec;
    public List<MysteryBattleData> secretList = [];

    List<CBagItem> IGoodsTotals.changeItemList => baseItemList;
}
