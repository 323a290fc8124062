/*
 * Checks what an activity kit's card in the catalogue shows: its signs, its countdown and its rank
 * list button. The sign tests need no screen, since they build an ActivityKitState or ask
 * ActivityKitStates and read the result. The card tests go through ShowTowerKit, which prices
 * Showa's levels as tower prizes, opens the list there and hands back the card. From that card a
 * test reads images and texts directly, and taps by path to prove that a button can be reached.
 */
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Home;

public sealed class ActivityKitCardTests : KitTest
{
    [Theory]
    [InlineData("Finish", "running", "live icon")]
    [InlineData("Finish", "running unlocked", "live icon")]
    [InlineData("Finish", "running finished", "marker")]
    [InlineData("Finish", "ended", "over marker icon")]
    [InlineData("Finish", "", "")]
    [InlineData("Unlock", "running unlocked", "")]
    [InlineData("Unlock", "running ended finished", "live marker icon")]
    [InlineData("Unlock", "ended unlocked", "marker")]
    [InlineData("Unlock", "", "icon")]
    [InlineData("Gacha", "running", "live marker icon")]
    [InlineData("Championships", "", "icon")]
    [InlineData("Championships", "ended", "over icon")]
    [InlineData("Championships", "running unlocked", "marker")]
    [InlineData("Festival", "ended", "over icon")]
    [InlineData("LimitedCollect", "running finished", "live icon")]
    [InlineData("LimitedCollect", "ended", "over marker icon")]
    public void TheSignsFollowTheActivitysState(string layout, string state, string expected)
    {
        // The state words are matched as substrings, which works because no word contains another:
        // "finished" does not contain "ended". An empty string sets no flag at all.
        var signs = new ActivityKitState(
            Enum.Parse<ActivityKitLayout>(layout), state.Contains("running"), state.Contains("ended"), state.Contains("finished"), "2d")
        {
            IsUnlocked = state.Contains("unlocked"),
        }.ToSigns();

        (bool IsShown, string Name)[] all =
            [(signs.IsLive, "live"), (signs.IsOver, "over"), (signs.HasMarker, "marker"), (signs.HasIcon, "icon")];
        // The names come out in the fixed order live, over, marker, icon, so an expected string
        // must keep that order. No sign gives an empty string.
        Assert.Equal(expected, string.Join(' ', all.Where(sign => sign.IsShown).Select(sign => sign.Name)));
        // A countdown goes with the live sign and with nothing else, so one without the other
        // fails in each row.
        Assert.Equal(signs.IsLive, signs.Countdown != "");
    }

    [Fact]
    public void TheKitOfAnEarlierTowerShowsAsEndedAndStillOpens()
    {
        var card = ShowTowerKit();

        // The rank list button must be gone although the card itself can still be tapped below.
        Assert.Equal((true, false, false), (card.ActivityEndImg.ActiveSelf, card.ActivityActive.ActiveSelf, Sees("RankListBtn")));
        Assert.Equal("KIT_ICON_116.png", card.KitActivityIcon.Sprite!.Name);
        Click("item_Showa/box");
        Assert.Equal(Kit.Showa, Detail.Kit);
    }

    [Theory]
    [InlineData(Kit.CandyKingdom)]
    [InlineData(Kit.StadiumDistrict)]
    [InlineData(Kit.Rainforest)]
    public void AnEventThatIsStillLockedIsNotOver(Kit kit) => Assert.False(ActivityKitStates.SignsOf(kit).IsOver);

    /// <summary>The first one is offered now.</summary>
    [Theory]
    [InlineData(Kit.PirateCove, false)]
    [InlineData(Kit.MagicLamp, true)]
    [InlineData(Kit.ScienceQuarter, true)]
    public void AKitThatWasNeverOfferedComesLater(Kit kit, bool isLater) => Assert.Equal(isLater, ActivityKitStates.SignsOf(kit).IsLater);

    [Fact]
    public void CountdownsNeverShowANegativeTime()
    {
        // 51.5 hours are two days and 3.5 hours, and the half hour is dropped. Below zero,
        // TimeLeft gives no text while Clock says that the time has ended.
        Assert.Equal("Time left: 2 d 3 h", U2TimeUtils.TimeLeft(TimeSpan.FromHours(51.5)));
        Assert.Equal("", U2TimeUtils.TimeLeft(TimeSpan.FromHours(-2)));
        Assert.Equal("Time left: Ended", ActivityKitStates.Clock(-5));
    }

    [Theory]
    [InlineData("Ada", "Icon05", "IconBg01", false, "Ada", "Icon05.png")]
    [InlineData("Ada", "5", "1", true, "Counting", "Icon05.png")]
    [InlineData("Bartholomew the Builder", "IconX", "IconBg01", false, "....", "Icon00.png")]
    [InlineData("Ada", "Icon05", "IconBgX", false, "Ada", "Icon00.png")]
    public void ALiveRankListShowsItsLeader(string name, string head, string frame, bool isSettling, string nameEnd, string sprite)
    {
        var entrance = ShowTowerKit().RankList;
        var opened = 0;
        var leader = new ActRankListTop1ResDataConfig(ActRankListType.Arena, 1, 2, name, head, frame);
        // A bare "5" reads like "Icon05". A head or a frame that cannot be read makes the picture
        // fall back to Icon00, a long name is cut with dots, and settling replaces the name.
        var board = new KitRankBoard(true, isSettling, () => opened++) { IsLive = true, Leader = leader };

        entrance.Show(board);
        Click("RankListBtn");

        Assert.EndsWith(nameEnd, entrance.PlayerNameText.Text);
        Assert.Equal((1, sprite), (opened, entrance.PlayerHeadIcon.Sprite!.Name));
        entrance.Show(board with { IsLive = false });
        Assert.False(Sees("RankListBtn"));
    }

    private KitActivityItem ShowTowerKit()
    {
        // The levels must be priced before the list opens, because this play mode is what makes
        // Showa's card an activity card here.
        foreach (var level in Player.LevelsOf(Kit.Showa)) Price(level, PlayMode.PlayMode_ClimbTowerFragmentPuzzle);
        OpenListAtShowa();
        return Seen<KitActivityItem>("item_Showa");
    }
}
