/*
 * Feeds plans and settings to FortuneHierarchyManager as if the server had sent them, then reads
 * the flag of a floor or the rewards of generated rides. ReceivePlan gives one flag to the floors
 * and ReceiveSetting changes a single setting by its number. Whether a plan counts depends on the
 * player's tier, the models owned and the server's switch; where it does not, the flag falls back
 * to Normal.
 */
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>For some rides the server plans which floors have no bomb, and what the safe ones give.</summary>
public sealed class FortunePlanTests : FortuneTest
{
    private static FortuneHierarchyManager Plans => FortuneHierarchyManager.Instance;

    [Theory]
    [InlineData(TowerFloorFlag.Normal, "balloon coin crown piece")]
    [InlineData(TowerFloorFlag.GiveFragment, "balloon coin crown piece")]
    [InlineData(TowerFloorFlag.NotGiveFragment, "balloon coin piece")]
    [InlineData(TowerFloorFlag.GiveCharactorFragment, "piece")]
    [InlineData(TowerFloorFlag.NotGiveCharactorFragment, "balloon coin crown")]
    public void APlanDecidesWhatASafeFloorCanGive(TowerFloorFlag flag, string rewards)
    {
        ReceivePlan(flag);
        HashSet<string> given = [];
        // Rewards are drawn at random, so the rides are repeated to collect what can occur. A
        // reward with a share of 5 percent would be missed by 100 rides in about 0.6 percent of
        // runs.
        for (var ride = 0; ride < 100; ride++)
        {
            Tower.BeginRide(isNew: true);
            // Floors are stored from 0, so the safe one is at FloorsToSafety - 1.
            given.Add(NameOf(Tower.TowerData.Floors[FortuneTowerData.FloorsToSafety - 1].Reward));
            // The ride is cleared so that the next one draws its floors afresh.
            Tower.TowerData.Clear();
        }

        // The names are sorted, so the rows must list theirs in alphabetical order.
        Assert.Equal(rewards, string.Join(' ', given.Order()));

        // Whatever has no line of its own counts as a piece, so another fragment on safe floors
        // would need one here to be told apart.
        static string NameOf(FortuneItemData reward) => (FragmentType)reward.ItemId switch
        {
            FragmentType.Fortune_Cmn1_SilverCoin => "coin",
            FragmentType.Fortune_Cmn3_Balloon => "balloon",
            FragmentType.Fortune_Special_RareFrag => "crown",
            _ => "piece",
        };
    }

    /// <param name="tier">What the player has paid so far.</param>
    /// <param name="models">Those of the kit that the player has; the server's limit is one.</param>
    /// <param name="isFirstPlanned">Whether the first ride follows the server's plan.</param>
    /// <param name="isNextPlanned">Whether the one after it does.</param>
    [Theory]
    [InlineData(PlayerHierarchy.New, 0, true, false)]
    [InlineData(PlayerHierarchy.Ad, 1, true, true)]
    [InlineData(PlayerHierarchy.Ad, 2, false, false)]
    [InlineData(PlayerHierarchy.Small, 2, false, false)]
    [InlineData(PlayerHierarchy.Medium, 2, true, true)]
    [InlineData(PlayerHierarchy.Large, 2, true, true)]
    public void NewPlayersHaveOnePlannedRideAndSmallPayersOnlyUntilTheyHaveSomeModels(
        PlayerHierarchy tier, int models, bool isFirstPlanned, bool isNextPlanned)
    {
        // The number of the setting, not the limit; the limit is the 1 passed with it. One model
        // is still within it and two are beyond, as the rows for Ad show.
        const int ModelLimit = 4;
        ReceiveSetting(ModelLimit, 1);
        UserDataManager.Instance.SetInt("PlayerHierarchy_PlayerHierarchy", (int)tier);
        foreach (var model in Tower.ModelHandler.Models.Take(models)) Player.SetUnlockState(model.Level, true);
        // No ride is started: receiving a plan and asking for the first floor stand for one. A
        // plan arrives before each check, so a Normal on the second is not for want of a plan.
        foreach (var isPlanned in new[] { isFirstPlanned, isNextPlanned })
        {
            ReceivePlan(TowerFloorFlag.NotBoom);
            Assert.Equal(isPlanned ? TowerFloorFlag.NotBoom : TowerFloorFlag.Normal, Plans.GetTowerFloorFlag(0));
        }
    }

    /// <param name="state">0 for all players, 2 for nobody.</param>
    /// <param name="isOn">Whether rides follow the plans then.</param>
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    public void TheServerCanSwitchItsPlansOff(int state, bool isOn)
    {
        const int PlanSwitch = 5;
        // The plan arrives before the setting, so the switch must also silence a plan that is
        // already there.
        ReceivePlan(TowerFloorFlag.NotBoom);
        ReceiveSetting(PlanSwitch, state);
        Assert.Equal(isOn ? TowerFloorFlag.NotBoom : TowerFloorFlag.Normal, Plans.GetTowerFloorFlag(0));
        Assert.Equal(isOn, Plans.Tuning is not null);

        var (isReady, requests) = (false, 0);
        NetWorkManager.OnReplied.Add((_, _) => requests++);
        // The callback has to come even with plans switched off, or whoever waits for it before a
        // ride would wait for ever. Only the request to the server is left out.
        Plans.RequestPlan(() => isReady = true);
        Settle();
        Assert.Equal((true, isOn), (isReady, requests > 0));
    }

    private static void ReceivePlan(TowerFloorFlag everyFloor) =>
        Plans.Apply(new() { fortuneFloorCfgGPConfig = new(1, _ => everyFloor) });

    private static void ReceiveSetting(int setting, int value) =>
        CommonConfigManager.Instance.OnReply(new() { Data = [new() { id = setting, value = value }] });
}
