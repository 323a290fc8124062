/*
 * Opens each gift dialog in a running test game, acts on it, and records how the player's
 * belongings and the panels change. Play goes through the sale gifts and then the sky drop gifts;
 * Note runs the steps of one gift, and See opens the panel for a single step, acts and compares
 * two views. All steps of a run share one game, so what one purchase gives is there for the next,
 * and the order of gifts and steps shapes the record. Writing takes two runs and comparing takes
 * run 0, so run 0 has to stay repeatable.
 */
using Brenvale.Game.Store;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What each gift pack that opens by itself shows, and what comes of buying it, of having too little, and of closing it.</summary>
public sealed class GiftRecordTests
{
    private const string Separator = "; ";

    private static readonly GoodsType[] currencies = [GoodsType.Coin, GoodsType.Diamond];

    /// <summary>The goods' flight and the trophies of an earlier purchase may still be on the screen.</summary>
    private static readonly string[] laterPanels = [$" {GameState.CommonAnimationDialog} ", $" {GameState.AchievementAniPanel} "];

    [Fact]
    public void EachIsSoldAsTheRecordSays()
    {
        var file = new RecordFile("Game/Records/Gifts.txt", NumberedTexts.Explain);
        if (RecordFile.IsWriting) file.Write(Play(0), Play(1));
        else RecordFile.Compare((file, Play(0)));
    }

    private static Dictionary<string, string> Play(int run)
    {
        using var game = new TestGame(PlayerStage.Rich, NumberedTexts.Use, seed: run + 1);
        // Run 0 skips no time, run 1 skips 47 minutes and 23 seconds, so the two written runs
        // differ in clock as well as in seed.
        TimeManager.Skip(run * new TimeSpan(hours: 0, minutes: 47, seconds: 23));
        Dictionary<string, string> lines = [];
        // Purchases add up in the shared game, so the gifts need a fixed order.
        foreach (var gift in SaleGiftManager.Instance.Gifts.OrderBy(gift => gift.id))
        {
            var costsGoods = (SaleGiftBuyType)gift.buyType is SaleGiftBuyType.Coin or SaleGiftBuyType.Diamond;
            var name = $"SaleGift {gift.id:00}";
            if ((SaleGiftBuyType)gift.buyType == SaleGiftBuyType.Ad)
                See(name, "video closed early", GameState.SaleGiftDialog, Open, LeaveVideo);
            Note(name, GameState.SaleGiftDialog, costsGoods, Open);

            void Open() => SaleGiftManager.Instance.ShowSaleGiftDialog(new() { FromConfigId = gift.id, ShowConfigId = gift.id });
        }

        foreach (var offer in GiftData.All)
        {
            // The offer ends three hours after the game's own time, not the machine's, so it is
            // still open in either run.
            Note($"SkyDropGift {offer.Id}", GameState.SkyDropGiftDialog, costsGoods: false, () =>
                UIManager.Instance.Show<SkyDropGiftDialog>(GameState.SkyDropGiftDialog, UIGroup.SECOND)!
                    .Init(offer, new GiftPushData(offer.Id, TimeManager.Now.AddHours(3))));
        }

        return lines;

        void Note(string name, GameState panel, bool costsGoods, Action open)
        {
            // See stores the line of its step itself and returns what the panel showed; that goes
            // under the gift's bare name.
            lines[name] = See(name, "closed", panel, open, dialog => dialog.OnCloseClick());
            See(name, "bought", panel, open, Buy);
            if (!costsGoods) return;
            // Made after the paid purchase and before the panel opens again, so the dialog meets a
            // player with 0 coins and 0 diamonds. It is disposed when Note returns, before the
            // next gift.
            using var empty = new Purse(game.App, currencies.ToDictionary(goods => goods, _ => 0));
            See(name, "bought without money", panel, open, Buy);
        }

        string See(string name, string step, GameState panel, Action open, Action<GiftBaseDialog> act)
        {
            open();
            game.Settle(0.3f);
            var content = PageView.ContentOf(panel);
            // Taken once the panel is open, so that its opening doesn't count as a result of the
            // action.
            var before = new GameView(game, GameState.NONE);
            act(UIManager.Instance.GetObjByGameState(panel)!.Get<GiftBaseDialog>()!);
            game.Settle(1);
            var after = new GameView(game, GameState.NONE);
            // The added space lets a name at the very end of a change match too, while the spaces
            // around each entry keep it from matching inside a longer name.
            var panels = after.PanelsSince(before, PageView.SubjectOf).Where(change => !laterPanels.Any($"{change} ".Contains));
            string[] changes = [.. after.BelongingsSince(before), .. panels];
            lines[RecordFile.Below(name, step)] = string.Join(Separator, changes.DefaultIfEmpty("nothing"));
            UIManager.Instance.HideAllBut(GameState.MyWorld);
            return content;
        }

        void LeaveVideo(GiftBaseDialog dialog)
        {
            ((SaleGiftDialog)dialog).OnAdBtnClick();
            game.Hand.WatchVideo(toItsEnd: false);
        }

        void Buy(GiftBaseDialog dialog)
        {
            // With the advert button showing, the gift is had for a video watched to its end; any
            // other dialog goes through its buy button, and a payment sheet is confirmed if one is
            // found.
            if (dialog is SaleGiftDialog { AdBtn.Owner.IsActive: true } free)
            {
                free.OnAdBtnClick();
                game.Hand.WatchVideo();
            }
            else
            {
                dialog.OnBuyClick();
                game.App.World.FindComponent<PaymentSheet>()?.Call("OnConfirm");
            }
        }
    }
}
