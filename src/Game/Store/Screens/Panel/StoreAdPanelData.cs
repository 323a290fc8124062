namespace Brenvale.Game.Store;

/// <summary>One row of the ad shop: what a claim gives, and how many are left today.</summary>
public sealed record StoreAdPanelData(int GetPropsNum, int LeftTimes, int NeedDiamondNum, int ShopId, int GoodsId);
