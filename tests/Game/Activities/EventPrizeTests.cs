/*
 * Checks the event prizes inside the return value gift pack. The tests replace the content of the
 * pack that GiftManager holds, start the round of an event, and then either look at the tiles the
 * pack's panel shows or complete a purchase and compare the event's counters.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The prizes of gift packs that belong to an event.</summary>
public sealed class EventPrizeTests : ActivityTest
{
    [Theory]
    [InlineData(GiftPrizeItemType.WorkShopFragment, ActivityOpenStateType.WorkShop, TextId.WorkshopName)]
    [InlineData(GiftPrizeItemType.LostPieceFragment, ActivityOpenStateType.PuzzleModel, TextId.PuzzleHunt)]
    [InlineData(GiftPrizeItemType.CombosStar, ActivityOpenStateType.CombosPop, TextId.ComboChallenge)]
    public void APackHasAPrizeOnlyWhileItsEventRuns(GiftPrizeItemType prize, ActivityOpenStateType activity, int name)
    {
        var pack = GiftManager.Instance.GetGiftByType(ReturnGiftType.ReturnValueGiftPackage)!;
        // The list is the manager's own, so clearing and filling it in place is enough for the
        // panel to show this one prize.
        pack.Clear();
        pack.Add(new(prize, 1));
        StartRound(activity);
        Assert.Equal([Texts.Get(name)], Shown());
        // Jumps an hour past the next change of state and asks the server again, until the event
        // is no longer running. Without the new request the state held here would stay at Started
        // and the loop would not end.
        while (Hub.GetActivityOpenStateData(activity)!.openState == (int)ActivityOpenStateEnum.Started)
        {
            SkipTo(Deadline.AtTimestamp(Hub.GetActivityOpenStateData(activity)!.changeTime).End.AddHours(1));
            Hub.RequestActivityOpenStateData(false);
            Settle();
        }

        Assert.Empty(Shown());

        List<string> Shown()
        {
            Game.Open(GameState.ReturnValueGiftPackagePanel);
            Settle();
            var tiles = Panel<ReturnValueGiftPanel>(GameState.ReturnValueGiftPackagePanel).Rewards.Owner.Children;
            // A tile without a valid prize is switched off rather than missing, so inactive ones
            // must be skipped. The panel is hidden afterwards so that the second call opens it
            // afresh.
            List<string> names = [.. tiles.Where(tile => tile.ActiveSelf).Select(tile => tile.FindDeep("Name")!.Get<Text>()!.Text)];
            Ui.HideUI(GameState.ReturnValueGiftPackagePanel);
            return names;
        }
    }

    [Fact]
    public void ABoughtPackBringsTicketsAndPiecesForTheRunningJigsaws()
    {
        StartRound(ActivityOpenStateType.PuzzleModel);
        var (jigsaws, packs) = (RunningActivities.PuzzleModelEvent!, GiftManager.Instance);
        var (tickets, pieces) = (jigsaws.GetHadTicketCount(), jigsaws.CurrentHadItemPiecesCount);
        var pack = packs.GetGiftByType(ReturnGiftType.ReturnValueGiftPackage)!;
        pack.Clear();
        pack.AddRange([new(GiftPrizeItemType.LostPieceTicket, 3), new(GiftPrizeItemType.LostPieceFragment, 4)]);
        packs.OnBuyGiftSuccess(ReturnGiftType.ReturnValueGiftPackage);
        // Compared with the counts taken before the purchase, since a new round may already hold
        // some: 3 tickets and 4 pieces more.
        Assert.Equal((tickets + 3, pieces + 4), (jigsaws.GetHadTicketCount(), jigsaws.CurrentHadItemPiecesCount));
    }
}
