/*
 * Checks when the entrances beside the home screens appear, how new ones are marked and how the
 * column and the city list lay them out. ShowEntrances sets the number of finished models and
 * reopens my world; Shown and MarkedEntrances then read the panel as it stands, so they must be
 * called after it. The layout tests add or destroy entrances themselves to control how many there
 * are.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Home;

/// <summary>The entrances to features beside the home screens.</summary>
public sealed class EntranceTests : HomeTest
{
    /// <summary>
    /// The mark is found by the presence of a NewTag object anywhere below the entrance.
    /// </summary>
    private static List<string> MarkedEntrances =>
        [.. Shown().Where(entrance => entrance.FindDeep("NewTag") != null).Select(entrance => entrance.Name)];

    [Fact]
    public void EachEntranceAppearsAfterItsNumberOfModels()
    {
        // Some are only there for players who come back.
        Game.Restart(TimeSpan.FromDays(StoreTerms.ReturnPackDays + 1));
        Ui.HideAllBut(GameState.MyWorld);
        // Ordinal order keeps the joined text below the same under any culture.
        SortedDictionary<string, int> first = new(StringComparer.Ordinal);
        for (var models = 0; models < 40; models++)
        {
            Player.FinishLevelNum = models;
            var entrances = Game.App.World.FindComponents<FeatureEntrance>(withInactive: true);
            // Only the first count is kept: an entrance that shows from 13 models on is added at
            // 13, and TryAdd ignores it from 14 on.
            foreach (var entrance in entrances.Where(each => each.IsShow())) first.TryAdd(entrance.Owner.Name, models);
        }

        Assert.Equal(
            "ChangAnEnter 17, ComebackEnter 0, DailyTaskEnter 0, FestivalEnter 13, MailEnter 0, RechargeEnter 21, ReturnEnter 0, "
            + "SaleGiftEnter 18, ShopEnter 10, SignEnter 10, ValueEnter 22, WishTreeEnter 16",
            string.Join(", ", first.Select(entrance => $"{entrance.Key} {entrance.Value}")));
    }

    [Fact]
    public void EntrancesComeOneByOneAndEachIsMarkedOnce()
    {
        // The entrances at 9 models are the starting point, so those there from the beginning are
        // not taken for new ones.
        var before = ShowEntrances(models: 9);
        for (var models = 10; models <= 30; models++)
        {
            var (shown, marked) = (ShowEntrances(models), MarkedEntrances);
            Assert.True(shown.Except(before).Count() <= 1, $"After {models} models: {string.Join(", ", shown.Except(before))}");
            // Also demands that the mark of the entrance before is gone as soon as my world is
            // shown again.
            Assert.Equal(shown.Except(before), marked);
            before = shown;
        }

        // Without this, the loop would pass even if no entrance had ever been added.
        Assert.True(before.Count > 6);
    }

    [Fact]
    public void AnEntranceThatWasOpenedIsNotMarkedAsNew()
    {
        var before = ShowEntrances(models: 9);
        var added = ShowEntrances(models: 30).Except(before).ToList();
        // Many entrances arrive at once here and at least one has to be without a mark, or First
        // throws.
        var opened = added.Except(MarkedEntrances).First();
        Shown().First(entrance => entrance.Name == opened).Get<Button>()!.Click();
        Settle();
        // As many showings as there are new entrances, so the mark can move on through the others
        // without reaching the opened one.
        foreach (var _ in added)
        {
            ShowEntrances(models: 30);
            Assert.DoesNotContain(opened, MarkedEntrances);
        }
    }

    [Fact]
    public void AnyNumberOfEntrancesStaysInOneColumn()
    {
        var column = Panel<FunctionEnterPanel>(GameState.FunctionEnterPanel);
        var entrances = Enumerable.Range(0, 20)
            .Select(_ => Resources.Load<SceneObject>("prefab/Parts/Entrance")!.Copy(column.Content.Owner))
            .Select(entrance => entrance.Add<SwitchedEntrance>()).ToList();
        // One closed entrance among the twenty leaves 19 and tests that the column closes the gap.
        entrances[1].IsOpen = false;

        HomeEntrances.Instance.GiftsChanged.Raise();
        Settle();

        var places = entrances.Where(entrance => entrance.Owner.IsActive).Select(entrance => entrance.Owner.LocalPosition).ToList();
        Assert.Equal(19, places.Count);
        // The first and third copies are neighbours now and must be 114 apart like all the others.
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.Equal(new Vector3(0, 114, 0), pair.First - pair.Second));
        Assert.InRange(column.ActivitiesGiftBag.Height, 500, column.Room.Height);

        // Pages down until the arrow's angle lies between 0 and 180, with five clicks as the limit
        // so that a stuck arrow cannot loop for ever.
        for (var page = 0; page < 5 && (column.MoreArrow.LocalAngles.Z is < 0 or > 180); page++) Click("Room/MoreBtn");
        // At the end the content has moved by what does not fit: 2000 high in a window of 800
        // gives 1200.
        Assert.Equal(column.Content.Height - column.ActivitiesGiftBag.Height, column.Content.AnchoredPosition.Y, 1f);
        // One more click at the end has to lead back to the top.
        Click("Room/MoreBtn");
        Assert.True(Game.Hand.Sight.CanTouch("DailyTaskEnter"));
    }

    [Fact]
    public void TheCityListMakesRoomForItsEntrancesOnlyWhileItHasSome()
    {
        OpenCityList();
        var row = Panel<MainPanelActivityEnter>(GameState.MainUI);
        // ToList takes a copy, because destroying entrances may change the collection being
        // walked.
        foreach (var entrance in row.Owner.Children.ToList()) entrance.Destroy();
        Settle();
        var fullHeight = row.Cities.Height;
        Assert.False(row.Shelf.ActiveSelf);

        Resources.Load<SceneObject>("prefab/Parts/Entrance")!.Copy(row.Owner);
        Settle();

        Assert.Equal(fullHeight - row.Shelf.Rect!.Height, row.Cities.Height, 0.1f);
    }

    private static IEnumerable<SceneObject> Shown() => Panel<FunctionEnterPanel>(GameState.FunctionEnterPanel).Owner
        .GetAllBelow<ActivityEnterBase>().Select(entrance => entrance.Owner);

    /// <summary>
    /// Hiding everything first makes this a new showing of my world, on which the marks depend.
    /// </summary>
    private List<string> ShowEntrances(int models)
    {
        Player.FinishLevelNum = models;
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MyWorld);
        Settle(1.5f);
        return [.. Shown().Select(entrance => entrance.Name)];
    }

    /// <summary>
    /// An entrance whose visibility the test sets; IsShow applies IsOpen to the object as well as
    /// returning it.
    /// </summary>
    private sealed class SwitchedEntrance : ActivityEnterBase
    {
        public bool IsOpen = true;

        public override bool IsShow()
        {
            Owner.SetActive(IsOpen);
            return IsOpen;
        }
    }
}
