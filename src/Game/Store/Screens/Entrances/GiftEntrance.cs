using Brenvale.Engine;
using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The entrance of one gift pack.</summary>
public sealed class GiftEntrance : FeatureEntrance
{
    public ReturnGiftType m_GiftType;

    protected override GameState Panel => m_GiftType switch
    {
        ReturnGiftType.OneYuanGifgPackage => GameState.OneYuanGiftPanel,
        ReturnGiftType.ValueGifgPackage => GameState.ValueGiftPanel,
        ReturnGiftType.ReturnGiftPackage => GameState.ReturnGiftPackagePanel,
        ReturnGiftType.ReturnValueGiftPackage => GameState.ReturnValueGiftPackagePanel,
        _ => GameState.NONE,
    };

    protected override bool IsOpen => Panel != GameState.NONE && GiftMananer.Instance.IsShowGiftIcon(m_GiftType);

    protected override int ModelsNeeded => m_GiftType switch
    {
        ReturnGiftType.ReturnGiftPackage => 0,
        ReturnGiftType.ValueGifgPackage => 22,
        _ => 20,
    };

    protected override bool HasRedPoint => GiftMananer.Instance.IsShowGiftRedPioint(m_GiftType);

    public override void OnEnterClick() => Panels.ShowUI(Panel, UIGroup.SECOND);

    protected override void OnCreated()
    {
        this.Listen(GiftMananer.Instance.onRecieveCallBack, _ => RefreshAllEntrances());
        this.Listen(GiftMananer.Instance.onRefeshRedPoint, (_, _) => OnRefresh());
    }
}
