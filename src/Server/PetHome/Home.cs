using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// One player's pet home during one request: its level, its areas and what they bring. The other classes of this folder change the rest.
/// What changes the home answers a result code.
/// </summary>
internal sealed class Home
{
    private const string Name = "petHome";

    public Home(Player player)
    {
        (Player, State, Bill) = (player, player.Note<HomeState>(Name), new Bill(player));
        (Design, Rules) = (new HomeDesign(player.Tables), player.Rules.On<HomeRules>("PetHome"));
        LevelBefore = Level;
    }

    public Player Player { get; }

    public HomeState State { get; }

    public HomeDesign Design { get; }

    public HomeRules Rules { get; }

    /// <summary>What this request took and gave.</summary>
    public Bill Bill { get; }

    public PetHome_HomeConfig Level => Design.LevelAt(State.Experience);

    /// <summary>The level at the start of this request.</summary>
    public PetHome_HomeConfig LevelBefore { get; }

    public List<AreaPoint> Areas => Design.Areas.ConvertAll(area => new AreaPoint { id = area.Id, state = StateOf(area) });

    public List<HomeLevelReward> Rewards => Design.Levels.ConvertAll(RewardOf);

    /// <summary>What the level of a player's home adds to each attribute of all characters; nothing before there is a home.</summary>
    public static List<int> BonusesOf(Player player)
    {
        var state = player.Note<HomeState>(Name);
        return state.IsFounded ? HomeDesign.ScoresOf(new HomeDesign(player.Tables).LevelAt(state.Experience)) : [];
    }

    public bool IsOpen(int area) => State.OpenAreas.Contains(area);

    /// <summary>Gives a new home what every home has.</summary>
    public void Found()
    {
        if (State.IsFounded) return;

        State.IsFounded = true;
        ProfileState.Change(Player, state => state.HasPetHome = true);
        foreach (var plan in Design.Furniture.Where(HomeFurniture.IsFree)) Own(plan.CompositeNeedDrawing);
        Own(Design.Skies.Find(sky => sky.Id == HomeDesign.FirstSky)?.SkyGoodId ?? 0);
        Keep();
    }

    /// <summary>Every token that is found is a point of experience, too.</summary>
    public void AddTokens(int count)
    {
        Bill.Give(Goods.HomeToken, count);
        State.Experience += count;
    }

    /// <summary>Opens an area, with the decorations that stand in it.</summary>
    public int Open(int areaId, List<CBagItem> decorations)
    {
        if (Design.Areas.Find(row => row.Id == areaId) is not { } area || area.HomeLv > Level.Id) return NetWorkErrorCode.INVALID_PARAM;
        if (!State.OpenAreas.Add(areaId)) return NetWorkErrorCode.PETHOME_AREA_REPEAT;

        foreach (var point in Design.DecorationsOf(areaId))
        {
            point.uuid = NextName();
            State.Decorations.Add(point);
            decorations.Add(StoreGoods.Item(point.id, 1));
            Bill.Give(Design.Decorations.Find(row => row.Id == point.id)!.GoodId, 1);
        }

        return Keep();
    }

    /// <summary>Takes what a level has brought. A second time gives nothing, and an area is opened on the island.</summary>
    public int TakeReward(int levelId)
    {
        if (Rewards.Find(reward => reward.id == levelId) is not { state: not HomeLevelReward.Locked } reward)
            return NetWorkErrorCode.INVALID_PARAM;
        if (!State.TakenRewards.Add(levelId)) return NetWorkErrorCode.OK;

        if (reward.rewardType == HomeLevelReward.Plan) Bill.Give(reward.rewardId, reward.rewardNum);
        return Keep();
    }

    public string NextName() => $"{++State.Placements}";

    public int Keep()
    {
        Player.Keep(Name, State);
        return NetWorkErrorCode.OK;
    }

    private void Own(int goods)
    {
        if (goods > 0 && Player.Goods.Count(goods) == 0) Bill.Give(goods, 1);
    }

    private int StateOf(PetHome_HomeArea area) =>
        IsOpen(area.Id) ? AreaPoint.Open : area.HomeLv <= Level.Id ? AreaPoint.CanOpen : AreaPoint.Locked;

    private HomeLevelReward RewardOf(PetHome_HomeConfig level)
    {
        var reward = new HomeLevelReward { id = level.Id };
        if (HomeDesign.RewardOf(level) is not var (type, id)) return reward;

        var isTaken = State.TakenRewards.Contains(level.Id) || (type == HomeLevelReward.Area && IsOpen(id));
        (reward.rewardType, reward.rewardId, reward.rewardNum) = (type, id, 1);
        reward.state = isTaken ? HomeLevelReward.Taken : level.Id <= Level.Id ? HomeLevelReward.Ready : HomeLevelReward.Locked;
        if (type == HomeLevelReward.Plan && Design.Furniture.Find(row => row.CompositeNeedDrawing == id) is { } furniture)
            reward.furnState = (int)new HomeFurniture(this).StateOf(furniture);
        return reward;
    }
}
