namespace Brenvale.Game.Player;

/// <summary>The outcome of buying an item.</summary>
public sealed class CostRecoveredGoodsCallBackData
{
    /// <summary>A <see cref="CostRecoveredGoodsResCode"/>.</summary>
    public int ResCode = (int)CostRecoveredGoodsResCode.DEFAULT;

    public string Message = "";
    public GoodsType CostType;

    /// <summary>The count that is left; -1 when it is not known.</summary>
    public int FinalNum = -1;

    public string GameId = KeepAccountSDKDataManagerNew.GAME_ID;
    public string UserId = UserDataManager.Instance.GetUserId();
    public int GoodsId;
    public int ComeOnGiftDiamond;
    public int BrushNum;

    public bool IsPaid => ResCode == (int)CostRecoveredGoodsResCode.OK;
}
