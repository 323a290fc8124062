using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The level of the home, what it adds, what it brings, and the areas that it opens.</summary>
public sealed partial class PetHomeManager
{
    private const int PlanReceived = 1;
    private const int AreaOpened = 1;

    /// <summary>0 until the server has answered.</summary>
    public int GetHomeLevel() => record.Value?.homeLevel ?? 0;

    public int GetHomeMaxLevel() => LocalModelManager.Instance.PetHome_HomeConfig.GetAllBeans().Count;

    /// <summary>The share of the way to the next level; full at the top.</summary>
    public float GetLevelShare() => record.Value switch
    {
        null => 0,
        { needExp: <= 0 } => 1,
        var home => Math.Clamp(home.leftExp / (float)home.needExp, 0, 1),
    };

    /// <summary>One for each level; empty until the server has answered.</summary>
    public List<HomeLevelReward> GetHomeLevelRewardList() => record.Value?.homeLevelRewardList ?? [];

    public bool IsHaveLevelRewardCanReceive() => GetHomeLevelRewardList().Exists(reward => reward.state == HomeLevelReward.Ready);

    /// <summary>What the levels above one up to another have brought, each kind once.</summary>
    public Dictionary<PetHomeLevelRewardType, int> GetHomeLevelRewardTypes(int beforeLevel, int level)
    {
        Dictionary<PetHomeLevelRewardType, int> rewards = [];
        foreach (var reward in GetHomeLevelRewardList().Where(item => item.id > beforeLevel && item.id <= level && item.rewardId > 0))
            rewards[(PetHomeLevelRewardType)reward.rewardType] = reward.rewardId;
        return rewards;
    }

    /// <summary>Celebrates when a reply has raised the level, after the tokens that it brought have landed.</summary>
    public void TryShowUpLevelPanel(PetHomeConfigResData home)
    {
        if (home.beforeHomeLevel >= home.homeLevel || home.beforeHomeLevel < 1) return;

        var tokens = PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken);
        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_gardenLevel, home.homeLevel);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_levelup, home.homeLevel, home.totalExp, tokens);
        var ui = UIManager.Instance;
        Animate.Call(
            ui.IsOpenPanel(GameState.CommonAnimationDialog) ? CommonAnimation.Seconds : 0,
            () => ui.ShowUIWithInputData(GameState.PetHomeUpLevelPanel, UIGroup.SECOND, home));
    }

    /// <summary>Says which level something needs, and leads to the levels.</summary>
    public void ShowUpLevelDialog(int level) => HomeUi.Ask(
        Texts.Get(TextId.NeedsHomeLevel, level), OnGotoUpLevel, yesText: Texts.Get(TextId.LevelUpButton), noText: Texts.Get(TextId.Cancel));

    public void OnGotoUpLevel() => UIManager.Instance.ShowUI(GameState.PetHomeLevelExchange, UIGroup.SECOND);

    public void RequestHomeLevelRewardResData(int level, Action<NetReply<ReceiveHomeLevelRewardData>> then) =>
        Change(NetMessageId.PETHOME_LEVEL_REWARD, new ReceiveHomeLevelRewardReq(level), then, (home, taken) =>
        {
            home.homeLevelRewardList = taken.homeLevelRewardList;
            home.furnitureStateDateList = taken.furnitureStateDateList;
            foreach (var item in taken.changeItemList.Where(item => GetFurnitureByDrawPaperId(item.itemId) is not null))
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_blueprint, item.itemId, PlanReceived, -1);
        });

    public PetHome_HomeArea? GetHomeAreaById(int areaId) => LocalModelManager.Instance.PetHome_HomeArea.GetBeanById(areaId);

    /// <summary>One of the states of <see cref="AreaPoint"/>, in the player's own home.</summary>
    public int GetAreaState(int areaId) => record.Value?.unlockAreaList.Find(area => area.id == areaId)?.state ?? AreaPoint.Locked;

    /// <summary>Opens an area, which brings its decorations.</summary>
    public void RequestUnlockAreaResData(int areaId, Action<NetReply<UnlockAreaResData>> then) =>
        Change(NetMessageId.PETHOME_UNLOCK_AREA, new UnlockAreaReq(areaId), then, (home, opened) =>
        {
            (home.unlockAreaList, home.unlockFurnitureList) = (opened.unlockAreaList, opened.unlockFurnitureList);
            (home.homeLevelRewardList, home.petPointList) = (opened.homeLevelRewardList, opened.petPointList);
            AdoptDecorations(home, opened.decorateRes);
            if (opened.decorateRes.rewardItemList is { Count: > 0 } granted)
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_island_decor2, AreaOpened, areaId, granted.Sum(item => item.itemNum));
        });
}
