/*
 * Follows the route from a locked level's card to the event that gives the level, once for each
 * listed event. The test makes sure the event runs, picks a card whose level can be won now, and
 * opens the kit panel as the starting point. ActivityLevelRoutes then leads on, with a question
 * confirmed where one appears.
 */
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class LockedLevelTests : ActivityTest
{
    /// <summary>Whoever returns after a month can enter a friend's code again.</summary>
    public LockedLevelTests()
        : base(PlayerStage.Rich) =>
        InviteManager.Instance.SetIsNewPlayer(TimeSpan.FromDays(InviteManager.InviteIntervalDays).Ticks);

    /// <param name="place">What a tap on the card of a locked level leads to while its event runs.</param>
    [Theory]
    [InlineData(ActivityOpenStateType.TreasureHunt, PlayMode.PlayMode_TreasureHunt, GameState.OverallActivtyBar)]
    [InlineData(ActivityOpenStateType.WorkShop, PlayMode.PlayMode_WorkShop, GameState.WorkShopPopPanel)]
    [InlineData(ActivityOpenStateType.Gacha, PlayMode.PlayMode_Gacha, GameState.GachaMakeWishPanel)]
    [InlineData(ActivityOpenStateType.DailyGacha, PlayMode.PlayMode_DailyGacha, GameState.DailyGachaPanel)]
    [InlineData(ActivityOpenStateType.Festival, PlayMode.PlayMode_Anniversary, GameState.FestivalMainPanel)]
    [InlineData(ActivityOpenStateType.Invite, PlayMode.PlayMode_Invite, GameState.InvitePanel)]
    public void TheCardOfALockedLevelLeadsToItsEvent(ActivityOpenStateType type, PlayMode mode, GameState place)
    {
        // An event without any open state data compares as not started too, so it also gets a
        // round. One that already runs is left alone.
        if (Hub.GetActivityOpenStateData(type)?.openState != (int)ActivityOpenStateEnum.Started) StartRound(type);
        // First throws if no level of this play mode can be won now, so a missing card fails the
        // test here and not at the last check.
        var card = Player.LevelDataDic.Where(level => level.Value.PlayMode == mode)
            .Select(level => new LevelEntry(level.Key, level.Value, null!)).First(CanBeWonNow);
        Player.CurrentKit = card.Kit;
        Ui.ShowUI(GameState.KitInfoPanel);
        Settle();

        ActivityLevelRoutes.Follow(card);
        Settle();
        if (Ui.IsOpenPanel(GameState.CommonDialog)) Click("YesBtnObj");
        Settle();
        Assert.True(Ui.IsOpenPanel(place));
    }

    /// <summary>
    /// A level without a route gives false, as does one whose route has ended, comes later or isn't
    /// running.
    /// </summary>
    private static bool CanBeWonNow(LevelEntry level) =>
        ActivityLevelRoutes.RouteOf(level) is { IsEnded: false, IsLater: false } route && route.IsRunning();
}
