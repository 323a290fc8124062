/*
 * Brings the tasks into a state that suits the player's stage, and opens their screens with input
 * that they can show. Advance ends the guide for rich players; for veterans it loads the tasks and
 * then sends characters on the level tasks. TryOpen takes the input from DataOf and returns false
 * for a screen that has none there.
 */
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>Spares rich players the guide, and opens the screens of the expeditions with something to show.</summary>
public sealed class MysteryPlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        if (stage == PlayerStage.Rich) GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.MysteryAll, true, false);
        if (stage != PlayerStage.Veteran) return;

        // The replies are not looked at, so a refused request also lets the setup go on.
        IPlayerSetup.Wait(done => MysteryManager.Instance.RequestOnMysteryGlobalResData(_ => done(), SendOptions.Silent));
        IPlayerSetup.Wait(done => MysteryManager.Instance.RequestOnAutoDispatchResData(MysteryLevelHandler.LevelType, _ => done()));
    }

    public bool TryOpen(GameState state)
    {
        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    /// <summary>
    /// The two task screens take the first and the last task, so the list must be loaded and not
    /// empty.
    /// </summary>
    private static object? DataOf(GameState state) => state switch
    {
        GameState.MysteryPanel => MysteryPanelFromType.Level,
        GameState.MysteryGoBattlePanel => MysteryManager.Instance.Tasks.All[0],
        GameState.MysteryDispatchTipPanel => MysteryManager.Instance.Tasks.All[^1],
        GameState.DispatchAnimationDialog or GameState.MysteryDispatchResultRewardPanel => new MysteryDispatchData
        {
            secretId = MysteryLevelHandler.LevelType,
            secretRewards =
            [
                new(2, [Goods(GoodsType.MysteryToken, 2), Goods(GoodsType.Charactor_UpLevel, 6)]),
                new(1, [Goods(GoodsType.MysteryToken, 2), Goods(GoodsType.Charactor_UpLevel, 5)]),
            ],
        },
        _ => null,
    };

    private static CBagItem Goods(GoodsType goods, int count) => new() { itemId = (int)goods, itemNum = count };
}
