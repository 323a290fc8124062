/*
 * Buys packs with a rich player and compares what a page promises with what the player gains.
 * BuyWhatIsTold collects the amounts around the buy button through Told, and takes Count before
 * and after the purchase. Both sides become words such as "Delay ×8", so KindOf has to name a
 * thing as Belongings does, and Describe has to write a gain as the page does. Gains that the page
 * doesn't mention are no failure.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Packs whose pages tell what is in them: keys ×2, extra time ×8, tickets ×3. A new one is a line here.</summary>
public sealed partial class PackContentTests
{
    /// <summary>The days after which a page is open, what opens it and its pack, and how many packs follow each other there.</summary>
    private static readonly Dictionary<string, (int Days, string Page, string Offer, int Packs)> packs = new()
    {
        ["climb"] = (0, "open ClimbTowerDiversifiedChallengePanel", "click PackBtn", 3),
        ["tips and time"] = (0, "open ClimbTowerDiversifiedChallengePanel", "open ClimbTowerDiversifiedBuyPropsPanel", 4),
        ["world tour"] = (19, "open ClimbTowerAroundWorldChallengePanel", "click PackBtn", 1),
        ["dinosaurs"] = (31, "open FastFuriousChallengePanel", "click PackBtn", 1),
        ["puzzle models"] = (19, "option OpenPuzzleModels", "click SpeedUpPackageBtn", 1),
        ["workshop"] = (19, "option OpenWorkshop; wait 2; option OpenWorkshop", "click PackBtn", 1),
        ["treasure hunt"] = (14, "option OpenTreasureHunt; wait 2; option OpenTreasureHunt", "click ComeOnGiftBtn", 1),
        ["championships"] = (0, "option OpenChampionships", "click PackBtn", 1),
        ["star challenge"] = (0, "option OpenStarChallenge", "click BagBtn", 3),
        ["star challenge's time"] = (0, "option OpenStarChallenge", "open ChallengeStarBuyPropsPanel", 4),
        ["value pack"] = (0, "option OpenStarChallenge", "open ValueGiftPanel", 1),
        ["level-up gifts"] = (0, "wait 1", "open SaleGiftAllPanel", 3),
        ["character gift"] = (0, "wait 1", "open CharacterSaleGiftDialog", 1),
        ["sky drop"] = (0, "wait 1", "open SkyDropGiftDialog", 1),
        ["first gift"] = (0, "wait 1", "open OneYuanGiftPanel", 1),
    };

    /// <summary>The sale gifts that are offered when something is short: star dust, tickets, arena cards and a lost floor.</summary>
    private static readonly int[] saleGifts = [2, 8, 9, 10, 11];

    /// <summary>The pictures of what an activity counts by itself.</summary>
    private static readonly Dictionary<string, string> ownPictures = new()
    {
        ["key"] = "keys",
        ["leaf"] = "keys",
        ["icon_fanpaijuan.png"] = "tickets",
        ["ticket"] = "tickets",
        ["puzzle"] = "pieces",
        ["icon_jipiao.png"] = "planeTickets",
    };

    public static TheoryData<string> Packs => [.. packs.Keys];

    /// <summary>
    /// Ids of both kinds of gift go into one list, and the test tells them apart by looking in
    /// GiftData. An id in saleGifts must therefore not be one of GiftData's, or the sky drop's
    /// dialog would open for it.
    /// </summary>
    public static TheoryData<int> PushedGifts => [.. saleGifts, .. GiftData.All.Select(gift => gift.Id)];

    [Theory]
    [MemberData(nameof(Packs))]
    public void EachGivesWhatItsPageTells(string name)
    {
        var (days, path, offer, count) = packs[name];
        using var game = new TestGame(PlayerStage.Rich);
        // The days are skipped before the page opens, as some pages are closed until then.
        // Greetings are closed again afterwards, since they could cover the buttons that follow.
        game.Play($"option DaysAhead {days}; {GameScripts.Greetings}; {path}; {GameScripts.Greetings}; try ConfirmBtn");
        // Begins with the cheapest pack; each purchase leads to the next.
        foreach (var scene in Enum.GetValues<PushScene>()) ProductPush.FindFirstPushProduct(PlayerHierarchy.Ad, scene);
        HashSet<string> seen = [];
        for (var pack = 0; pack < count; pack++)
        {
            game.Play(offer);
            // Add answers false for words it has seen, so "climb" passes only if its three packs
            // in a row promise different things.
            Assert.True(seen.Add(BuyWhatIsTold(game)), "The same pack is offered again.");
        }
    }

    [Theory]
    [MemberData(nameof(PushedGifts))]
    public void APushedGiftGivesWhatItsDialogTells(int id)
    {
        using var game = new TestGame(PlayerStage.Rich);
        game.Play(GameScripts.Greetings);
        if (GiftData.All.FirstOrDefault(gift => gift.Id == id) is { } drop)
            UIManager.Instance.Show<SkyDropGiftDialog>(GameState.SkyDropGiftDialog, UIGroup.SECOND)!
                .Init(drop, new(id, TimeManager.Now.AddHours(3)));
        else SaleGiftManager.Instance.ShowSaleGiftDialog(new() { FromConfigId = id, ShowConfigId = id });
        BuyWhatIsTold(game);
    }

    /// <summary>Buys the pack on the open page, and answers what it was told to hold.</summary>
    private static string BuyWhatIsTold(TestGame game)
    {
        game.Play("wait 1");
        // Has to be read before the purchase, which may close the page or move it on to the next
        // pack.
        var told = Told();
        var before = Count();
        game.Play("click BuyBtn; try PaymentSheet/ConfirmBtn; wait 1; try YesBtnObj; wait 2");
        // A key is an owner and a name with a space between them, and only the name is compared
        // with the page. A thing the player didn't have before counts from 0.
        var gained = Count().Where(thing => thing.Value > before.GetValueOrDefault(thing.Key))
            .Select(thing => Describe(thing.Key.Split(' ')[1], thing.Value - before.GetValueOrDefault(thing.Key))).ToList();

        var all = string.Join(", ", gained);
        Assert.NotEmpty(told);
        // The words have to be equal, amount included: a promised "Delay ×8" fails if the player
        // gains 9.
        Assert.All(told, thing => Assert.True(gained.Contains(thing), $"{thing} is told, and the player gains {all}."));
        return string.Join(", ", told);
    }

    /// <summary>The things around the button that buys: "Delay ×8".</summary>
    private static List<string> Told()
    {
        var page = UIManager.Instance.GetObjByGameState(UIManager.Instance.OpenStates[^1])!;
        // From the button the search climbs to the nearest box that holds an amount, so that
        // amounts elsewhere on the page stay out. If even the page has none, the list is empty and
        // BuyWhatIsTold fails.
        var box = page.FindDeep("BuyBtn")!;
        while (box != page && !Counted(box).Any()) box = box.Parent!;
        return [.. Counted(box).Select(text => $"{KindOf(text.Owner, page)} {text.Text}")];
    }

    private static IEnumerable<Text> Counted(SceneObject box) => box.GetAllBelow<Text>().Where(text => Amount().IsMatch(text.Text));

    /// <summary>
    /// Star time is written as a duration and other goods as a multiple, since the result is
    /// compared letter by letter with the page's text.
    /// </summary>
    private static string Describe(string kind, int gain) =>
        $"{kind} {(kind == nameof(GoodsType.ChallengeStarTime) ? U2TimeUtils.ExtraTime(gain) : Texts.Times(gain))}";

    /// <summary>The goods that a count is named after, or else those in the nearest picture.</summary>
    private static string KindOf(SceneObject count, SceneObject page)
    {
        // A text named "DelayCount" leaves "Delay", which names the goods if GoodsType has such a
        // member.
        if (Enum.TryParse<GoodsType>(count.Name.Replace("Count", ""), out var goods)) return $"{goods}";
        // Starts at the text itself and widens the box step by step, so the closest known picture
        // wins. The page itself is left out, as its pictures could belong to anything.
        for (var box = count; box != page; box = box.Parent!)
        {
            if (box.GetAllBelow<Image>().Select(image => KindOf(image.Sprite)).FirstOrDefault(kind => kind != "") is { } kind) return kind;
        }

        // A count without a kind becomes " ×2", which equals no gain, so the test fails and a new
        // picture has to be added to ownPictures.
        return "";
    }

    private static string KindOf(Sprite? picture)
    {
        if (picture.OrNone() is null) return "";
        // FirstOrDefault answers the enum's default value when no icon fits, so that value counts
        // as no goods, and the picture's name is looked up in ownPictures instead.
        var goods = Enum.GetValues<GoodsType>().FirstOrDefault(type => RewardPicture.IconOf(type) == picture);
        return goods != default ? $"{goods}" : ownPictures.GetValueOrDefault(picture!.Name, "");
    }

    /// <summary>How many the player has of each thing.</summary>
    private static Dictionary<string, int> Count() => new(
        from word in Belongings.List()
        from count in Counts().Matches(word)
        let owner = word.Split(':')[0].Split('=')[0]
        select KeyValuePair.Create($"{owner} {count.Groups[1]}", int.Parse(count.Groups[2].Value, CultureInfo.InvariantCulture)));

    /// <summary>
    /// The whole text has to be an amount: "×1,000" and "+30 min" match, a bare price such as "30"
    /// doesn't.
    /// </summary>
    [GeneratedRegex(@"^(×[\d,]+|\+\d+ [ms].*)$")]
    private static partial Regex Amount();

    /// <summary>
    /// Finds the pairs in a word of Belongings: "Delay=8" gives the name Delay and the count 8.
    /// </summary>
    [GeneratedRegex(@"(\w+)=(\d+)")]
    private static partial Regex Counts();
}
