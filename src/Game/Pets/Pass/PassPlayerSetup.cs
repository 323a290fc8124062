/*
 * Brings prepared players past the pass's announcements, and opens those of its dialogs that need
 * input. TryOpen gets the input from InputOf and answers false, opening nothing, for a state that
 * has none. The purchase dialog depends on the server's task list, so TryOpen waits for a reply
 * before it looks for the input.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Spares prepared players the pass's announcement and guide, and opens its dialogs with something to show.</summary>
public sealed class PassPlayerSetup : IPlayerSetup
{
    private static PetHomeBattleManager Pass => PetHomeBattleManager.Instance;

    /// <summary>
    /// Both daily flags are set at each stage; only Rich ends the guide, and only Veteran earns
    /// hearts, provided the pass is running.
    /// </summary>
    public void Advance(PlayerStage stage)
    {
        var endReminder = OverallActivityManager.Instance.GetActPopCountdownTimeKey(OverallActivityType.PetHomeBattle);
        foreach (var key in new[] { PetHomeBattleManager.Announced, endReminder })
            new DailyFlag(key).SetUntil(TimeManager.Now.AddYears(100));
        if (stage == PlayerStage.Rich) GuideHelper.Instance.ForceFinishModule(GuideIdType.PetHomeBattle, true);
        if (stage == PlayerStage.Veteran && Pass.IsActivated()) new PassDebugOptions().EarnPassHearts();
    }

    public bool TryOpen(GameState state)
    {
        // The task list is empty until the server has answered in this season. A refusal ends the
        // wait, too, since the callback doesn't look at the result.
        if (state == GameState.PetHomeBattleBuyTokenPanel)
        {
            var isKnown = false;
            Pass.RequestActivityConfig(_ => isKnown = true);
            App.Current.RunUntil(() => isKnown);
        }

        if (InputOf(state) is not { } input) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, input);
        return true;
    }

    /// <summary>
    /// Without a purchase task the Id is a null int, which boxes to null, so TryOpen returns false.
    /// </summary>
    private static object? InputOf(GameState state) => state switch
    {
        GameState.PetHomeBattleBuyTokenPanel =>
            Pass.GetPlayerTaskList().Find(task => task.TaskType == PetHomeBattleTaskType.DiamondBuyToken)?.Id,
        GameState.PetHomeBattleAllRewardPanel => new List<PassReward>
        {
            new(PetHomeBattleRewardType.Goods, (int)GoodsType.Coin, 300),
            new(PetHomeBattleRewardType.Goods, (int)GoodsType.PetHomeToken, 50),
            new(PetHomeBattleRewardType.Goods, (int)GoodsType.Tip, 1),
        },
        GameState.HomeBattlePreviewPanel =>
            new RewardPreviewData(PetHomeManager.Instance.GetDecorateBagDataById(12)!.Goods, 400, IsFromPaidRow: true),
        _ => null,
    };
}
