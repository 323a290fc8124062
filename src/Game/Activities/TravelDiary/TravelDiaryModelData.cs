using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>A reward along the travel diary's track: a model of its kit, or pieces of its character.</summary>
public sealed class TravelDiaryModelData(TravelDiaryConfig_TraveDiaryConfigLevelExchange row)
{
    private const int SecondFormPieces = 2;

    public int Id => row.Id;

    public PuzzleName Level => (PuzzleName)row.LevelID;

    /// <summary>The miles that reach it.</summary>
    public int LevelExchangeNum => row.LevelExchageNum;

    public bool IsPieces => row.ExchageGoodsType > 0;

    public CharacterForm Form => row.ExchageGoodsType == SecondFormPieces ? CharacterForm.Second : CharacterForm.First;

    public int ExchangeGoodsNum => row.ExchageGoodsNum;

    public bool IsReceived => Diary.Data?.travelRewardedSet.Contains(Id) == true
        || (!IsPieces && PlayerDataManager.Instance.GetIsUnlocked(Level));

    public bool CanExchange => !IsReceived && Diary.Miles >= LevelExchangeNum;

    private static TravelDiaryManager Diary => TravelDiaryManager.Instance;
}
