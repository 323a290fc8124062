using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

/// <summary>A piggy bank that a single floor fills.</summary>
public sealed class PiggyBankTests : TowerTest
{
    private const TowerAttributeValue Science = TowerAttributeValue.KJ;

    public PiggyBankTests()
    {
        UseSmallBanks();
        SkipUntil(() => Towers.Towers!.attribTowerDataList.Exists(tower => tower is { towerTypeId: Science, openState: 1 }));
        Towers.Current = Science;
        for (var floor = 1; floor <= 2; floor++) WinAndLeaveReward(floor);
        Enter(Science);
    }

    private TowerPiggyBankPanel Bank => Game.App.World.FindComponent<TowerPiggyBankPanel>()!;

    private bool HasDot => Game.App.World.FindComponent<TowerMainPanel>()!.PiggyBankRedPointObj.ActiveSelf;

    [Fact]
    public void AnOpenedBankIsEmptyUntilTheNextRewardFillsIt()
    {
        TakeReward(floor: 1);
        Assert.True(HasDot);
        Click("PiggyBankBtn", "FreeBtn", "CommonRewardInfoPanel/Shade");
        Assert.False(HasDot);
        Click("PiggyBankBtn");
        Assert.Equal(("0", false), (Bank.CurCoinNumText.Text, Bank.DiamondBtn.Interactable));
        Click("TowerPiggyBankPanel/CloseBtn");

        TakeReward(floor: 2);
        Assert.Equal((true, true), (HasDot, Towers.HasBankGrown));
    }

    private void TakeReward(int floor)
    {
        Towers.TakeWaiting(floor, VideoPayment.None, _ => { });
        Game.App.RunUntilIdle();
    }

    private void Click(params string[] names)
    {
        foreach (var name in names)
        {
            Hand.Click(name);
            Game.App.RunUntilIdle();
            Game.App.Run(1);
        }
    }

    private void UseSmallBanks()
    {
        var server = Game.App.Get<LocalServer>();
        server.Stop();
        var rules = Directory.CreateDirectory(Path.Combine(Game.App.Files.Data, "rules")).FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Rules")))
        {
            var text = File.ReadAllText(file).Replace("\"bankSize\": 2000", "\"bankSize\": 100", StringComparison.Ordinal);
            File.WriteAllText(Path.Combine(rules, Path.GetFileName(file)), text);
        }

        server.RuleFolder = rules;
        server.Start();
    }
}
