using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>The outcome of a spend.</summary>
public sealed class CostGoodsCallBackData
{
    /// <summary>A <see cref="CostGoodsResCode"/>.</summary>
    public int ResCode;

    public string Message = "";
    public GoodsType CostType;

    /// <summary>The count that is left; -1 when it is not known.</summary>
    public int FinalNum = -1;

    public string GameId = KeepAccountSDKDataManagerNew.GAME_ID;
    public string UserId = UserDataManager.Instance.GetUserId();

    /// <summary>The true counts, when the server found too few goods.</summary>
    public List<GoodsSynInitItem> ServerData = [];

    public bool IsPaid => (CostGoodsResCode)ResCode is CostGoodsResCode.OK or CostGoodsResCode.USER_DIAMOND_RESERVEHANDLE;
}
