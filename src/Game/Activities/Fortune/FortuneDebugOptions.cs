using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The debug tab of the fortune tower.</summary>
public sealed class FortuneDebugOptions : IDebugOptions
{
    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenFortuneTower()
    {
        if (!Tower.IsActivated()) ActivityDebugOptions.Unlock(FunctionIdType.Fortune);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Fortune);
    }

    /// <summary>The film and the poster come up on the way home from the next level.</summary>
    public void AnnounceFortuneTowerAgain()
    {
        FortuneKeys.FilmSeen.IsSet = false;
        new DailyFlag(FortuneManager.AnnouncedKey).SetUntil(Network.TimeManager.Now.AddDays(-1));
    }

    public void OpenLuckyWheel() => UIManager.Instance.ShowUI(GameState.TurnTablePanel, UIGroup.SECOND);

    public void GetTicketsAndCoupons()
    {
        Tower.AddFreeTicket(10);
        Tower.AddReliveCoupon(10);
        Tower.AddDirectCoupon(10);
    }

    /// <summary>Enough for both heads that the wheel gives.</summary>
    public void GetPortraitPieces()
    {
        FortunePrizes.Add([new(TurnTableItemType.NormalHead, 6), new(TurnTableItemType.HerHead, 12)]);
        FortunePrizes.Pay();
    }

    public void GetTowerFragments()
    {
        foreach (var fragment in (int[])[8, 9, 74, 75]) Tower.AddStorage(fragment, 100);
        Tower.AddStorage(7, 2000);
    }

    /// <summary>The next trade then offers to buy them.</summary>
    public void LoseLuckyCoins() => Tower.AddStorage(7, -Tower.RewardHandler.GetRewardStorage().GetValueOrDefault(7));

    /// <summary>Logs how many rides a kit costs. It empties the storage of fragments and the pieces of the character.</summary>
    public void SimulateRidesAndEmptyStorageAndPieces() => FortuneRobot.Simulate();
}
