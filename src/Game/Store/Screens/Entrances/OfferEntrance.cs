using Brenvale.Engine;
using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The entrance of an offer that ends: it counts down and asks the managers again at zero.</summary>
public abstract class OfferEntrance : FeatureEntrance
{
    public Text Label = null!;

    protected abstract long MillisecondsLeft { get; }

    protected override bool IsOpen => MillisecondsLeft > 0;

    public override void OnRefresh()
    {
        base.OnRefresh();
        if (!Owner.ActiveSelf) return;
        var left = MillisecondsLeft;
        Countdown.Show(
            Label,
            Deadline.In(TimeSpan.FromMilliseconds(left)),
            seconds => seconds > 0 ? U2TimeUtils.CommonTimeFormat(seconds) : Texts.Get(TextId.KitActivityEnded),
            left > 0 ? OnEnded : null);
    }

    protected virtual void OnEnded() => RefreshAllEntrances();
}
