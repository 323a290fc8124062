/*
 * Buys the products one after another in a single game, except those handled as PriceOnly, and
 * compares the outcome with a record. BuyAll views the game before and after each purchase, and
 * adds what StepLog has noted once all are bought. WithoutRepetitions then thins out the lines
 * below each product. Comparing plays run 0 alone, while writing hands over runs 0 and 1.
 */
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a player gets for each product, and what is stored, sent and reported then.</summary>
public sealed partial class ProductRecordTests
{
    private const string Separator = "; ", Stores = "stores";

    [Fact]
    public void EachIsDeliveredAsTheRecordSays()
    {
        var file = new RecordFile("Game/Records/Products.txt", NumberedTexts.Explain);
        if (RecordFile.IsWriting) file.Write(BuyAll(0), BuyAll(1));
        else RecordFile.Compare((file, BuyAll(0)));
    }

    private static Dictionary<string, string> BuyAll(int run)
    {
        using var game = new TestGame(PlayerStage.Rich, Prepare, seed: run + 1);
        // Run 0 skips nothing. Run 1 moves on by 47 minutes and 23 seconds and has seed 2 instead
        // of 1, so what hangs on time or chance can differ between them.
        TimeManager.Skip(run * new TimeSpan(hours: 0, minutes: 47, seconds: 23));
        Dictionary<string, string> lines = [];
        var stored = new StoredView();
        foreach (var row in ProductTable.Rows.Values.Where(row => ProductGrants.HandlerOf(row) != ProductHandler.PriceOnly))
        {
            var product = (PayProductEnum)row.Id;
            StepLog.Begin(game.App, $"{product}");
            var before = new GameView(game, GameState.NONE);
            Buy(game, product);
            var after = new GameView(game, GameState.NONE);
            string[] gains = [.. after.BelongingsSince(before), .. after.PanelsSince(before, PageView.SubjectOf)];
            lines[$"{product}"] = $"{ProductTable.TitleOf(row)} for {PayMgr.Instance.GetPrice(product)}: {string.Join(Separator, gains)}";
            lines[RecordFile.Below($"{product}", Stores)] = string.Join(Separator, stored.Update());
            // Closes what the purchase opened, so that it is not in the next product's view before
            // buying.
            UIManager.Instance.HideAllBut(GameState.MyWorld);
        }

        // Steps that are no product's name are left out.
        foreach (var (step, name, text) in StepLog.Read(game.App).Where(line => lines.ContainsKey(line.Step)))
            lines[RecordFile.Below(step, name)] = text;
        return WithoutRepetitions(lines);
    }

    /// <summary>What follows from nearly every purchase stands only at the first. Sums that grow with each stand nowhere else.</summary>
    private static Dictionary<string, string> WithoutRepetitions(Dictionary<string, string> lines)
    {
        var below = lines.Where(line => line.Key.Contains('\n')).ToList();
        var counts = below.SelectMany(line => line.Value.Split(Separator)).CountBy(SubjectOf).ToDictionary();
        // Half the number of products, rounded down: with 41 products it is 20, and a subject
        // counted 20 times or more stays only below the first product.
        var most = (lines.Count - below.Count) / 2;
        var first = RecordFile.Below(lines.Keys.First(), "");
        // The lines below are a list of their own, so entries can be replaced and removed here
        // while looping. A line that loses all its parts goes entirely.
        foreach (var (name, text) in below.Where(line => !line.Key.StartsWith(first, StringComparison.Ordinal)))
        {
            var rest = text.Split(Separator).Where(part => counts[SubjectOf(part)] < most && !SumOfGoods().IsMatch(part)).ToList();
            if (rest.Count > 0) lines[name] = string.Join(Separator, rest);
            else lines.Remove(name);
        }

        return lines;
    }

    private static string SubjectOf(string part) => Subject().Match(part).Value;

    private static void Prepare(App app)
    {
        NumberedTexts.Use(app);
        StepLog.Watch(app);
    }

    /// <summary>Pays, and closes the dialog that follows, so that what waits for that comes, too.</summary>
    private static void Buy(TestGame game, PayProductEnum product)
    {
        PayMgr.Instance.ConfirmBuyProduct(product, PurchaseEnterType.Store_Purchase);
        game.App.World.FindComponent<PaymentSheet>()?.Call("OnConfirm");
        game.App.RunUntilIdle();
        UIManager.Instance.HideUI(GameState.CommonDialog);
        game.Settle(0.3f);
    }

    /// <summary>
    /// Takes the text up to the first space or equals sign, after an optional "asks ": "asks shop
    /// now" gives "asks shop", and "coins=5" gives "coins".
    /// </summary>
    [GeneratedRegex("^(asks )?[^ =]*")]
    private static partial Regex Subject();

    [GeneratedRegex(
        "^(recentbuytime|asset_|goods_number|bren_|paySum|afPay|TipsNum|PayBuyDiamond|UpstairDelayGoods|CumlRecharge|PlayerPurchaseData_)")]
    private static partial Regex SumOfGoods();
}
