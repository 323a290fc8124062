namespace Brenvale.Game.Kits;

/// <summary>What tips were gained by, for analytics.</summary>
public enum ThinkingTipsProductScene
{
    Tips_FortuneTurnScene = 3,
    Tips_WelfareActivity = 20,
    Tips_CharacterLottery = 31,
    Tips_Gacha = 36,
    Tips_DailyGacha = 37,
    Tips_AdventTurnTable = 39,
}
