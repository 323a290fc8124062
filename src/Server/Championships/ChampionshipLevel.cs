/*
 * Runs one play of a championship model, from its start to its booked result. Start stores the
 * level in the player's championship state and answers with the prices, chances and garden bonus
 * that apply to it. Finish takes a result for that stored level alone, works out its score,
 * charges the props and then books tokens and a possible new best. The link between the two calls
 * is the stored state, so they may come from different instances of the class.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Starts the models of a championship, and scores them.</summary>
internal sealed class ChampionshipLevel(Player player, Championship championship)
{
    private const int DoublingProp = 4;

    private readonly ChampionshipState state = championship.State;
    private readonly ChampionshipScores scores = championship.Current;

    public Reply<ChampionshipsChallengeLevelData> Start(int level)
    {
        if (championship.IsCounting) return NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN;
        if (!scores.Scores.ContainsKey(level)) return NetWorkErrorCode.CHAMPIONSHIP_MODEL_CHANGED;

        state.Running = level;
        var (property, rules) = (PropertyOf(level), championship.Rules);
        var garden = GardenBonus.Of(player, property);
        return new ChampionshipsChallengeLevelData
        {
            levelId = level,
            tags = property,
            levelScore = CharacterScore.GardenBase,
            roleAddition = championship.Terms.Shares,
            treeAddition = garden.Percent,
            flowerLevel = garden.Level,
            effectCount = rules.ComboChance,
            doubleScoreCount = rules.DoubleChance,
            buyGoodPriceList = [.. rules.Props.Select(prop => PriceOf(prop, isShown: true)), PriceOf(rules.LevelProp, isShown: false)],
        };
    }

    /// <summary>Books the model that was started last, also while the places are being counted.</summary>
    public Reply<ChampionshipsChallengeLevelFinishData> Finish(ChampionshipsReqChallengeLevelReq result)
    {
        if (result.levelId == 0 || result.levelId != state.Running) return NetWorkErrorCode.INVALID_PARAM;
        if (!scores.Scores.TryGetValue(result.levelId, out var best)) return NetWorkErrorCode.CHAMPIONSHIP_MODEL_CHANGED;
        if (ScoreOf(result) is not { } score) return NetWorkErrorCode.INVALID_PARAM;
        // Paying comes after the checks above, so a result that is refused for its level or its
        // score costs no props.
        if (!PayForProps(result.costItemIdList)) return NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH;

        // With Running back at 0, sending the same result again fails the first check, so one
        // start earns tokens once.
        state.Running = 0;
        championship.Tokens.Earn(score);
        player.Did(PlayerAct.FinishModel, subject: result.levelId);
        // Tokens were earned above for any score, but the ranking needs a better one. With 800 and
        // 1200 stored, a 950 on the first model makes Total 2150. Total is summed when it is read,
        // so the new score has to be stored before Enter.
        if (score > best)
        {
            (scores.Scores[result.levelId], scores.IsCounted) = (score, false);
            championship.Room().List.Enter(new(player.UserId, scores.Total, player.Now.ToUnixTimeMilliseconds()));
        }

        return new ChampionshipsChallengeLevelFinishData
        {
            levelId = result.levelId,
            score = score,
            openState = (int)championship.Round.State,
            treeAddition = GardenBonus.Of(player, PropertyOf(result.levelId)).Percent,
            changeItemList = championship.Bill.Totals,
            champShipModel = championship.Models,
        };
    }

    /// <summary>Null for characters that can't come, and for more placements than the model has pieces.</summary>
    private int? ScoreOf(ChampionshipsReqChallengeLevelReq result)
    {
        var most = Find(result.levelId)?.PieceNum ?? 0;
        // An unknown level leaves the limit at 0. A doubling prop turns a limit of 30 into 60,
        // once per result.
        if (result.costItemIdList.Exists(prop => GoodsOf(prop)?.ReleationId == DoublingProp)) most *= 2;
        var placements = new Placements(result);
        // Fractions round up, so 812.2 becomes 813. An empty fightList gives 0 and not null: the
        // model then finishes with no points.
        return placements.ArePossible(most) && championship.Terms.ScoreOf(result.fightList, PropertyOf(result.levelId)) is { } characters
            ? (int)MathF.Ceiling(characters * PlacementScore.Share * placements.Factors)
            : null;
    }

    /// <summary>
    /// Repeated or unlisted props are refused before Pay is called. An empty list succeeds and
    /// costs nothing.
    /// </summary>
    private bool PayForProps(List<int> props) =>
        props.Distinct().Count() == props.Count && props.TrueForAll(championship.Rules.Props.Contains)
        && props.TrueForAll(prop => championship.Bill.Pay(prop, 1));

    private BuyGoodsPrice PriceOf(int prop, bool isShown) => new()
    {
        goodsId = prop,
        buyType = GoodsOf(prop)?.BuyType ?? 0,
        buyPrice = GoodsOf(prop)?.BuyPrice ?? 0,
        show = isShown ? 1 : 0,
    };

    private Goods_GoodsItem? GoodsOf(int type) => player.Tables.Rows<Goods_GoodsItem>().Find(row => row.Id == type);

    private LevelConfig_Level? Find(int level) => player.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == level);

    /// <summary>
    /// The first number of the cell counts: "3_5" gives 3, and a missing row or an empty cell gives
    /// 0.
    /// </summary>
    private int PropertyOf(int level) => Character.Numbers(Find(level)?.Tags ?? "").FirstOrDefault();
}
