namespace Brenvale.Game.Store;

/// <summary>The second limited offer, which is switched off.</summary>
public sealed class LimitedPurchaseDiversifiedManager()
    : LimitedPurchase<LimitedPurchaseDiversifiedManager>(6, Kit.Jordan, PayProductEnum.coinkitLimitedJordan)
{
    public override int KitPlace => 160;

    public override bool IsMustReleaseLimited() => false;
}
