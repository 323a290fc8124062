/*
 * Serves several gift packs with one class, told apart by GiftType. GiftManager decides whether
 * the icon and its red point show. A received gift refreshes all entrances, while a changed red
 * point refreshes only this one.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The entrance of one gift pack.</summary>
public sealed class GiftEntrance : FeatureEntrance
{
    /// <summary>
    /// Panel, IsOpen, ModelsNeeded and HasRedPoint all derive from this value, so it must be set
    /// before the first refresh.
    /// </summary>
    public ReturnGiftType GiftType;

    protected override GameState Panel => GiftType switch
    {
        ReturnGiftType.OneYuanGifgPackage => GameState.OneYuanGiftPanel,
        ReturnGiftType.ValueGifgPackage => GameState.ValueGiftPanel,
        ReturnGiftType.ReturnGiftPackage => GameState.ReturnGiftPackagePanel,
        ReturnGiftType.ReturnValueGiftPackage => GameState.ReturnValueGiftPackagePanel,
        _ => GameState.NONE,
    };

    /// <summary>
    /// A gift type without a case in Panel stays closed, since a click would have nothing to open.
    /// </summary>
    protected override bool IsOpen => Panel != GameState.NONE && GiftManager.Instance.IsShowGiftIcon(GiftType);

    protected override int ModelsNeeded => GiftType switch
    {
        ReturnGiftType.ReturnGiftPackage or ReturnGiftType.ReturnValueGiftPackage => 0,
        ReturnGiftType.ValueGifgPackage => 22,
        _ => 20,
    };

    protected override bool HasRedPoint => GiftManager.Instance.IsShowGiftRedPoint(GiftType);

    public override void OnEnterClick() => Panels.ShowUI(Panel, UIGroup.SECOND);

    protected override void OnCreated()
    {
        this.Listen(GiftManager.Instance.GiftReceived, _ => RefreshAllEntrances());
        this.Listen(GiftManager.Instance.RedPointChanged, (_, _) => OnRefresh());
    }
}
