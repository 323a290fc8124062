namespace Brenvale.Game.Player;

/// <summary>The outcome of buying an item.</summary>
public sealed class CostRecoveredGoodsCallBackData
{
    /// <summary>A <see cref="CostRecoveredGoodsResCode"/>.</summary>
    public int resCode = (int)CostRecoveredGoodsResCode.DEFAULT;

    public string message = "";
    public GoodsType costType;

    /// <summary>The count that is left; -1 when it is not known.</summary>
    public int finalNum = -1;

    public string gameId = KeepAccountSDKDataManagerNew.GAME_ID;
    public string userId = UserDataManager.Instance.GetUserId();
    public int goodsId;
    public int comeOnGiftDiamond;
    public int brushNum;

    public bool IsPaid => resCode == (int)CostRecoveredGoodsResCode.OK;
}
