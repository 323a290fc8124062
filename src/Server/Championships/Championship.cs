using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's championship during one request. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class Championship
{
    private const string Name = "championship";

    private readonly Player player;

    public Championship(Player player, Round round)
    {
        this.player = player;
        Round = round;
        Rules = ChampionshipRules.Of(player);
        State = player.Note<ChampionshipState>(Name);
        (Bill, Period) = (new(player), ChampionshipPeriod.At(player.Days, round, Rules.Days, player.Now));
        Current = State.Periods.Of(Period.Number);
        Terms = new(player, Period);
    }

    public Round Round { get; }

    public ChampionshipRules Rules { get; }

    public ChampionshipState State { get; }

    public ChampionshipPeriod Period { get; }

    public ChampionshipScores Current { get; }

    public ChampionshipTerms Terms { get; }

    /// <summary>What this request took and gave.</summary>
    public Bill Bill { get; }

    /// <summary>The rounds take the rows of their kit in turn.</summary>
    public ChampionshipConfig_ChampionshipActivityItem Row
    {
        get
        {
            var rows = player.Tables.Rows<ChampionshipConfig_ChampionshipActivityItem>().FindAll(row => row.KitId == Round.Kit);
            return rows[Math.Max(Round.Number - 1, 0) % rows.Count];
        }
    }

    /// <summary>The last minutes of a period. What is built then still counts, but nothing new begins.</summary>
    public bool IsCounting => Round.IsRunning && player.Now >= Period.End.AddMinutes(-Rules.CountingMinutes);

    public ChampionshipPrizes Prizes => new(player, Row.CharactorID);

    public ChampionshipTokens Tokens => new(this, Current);

    public List<ChampionshipsModel> Models => [.. Current.Scores.Select(each => new ChampionshipsModel(each.Key, each.Value))];

    /// <summary>The models of the kit that the player owns.</summary>
    public List<int> KitModels
    {
        get
        {
            var models = Character.Numbers(player.Tables.Rows<LevelKit_LevelKit>().Find(kit => kit.Id == Row.KitId)?.LevelArray ?? "");
            if (new Receipts(player).Of(Row.ProductEnumId).Count > 0) return models;
            return models.FindAll(model => Unlocks.Of(player).Levels.Exists(level => level.id == model));
        }
    }

    public bool HasWholeKit =>
        player.Tables.Rows<LevelKit_LevelKit>().Find(kit => kit.Id == Row.KitId) is { } kit
        && KitModels.Count == Character.Numbers(kit.LevelArray).Count;

    /// <summary>A reward can be claimed, or an earlier period that the player took part in is over.</summary>
    public bool HasReward => !State.Places.IsEmpty()
        || State.Periods.Any(each => each.Key < Period.Number && each.Value is { IsCounted: false, Total: > 0 })
        || (Round.IsRunning && Tokens.Reached.Count > 0);

    public void Keep() => player.Keep(Name, State);

    public ChampionshipRoom Room() => new(player, Period, Current.Measure);

    /// <summary>Null before the first ranking has been counted.</summary>
    public ChampionshipRoom? LastRoom() =>
        State.LastPeriod == 0 ? null : new(player, ChampionshipPeriod.Find(player, State.LastPeriod), State.LastMeasure);

    /// <summary>Pays what the player has waited for, and answers it.</summary>
    public ChampionshipsAutoRewardData PayLateSteps()
    {
        var paid = State.LateSteps;
        State.LateSteps = new();
        ChampionshipPrizes.Pay(paid, Bill);
        return paid;
    }

    public ChampionshipsAutoRewardData PayPlaces()
    {
        var paid = State.Places;
        State.Places = new();
        ChampionshipPrizes.Pay(paid, Bill);
        return paid;
    }

    /// <summary>
    /// Materials stay until the kit is complete. The next championship then turns the spare ones into coins, and answers how many.
    /// </summary>
    public int ExchangeSpareMaterials()
    {
        if (State.ExchangeRound == Round.Number) return 0;

        State.ExchangeRound = Round.Number;
        if (!HasWholeKit) return 0;

        var before = player.Goods.Count(Goods.Coin);
        foreach (var material in Rules.Box.Weights.Keys) Bill.TurnIntoCoins(material, Rules.CoinsPerMaterial);
        return player.Goods.Count(Goods.Coin) - before;
    }

    /// <summary>Counts the places of periods that are over, and begins the present one with the models of the player's cities.</summary>
    public void Open()
    {
        foreach (var (number, scores) in State.Periods.Where(each => each.Key < Period.Number)) CountPlaces(number, scores);
        if (Current.Scores.Count == 0) Begin();
        if (!Round.IsRunning) CountPlaces(Period.Number, Current);
    }

    private void Begin()
    {
        Current.Measure = Math.Max(State.Best, Rules.LeastScore);
        Current.Scores = new ChampionshipDeal(player, Period).Models.ToDictionary(model => model, _ => 0);
    }

    private void CountPlaces(int number, ChampionshipScores scores)
    {
        if (scores.IsCounted) return;

        (scores.IsCounted, State.LastPeriod, State.LastMeasure) = (true, number, scores.Measure);
        State.Best = Math.Max(State.Best, scores.Total);
        var place = scores.Total == 0 ? 0 : LastRoom()!.List.PlaceOf(player.UserId);
        if (place > 0 && Rules.Places.Find(rule => place <= rule.To) is { } prize)
            Add(State.Places, Prizes.Fill(prize.Boxes, prize.Goods));
        var tokens = new ChampionshipTokens(this, scores);
        var steps = tokens.Reached;
        steps.ForEach(step => Add(State.LateSteps, tokens.Fill(step)));
        scores.Steps.AddRange(steps);
    }

    private static void Add(ChampionshipsAutoRewardData all, ChampionshipsAutoRewardData reward)
    {
        all.boxDataList.AddRange(reward.boxDataList);
        all.goodsItemList.AddRange(reward.goodsItemList);
    }
}
