/*
 * Checks that the red dots of my world and of its entrances are refreshed when a feature reports a
 * change, and that the server is asked again after certain pages close. The news is raised
 * directly on each manager's signal, without playing the feature itself. AssertFollows does the
 * comparing: it puts a dot in the wrong state and expects the next news to correct it. One dot has
 * no signal in these tests and is refreshed through a request to the server.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Activities.SignIn;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Tests.Home;

/// <summary>When my world and its entrances ask for their red dots, and refresh them.</summary>
public sealed class RedDotTests : HomeTest
{
    [Fact]
    public void TheServerIsAskedForThemWhenAPageClosesThatMayChangeThem()
    {
        Progression.FinishLevels(60);
        var diary = TravelDiaryManager.Instance.GetActivityOpenStateData()!;
        // If the diary were not active, the check below would say nothing about the request.
        Assert.True(TravelDiaryManager.Instance.IsActivated());
        foreach (var closed in new[] { GameState.GachaPanel, GameState.FestivalMainPanel })
        {
            // A false mark is set in the local data; it can only return to 0 when fresh data
            // replaces it. Setting it again in each round tests the two closed pages separately.
            diary.redPoint = 1;
            UIManager.PanelHidden.Raise(GameState.MyWorld, closed);
            Settle();
            Assert.Equal(0, diary.redPoint);
        }
    }

    [Fact]
    public void TheDotsOfMyWorldFollowTheNewsOfTheirFeatures()
    {
        var (bar, buttons) = (Panel<BottomPanel>(GameState.MyWorld), Panel<MyWorldButtons>(GameState.MyWorld));
        // Several features share one dot, so each pair below checks that the dot listens to that
        // one source.
        var (explore, trophies, draws) = (bar.ExploreBtn.RedDot.Owner, bar.AchievementBtn.RedDot.Owner, buttons.DailyGachaRedPointObj);
        (SceneObject Dot, Signal News)[] cases =
        [
            (explore, MysteryManager.Instance.RedPointChanged), (explore, CivilizationTreeManager.Instance.RedPointChanged),
            (explore, TowerDataManager.Instance.EntranceChanged), (explore, ArenaManager.Instance.TicketsChanged),
            (trophies, AchievementDataManager.Instance.RewardClaimed), (trophies, DailyTaskManager.Instance.RedPointChanged),
            (draws, DailyGachaManager.Instance.Changed), (draws, CharacterDataManager.Instance.EntranceChanged),
            (draws, SevenSignManager.Instance.EntranceChanged), (draws, PetHomeManager.Instance.Changed),
        ];
        foreach (var (dot, news) in cases) AssertFollows(dot, news.Raise);
        // This dot is refreshed by the city list that the server sends, so the action also has to
        // wait for the reply.
        AssertFollows(bar.MainPageBtn.RedDot.Owner, () =>
        {
            SecondWorldManager.Instance.SendGetCityListReq(SendOptions.Silent);
            Settle();
        });
    }

    [Fact]
    public void TheDotsOfTheEntrancesFollowTheNewsOfTheirFeatures()
    {
        // Inactive entrances are included, since some may be hidden at this stage. The names serve
        // as keys, so two entrances with the same name would make this throw.
        var entrances = Game.App.World.FindComponents<FeatureEntrance>(withInactive: true).ToDictionary(entrance => entrance.Owner.Name);
        (string Entrance, Signal News)[] cases =
        [
            ("ShopEnter", VipDataManager.Instance.StateChanged), ("ShopEnter", StoreManager.Instance.RedPointChanged),
            ("GachaEnter", GachaManager.Instance.EntranceChanged), ("DailyTaskEnter", DailyTaskManager.Instance.RedPointChanged),
            ("MailEnter", MessageCenterManager.Instance.Changed), ("InviteEnter", InviteManager.Instance.EntranceChanged),
            ("SignEnter", SignManager.Instance.Changed), ("SignEnter", SignManager.Instance.Claimed),
            ("AnniversarySignEnter", AnniversarySignManager.Instance.Changed),
        ];
        foreach (var (entrance, news) in cases) AssertFollows(entrances[entrance].RedPointObj.Owner, news.Raise);
    }

    private static void AssertFollows(SceneObject dot, Action tell)
    {
        // The first news brings the dot to its right state, whichever that is, so no case has to
        // say whether its dot should be lit.
        tell();
        var isLit = dot.ActiveSelf;
        // Turned to the opposite by hand: a lit dot goes out, and only a listener that really
        // refreshes it can light it again. Without this step a dot that ignores the news would
        // pass too.
        dot.SetActive(!isLit);
        tell();
        Assert.Equal(isLit, dot.ActiveSelf);
    }
}
