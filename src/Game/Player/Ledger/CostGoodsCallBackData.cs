using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>The outcome of a spend.</summary>
public sealed class CostGoodsCallBackData
{
    /// <summary>A <see cref="CostGoodsResCode"/>.</summary>
    public int resCode;

    public string message = "";
    public GoodsType costType;

    /// <summary>The count that is left; -1 when it is not known.</summary>
    public int finalNum = -1;

    public string gameId = KeepAccountSDKDataManagerNew.GAME_ID;
    public string userId = UserDataManager.Instance.GetUserId();

    /// <summary>The true counts, when the server found too few goods.</summary>
    public List<GoodsSynInitItem> serverData = [];

    public bool IsPaid => (CostGoodsResCode)resCode is CostGoodsResCode.OK or CostGoodsResCode.USER_DIAMOND_RESERVEHANDLE;
}
