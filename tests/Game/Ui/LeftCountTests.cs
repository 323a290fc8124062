/*
 * Buys a limited offer, skips the days after which it is sold again, and buys it once more. The
 * theory gets only the names of the offers and looks up their scripts in the table. Buy compares
 * the numbers that Read finds before and after a purchase. Read searches the running texts of the
 * whole world, so a page has to be open before its count can be read.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Offers of which only so many are left in a day or a week. A new one is a line here.</summary>
public sealed partial class LeftCountTests : IDisposable
{
    private static readonly Dictionary<string, Offer> offers = new()
    {
        ["tower ticket"] = new("open TowerBuyTicketPanel", "leftTimeText", "click BuyBtn"),
        ["climb's key"] = new("open ClimbTowerDiversifiedExChangeKeyDialog", "LeftText", "click BuyBtn; click YesBtnObj"),
        ["island's box"] = new("open PetHomeGetBoxPanel", "LeftTimeText", "click CoinBtn"),
        ["pet's gift"] = new("open PetDetailsPanel", "GiftsLeftText", "click GiveBtn"),
        ["daily gacha's offer"] = new("open DailyGachaStorePanel", "Offer1/NumText", "click Offer1/BuyBtn; click YesBtnObj") { Days = 28 },
    };

    private readonly TestGame game = new(PlayerStage.Veteran);

    public static TheoryData<string> Offers => [.. offers.Keys];

    private static UIManager Ui => UIManager.Instance;

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Offers))]
    public void APurchaseTakesOneAndTheNextWeekBringsItBack(string name)
    {
        var offer = offers[name];
        foreach (var goods in new[] { GoodsType.Coin, GoodsType.Diamond }) PlayerDataManager.Instance.AddGoods(goods, 10_000);
        var left = Buy();
        TimeManager.Skip(TimeSpan.FromDays(offer.Days));
        game.Play("wait 2");
        // Closes what still shows the old count, as Buy has to open the page anew.
        Ui.HideAllUI();
        // Had the count not come back, it would be one lower than at the first purchase.
        Assert.True(Buy() >= left);

        int Buy()
        {
            game.Play($"{offer.Page}; wait 1");
            var before = Read(offer.Text);
            game.Play($"{offer.Purchase}; wait 2");
            // A purchase may take the text away with its page, which then has to be opened again.
            if (Read(offer.Text).Count == 0) game.Play($"{offer.Page}; wait 1");
            var after = Read(offer.Text);
            // Only the first number drops: "3/5" is read as 3 and 5, and has to become 2 and 5.
            Assert.Equal([before[0] - 1, .. before.Skip(1)], after);
            return before[0];
        }
    }

    /// <summary>The numbers of a text that can be seen; none without it.</summary>
    private List<int> Read(string path)
    {
        var names = path.Split('/');
        // For "Offer1/NumText" the text itself has to be named NumText and its path has to contain
        // Offer1, which tells it from texts of the same name in other offers.
        var text = game.App.World.FindComponents<Text>().FirstOrDefault(text => text.IsRunning && text.Owner.Name == names[^1]
            && (names.Length == 1 || Sight.PathOf(text.Owner).Contains($"/{names[0]}", StringComparison.Ordinal)));
        return text is null ? [] : [.. Number().Matches(text.Text).Select(match => int.Parse(match.Value, CultureInfo.InvariantCulture))];
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();

    /// <param name="Page">Opens what tells the count.</param>
    /// <param name="Text">Where it stands.</param>
    private sealed record Offer(string Page, string Text, string Purchase)
    {
        /// <summary>By then it is sold again.</summary>
        public int Days { get; init; } = 7;
    }
}
