/*
 * Checks that a video tied to an event is refused once less than a minute of the event is left,
 * even if its offer was opened in time. For each event the test moves the clock close to the end,
 * opens the offer, lets the last minute begin and only then chooses the video.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Ads;
using static Brenvale.Game.Ads.WatchVideoRewardType;

namespace Brenvale.Game.Tests.Ads;

public sealed class VideoEventTests
{
    [Fact]
    public void NoVideoBeginsInTheLastMinuteOfItsEvent()
    {
        using var game = new TestGame(PlayerStage.Rich);
        var button = new SceneObject("Video").Add<WatchVideoBtn>();
        (Func<TimeSpan> Left, WatchVideoRewardType[] Kinds)[] events =
        [
            (WorkShopManager.Instance.LeftTime, [WorkShop_EnterLevel, WorkShop_Qrague, WorkShop_Lion, WorkShop_PioneerVillage]),
            (CombosPopManager.Instance.LeftTime, [Combos_GetStar]),
        ];
        // The time left is kept as a function, so each call reads it anew after a skip.
        foreach (var (left, kinds) in events)
        {
            // Looks up to 60 days ahead for a running event with at least 2 minutes left, so that
            // the skip to 90 seconds before its end goes forward.
            for (var day = 0; day < 60 && left() < TimeSpan.FromMinutes(2); day++)
            {
                TimeManager.Skip(TimeSpan.FromDays(1));
                game.App.RunUntilIdle();
            }

            TimeManager.Skip(left() - TimeSpan.FromSeconds(90));
            Assert.DoesNotContain(kinds, VideoEvents.IsTooLateFor);
            button.RewardType = kinds[0];
            button.OnClickWatchVideo();
            Assert.True(UIManager.Instance.IsOpenPanel(GameState.AdPropsUsePanel));
            // Of the 90 seconds 50 are left, which is inside the last minute.
            TimeManager.Skip(TimeSpan.FromSeconds(40));
            Assert.All(kinds, kind => Assert.True(VideoEvents.IsTooLateFor(kind), $"{kind}"));

            game.Hand.ChooseVideo();
            game.App.Run(0.5f);
            var notice = UIManager.Instance.GetObjByGameState(GameState.CommonDialog)?.Get<CommonDialog>();
            Assert.Equal(Texts.Get(TextId.TooLateForVideo), notice?.BodyInfoText.Text);
            // The notice must be gone before the next event is tried.
            game.Hand.Click("CommonDialog/YesBtnObj");
        }
    }
}
