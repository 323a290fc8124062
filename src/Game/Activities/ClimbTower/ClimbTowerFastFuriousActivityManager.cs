using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The fourth stair event, whose keys have no upper limit and come in packs, too.</summary>
public sealed partial class ClimbTowerFastFuriousActivityManager()
    : StairEvent(new(4, ActivityOpenStateType.FastFurious, OverallActivityType.FastFurious, "FastFurious")
    {
        Route = PuzzleLevelEnterType.FASTFURIOUS,
        KitMode = PlayMode.PlayMode_FastFurious,
        KitPlace = 220,
    })
{
    private const int SpeedUpDays = 8;
    private const int PropsScene = 1;

    private static readonly AppLocal<ClimbTowerFastFuriousActivityManager> instance = new(() => new());

    private static readonly StoredInt wasGiftBought = new("FastFuriousCurrentActivityGiftDataKey");

    public static ClimbTowerFastFuriousActivityManager Instance => instance.Value;

    protected override int KeyScene => 19;

    public int SpeedUpPackageTicketCount() => 1500;

    public int SpeedUpPackageDelayItemCount() => 12;

    /// <summary>Sold in its last days.</summary>
    public bool IsShowSpeedUpPackage() => IsUnderWay && LeftTime().Days < SpeedUpDays;

    /// <summary>Gives the pack in one step, so that a kill loses nothing.</summary>
    public void BuySpeedUpPackageSuccess()
    {
        Player.SetGoods(GoodsType.Delay, Player.GetGoods(GoodsType.Delay) + SpeedUpPackageDelayItemCount(), PropsScene);
        ChangeUpStairKeyCount(SpeedUpPackageTicketCount());
    }

    /// <summary>Whether its icon shows the kit's pack.</summary>
    public bool IsFastFuriousGiftInIcon() =>
        CNChannelTools.Instance.IsHardCodeChannel() || (Player.IsBuyGiftPackage() && !wasGiftBought.IsSet);
}
