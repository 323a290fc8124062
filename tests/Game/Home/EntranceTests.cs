using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Home;

public sealed class EntranceTests : HomeTest
{
    [Fact]
    public void EachEntranceAppearsAfterItsNumberOfModels()
    {
        // Some are only there for players who come back.
        Game.Restart(TimeSpan.FromDays(StoreTerms.ReturnPackDays + 1));
        Ui.HideAllBut(GameState.MyWorld);
        SortedDictionary<string, int> first = new(StringComparer.Ordinal);
        for (var models = 0; models < 40; models++)
        {
            Player.FinishLevelNum = models;
            var entrances = Game.App.World.FindComponents<FeatureEntrance>(withInactive: true);
            foreach (var entrance in entrances.Where(each => each.IsShow())) first.TryAdd(entrance.Owner.Name, models);
        }

        Assert.Equal(
            "ComebackEnter 20, DailyTaskEnter 0, FestivalEnter 13, MailEnter 0, RechargeEnter 21, ReturnEnter 0, SaleGiftEnter 18, "
            + "ShopEnter 10, SignEnter 10, ValueEnter 22, WishTreeEnter 16",
            string.Join(", ", first.Select(entrance => $"{entrance.Key} {entrance.Value}")));
    }
}
