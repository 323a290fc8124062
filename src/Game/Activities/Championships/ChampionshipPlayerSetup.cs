/*
 * Prepares a player for the championships in two separate ways. Advance silences the daily
 * announcements and, for a veteran in a running championship, loads the data and gives materials.
 * TryOpen loads the data again and opens one dialog with input from DataOf, or returns false when
 * it has none. Each request is waited for, because the data is read right after it.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Spares prepared players the championships' announcement, and opens their dialogs with something to show.</summary>
public sealed class ChampionshipPlayerSetup : IPlayerSetup
{
    private const int SomeMaterials = 6;

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public void Advance(PlayerStage stage)
    {
        var endReminder = OverallActivityManager.Instance.GetActPopCountdownTimeKey(OverallActivityType.Championships);
        // Both flags are set a hundred years ahead, for players of each stage, so this has to stay
        // above the veteran check.
        foreach (var key in new[] { ChampionshipKeys.Announced, endReminder }) new DailyFlag(key).SetUntil(TimeManager.Now.AddYears(100));
        if (stage != PlayerStage.Veteran || !Manager.IsActivated()) return;

        IPlayerSetup.Wait(done => Manager.RequestActivityConfig(_ => done()));
        for (var material = GoodsType.Championships__Material1; material <= GoodsType.Championships__Material5; material++)
            PlayerDataManager.Instance.AddGoods(material, SomeMaterials);
    }

    public bool TryOpen(GameState state)
    {
        // The ways-to-model dialog is named separately because its state lacks the prefix. A state
        // that passes here can still be refused below, when DataOf returns null.
        if (!$"{state}".StartsWith("Championships", StringComparison.Ordinal) && state != GameState.PuzzleHowToGetNeedDialog) return false;

        IPlayerSetup.Wait(done => Manager.RequestActivityConfig(_ => done()));
        // DataOf reads the manager's data without a null check, so it has to come after the wait.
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
        // Level is filled by this request's reply, so it is read only after the wait.
        IPlayerSetup.Wait(done => Manager.StartChallengeLevelRequest(model, _ => done()));
        return Manager.Level;
    }

    private static CBagItem Item(int type, int count) => new() { itemId = type, itemNum = count };
}
