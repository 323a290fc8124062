/*
 * Turns a level into the places where it can be got at this moment. To gathers candidates, Find
 * sends each to the check for its kind, and a candidate that yields null drops out. A city
 * outranks the play mode: a model that is sold for coins but stands in a city gets the map icon
 * and still shows its price. Modes without a case here go to the activities and shops, of which
 * the first with an answer wins.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Where a model can be got now.</summary>
internal static class PuzzleWays
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The open ways: the championships' pack, then the model's own place.</summary>
    public static IEnumerable<PuzzleWay> To(PuzzleName level)
    {
        List<PuzzleGetType> ways = [new(level, City.None, PlayMode.PlayMode_Championships, Kit.None)];
        // A championship model is not added again, since the first entry covers it; a level
        // without data keeps just that entry too.
        if (Player.GetLevelDataById(level) is { PlayMode: not PlayMode.PlayMode_Championships } data)
            ways.Add(new(level, data.CityIndex, data.PlayMode, data.KitIndex));
        return ways.Select(Find).OfType<PuzzleWay>();
    }

    /// <summary>Null for a way that is closed.</summary>
    public static PuzzleWay? Find(PuzzleGetType way) => way.PlayMode switch
    {
        _ when way.City != City.None => Place(way, "icons/map"),
        PlayMode.PlayMode_Championships => Pack(way.Level),
        // Some kits are sold by limited offers alone.
        PlayMode.PlayMode_Pay when LimitedPurchaseManager.Instance.KitIsInActivity(way.Kit) => null,
        PlayMode.PlayMode_Pay or PlayMode.PlayMode_Diamond => Place(way, "icons/puzzle"),
        _ => ActivityManagers.All<IPuzzleGiver>().Select(giver => giver.WayTo(way.PlayMode, way.Kit)).OfType<PuzzleWay>().FirstOrDefault(),
    };

    private static PuzzleWay? Pack(PuzzleName level)
    {
        var manager = ChampionshipsManager.Instance;
        if (!manager.IsActivatedNotDelay() || manager.GetIsBuySaleGift() || !ChampionshipModels.IsInPack(level)) return null;

        // Only a single pack has its price shown; with none or several the note stays empty.
        var price = manager.Packs is [var only] ? PayMgr.Instance.GetPriceByProductID(ProductTable.IdOf((int)only)) : "";
        return new PuzzleWay("icons/gift", TextId.EventPack, () => ChampionshipsSaleGiftPanel.Open()) with { Note = price };
    }

    /// <summary>The card of the level in its city or kit.</summary>
    private static PuzzleWay? Place(PuzzleGetType way, string picture)
    {
        var place = new SearchLevelNodeData { Level = way.Level, City = way.City, Kit = way.Kit };
        // A null name means there is no card to lead to, so the way is closed.
        if (SearchLevelNodeScript.PlaceOf(place) is not { } name) return null;

        var price = Texts.Number(Player.GetPayNum(way.Level));
        var note = way.PlayMode switch
        {
            PlayMode.PlayMode_Pay => Texts.Get(TextId.CoinAmount, price),
            PlayMode.PlayMode_Diamond => Texts.Get(TextId.DiamondAmount, price),
            _ => "",
        };
        // Nothing moves until the row is tapped; then the activity page is left before the card is
        // opened.
        return new(Resources.Load<Sprite>(picture), name, note, () => UIManager.Instance.GoTo(() =>
        {
            OverallActivityManager.Instance.ExitOverallActivityPanel();
            SearchLevelNodeScript.GoTo(place);
        }));
    }
}
