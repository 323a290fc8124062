using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Spares prepared players the championships' announcement, and opens their dialogs with something to show.</summary>
public sealed class ChampionshipPlayerSetup : IPlayerSetup
{
    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public void Advance(PlayerStage stage)
    {
        var endReminder = OverallActivityManager.Instance.GetActPopCountdownTimeKey(OverallActivityType.Championships);
        foreach (var key in new[] { ChampionshipKeys.Announced, endReminder }) new DailyFlag(key).SetUntil(TimeManager.Now.AddYears(100));
    }

    public bool TryOpen(GameState state)
    {
        if (!$"{state}".StartsWith("Championships", StringComparison.Ordinal) && state != GameState.PuzzleHowToGetNeedDialog) return false;

        Wait<ChampionshipsConfigData>(Manager.RequestActivityConfig);
        if (DataOf(state) is not { } data) return false;

        Ui.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    private static object? DataOf(GameState state) => state switch
    {
        GameState.ChampionshipsRoleGuardPanel => Manager.RoleGuardList[0],
        GameState.ChampionshipsLastRankPanel => Manager.Data!.champRankList,
        GameState.PuzzleHowToGetNeedDialog => (PuzzleName)Manager.Data!.champShipModel[^1].modelId,
        GameState.ChampionshipsBoxRewardPanel => new ChampionshipBoxes([new(117, [Item(118, 2), Item(120, 1), Item(2, 50)])], () => { }),
        GameState.ChampionshipsStartChallengePanel => Start(),
        _ => null,
    };

    private static ChampionshipsChallengeLevelData? Start()
    {
        var model = (PuzzleName)Manager.Data!.champShipModel[0].modelId;
        Wait<ChampionshipsChallengeLevelData>(onReply => Manager.StartChallengeLevelRequest(model, onReply));
        return Manager.Level;
    }

    private static CBagItem Item(int type, int count) => new() { itemId = type, itemNum = count };

    private static void Wait<T>(Action<Action<NetReply<T>>> ask)
    {
        var isAnswered = false;
        ask(_ => isAnswered = true);
        App.Current.RunUntil(() => isAnswered);
    }
}
