using Brenvale.Game.Framework;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>The player's progress while the game runs.</summary>
[Pending("player data")]
public sealed class PlayerDataManager : InnerSingleton<PlayerDataManager>
{
    /// <summary>Raised when the server's data of the player has been taken over.</summary>
    public Action? OnPlayerDataLoadFinish;

    /// <summary>Raised with the goods and their amount when the player has spent something.</summary>
    public Action<GoodsType, int>? OnGoodsConsumeAction;

    /// <summary>Raised with the goods and their amount when the player has gained something.</summary>
    public Action<GoodsType, int>? OnGoodsProductionAction;

    public bool isFirstLogin;

    /// <summary>This account had no save before.</summary>
    public bool IsNewUser;

    /// <summary>The tips of a new player.</summary>
    public const int TipsDefulatValue = 1;

    /// <summary>The player's data have been loaded since the last login.</summary>
    public bool isInitSuccessData;

    /// <summary>How many levels the player has finished.</summary>
    public int finishLevelNum;

    public void Init() => UserDataManager.LoadDataComplate += TakeOver;

    // Nothing is kept of a player yet, so that everybody begins anew.
    private void TakeOver(bool isLoaded)
    {
        (isFirstLogin, isInitSuccessData) = (true, true);
        OnPlayerDataLoadFinish?.Invoke();
    }

    /// <summary>The record of a level, or none.</summary>
    public LevelData? getLevelDataByID(PuzzleName level) => null;

    /// <summary>How much the player has of some goods.</summary>
    public int GetGoods(GoodsType type) => 0;

    /// <summary>Shows the dialog for data that can't be right, if the player's are so.</summary>
    public bool IsShowDataExceptionDialog(params object?[] obj) => false;

    /// <summary>The record of a city of the first world, or none.</summary>
    public LevelCityData? GetCityById(int city) => null;

    /// <summary>The record of a city of the second world, or none.</summary>
    public LevelCityData? GetSecondWorldCityById(int city) => null;

    /// <summary>Which city of the first world it is, from 1; 0 for others.</summary>
    public int GetFirstWorldCityNo(int city) => 0;

    /// <summary>The record of a kit, or none.</summary>
    public LevelKitData? GetKitDataById(Kit kit) => null;

    public bool GetFinishStatus(PuzzleName level) => false;

    public void SetUnLockState(PuzzleName puzzleName, bool state, bool isFromServer)
    {
    }

    public void SetGoods(GoodsType type, int value, int scene, bool isReport)
    {
    }

    public string GetPlayerName() => UserDataManager.Instance.GetString("playerNameKey", UserDataManager.Instance.GetUserId());

    /// <summary>The number of the release channel on the game server.</summary>
    public int GetChannelID()
    {
        var channel = CNChannelTools.Instance;
        return channel.IsHuaWeiOverSeas() ? 6 : channel.IsHardCodeChannel() ? 5 : 1;
    }

    public int GetLevelCompleteCount() => 0;

    public int GetCityCompleteCount() => 0;

    public int GetUnLockAvaterFrameCount() => 0;

    /// <summary>A new player of a Chinese channel, of whom nobody has said yet by which advertisement they came.</summary>
    public bool IsNewUserCanReportThirdActiveEvent() => UserDataManager.Instance.GetBoolean("isNewUserCanReportThirdActive", false, true);

    /// <summary>Brings the goods and the server's ledger together.</summary>
    public void SynServerData()
    {
    }

    public int CityGetLastUnlockCity() => (int)City.Brenvale3D;

    /// <summary>The music of a city.</summary>
    public string GetCurrentMusicPath(int cityId) => "";

    public string GetMusicPathById(int id) => "";

    /// <summary>Days since the installation.</summary>
    public int GetAfDay() => 0;

    /// <summary>True while the game is open for the first time.</summary>
    public bool GetFirstOpen() => false;
}
