using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Store;

public sealed class EntranceTests : StoreTest
{
    [Fact]
    public void EachAppearsOnTheHomeScreenAfterItsNumberOfModels()
    {
        StayAway();
        UIManager.Instance.HideAllBut(GameState.MyWorld);
        SortedDictionary<string, int> first = new(StringComparer.Ordinal);
        foreach (var models in Enumerable.Range(0, 40))
        {
            Player.FinishLevelNum = models;
            foreach (var entrance in Game.App.World.FindComponents<FeatureEntrance>(withInactive: true).Where(each => each.IsShow()))
                first.TryAdd(entrance.Owner.Name, models);
        }

        Assert.Equal(
            "ComebackEnter 20, DailyTaskEnter 0, FestivalEnter 13, MailEnter 0, RechargeEnter 21, ReturnEnter 0, SaleGiftEnter 18, "
            + "ShopEnter 10, SignEnter 10, ValueEnter 22, WishTreeEnter 16",
            string.Join(", ", first.Select(entrance => $"{entrance.Key} {entrance.Value}")));
    }
}
