namespace Brenvale.Game.Ui;

/// <summary>The dialogs with fixed texts.</summary>
public enum CommonDialogEnum
{
    None = -1, // the caller gives the texts
    NetWork_NoUse = 0,
    Video_NoUse = 1,
    Replay = 2,
    Download_Failed = 3,
    PrintScreenFinish = 4,
    ScreenError = 5,
    ErrorTips = 6,
    ConsumeGold = 7,
    DiamondTip = 8,
    Retry_Window = 9, // cancel acts as yes
    ConsumeDiamond = 10,
    DailyGachaTicket = 11,
    ConsumeMysteryToken = 12,
}
