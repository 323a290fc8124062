/*
 * Turns the championships' events into analytics records, sent through ThinkingMgr. Visits, packs,
 * plays and claims go out as positional values, while material changes and used helps go out as
 * named fields. Play, Materials and List hold what several events share. Apart from the daily flag
 * of Entered nothing is stored here; counts and scores are read from the managers at the moment of
 * the call, so callers must report at the right time.
 */
using System.Globalization;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>What analytics learn of the championships.</summary>
internal static class ChampionshipReports
{
    /// <summary>
    /// Equal numbers belong to different fields: Started and Finished are the type of a play,
    /// Claimed and PaidLate end the score reward event.
    /// </summary>
    private const int None = -1, Started = 1, Finished = 2, Claimed = 1, PaidLate = 2, LastPlace = 20, PackTrace = 5, MaterialKinds = 5;

    private static ThinkingMgr Events => ThinkingMgr.Instance;

    /// <summary>Once a day.</summary>
    public static void Entered(ChampionshipsConfigData visit)
    {
        // Stands before the daily check, so it is sent on each call whose reward list has boxes;
        // only the event below is held to once a day.
        if (visit.tokenRewardList is { boxDataList.Count: > 0 })
            Events.Dispatch(ThinkingEventKey.championship_score_rewards, visit.preRankDays, visit.preRoomId, None, PaidLate);
        var today = new DailyFlag(ChampionshipKeys.Reported);
        if (today.IsSet) return;

        today.Set();
        // Uses the ownership rule of ChampionshipModels, as the marks in the list do, so the count
        // equals the number of 1s there.
        var owned = visit.champShipModel.Count(IsOwned);
        Events.Dispatch(ThinkingEventKey.championship_enter, List(visit.champShipModel, '_', '|'), visit.curDays, owned, visit.roomId);
    }

    /// <summary>Lets a purchase that went wrong be traced: the models that were on show, and which of them the player had.</summary>
    public static void PackStarted(List<ChampionshipsModel> models, string room)
    {
        // An id that is no number, or is too big for an int, is reported as 0.
        var user = int.TryParse(UserDataManager.Instance.GetUserId(), CultureInfo.InvariantCulture, out var number) ? number : 0;
        // With model 7 owned, model 9 not, and room 12, the text is the key's name followed by
        // "|7-1_9-0&12".
        Events.Dispatch(
            ThinkingEventKey.event_error_time, $"{ChampionshipKeys.PackOrders.Name}|{List(models, '-', '_')}&{room}", PackTrace, user);
    }

    public static void PlayStarted(ChampionshipsManager manager, int model, int character) => Play(Started, manager, model, character);

    public static void Played(ChampionshipsChallengeLevelFinishData result, ChampionshipsManager manager)
    {
        // The manager stores the new model scores before it calls this, so the sum sent by Play
        // already contains the finished model.
        Play(Finished, manager, result.levelId, SecondWorldManager.Instance.GetFirstCharacterId());
        HelpUsed(result.levelId, manager);
    }

    public static void StepClaimed(ChampionshipsTokenRewardData claimed, int room) =>
        Events.Dispatch(ThinkingEventKey.championship_score_rewards, claimed.curDays, room, claimed.id, Claimed);

    public static void PlaceClaimed(ChampionshipsConfigData? data)
    {
        // Without a previous ranking period there is no place to report.
        if (data is not { preRankDays: > 0 }) return;

        // Places 1 to 20 are sent as they are; 0 or 21 becomes -1.
        var place = data.preRank is > 0 and <= LastPlace ? data.preRank : None;
        Events.Dispatch(ThinkingEventKey.championship_rank_rewards, data.preRankDays, data.preRoomId, place);
    }

    /// <summary>What has come out of boxes, and what the player has now.</summary>
    public static void BoxesOpened(List<ChampionshipsBoxData> boxes)
    {
        if (boxes.Count == 0) return;

        // Adds up equal goods across boxes: 2 of goods 118 in one box and 3 in another become a
        // single entry of 5.
        var won = boxes.SelectMany(box => box.boxRewardList).GroupBy(item => item.itemId)
            .Select(kind => (Goods: kind.Key, Count: kind.Sum(item => item.itemNum))).ToList();
        // The state is the number of boxes. All five materials are passed as well, so their totals
        // are told even when the boxes held none.
        Materials(1, boxes.Count, won, Enumerable.Range((int)GoodsType.Championships__Material1, MaterialKinds));
    }

    /// <summary>
    /// Here the state is the level, and totals are told only for the goods in the price.
    /// </summary>
    public static void Exchanged(PuzzleName level, List<CBagItem> price) =>
        Materials(2, (int)level, price.ConvertAll(item => (item.itemId, item.itemNum)), []);

    private static bool IsOwned(ChampionshipsModel model) => ChampionshipModels.IsOwned((PuzzleName)model.modelId);

    /// <summary>The models, each with a 1 when the player has it.</summary>
    private static string List(List<ChampionshipsModel> models, char mark, char separator) =>
        string.Join(separator, models.Select(model => $"{model.modelId}{mark}{(IsOwned(model) ? 1 : 0)}"));

    /// <param name="others">More goods whose counts are told.</param>
    private static void Materials(int type, int state, List<(int Goods, int Count)> goods, IEnumerable<int> others) => Events.Dispatch(
        nameof(ThinkingEventKey.championship_material_change), new()
        {
            ["type"] = type,
            ["state"] = state,
            ["number"] = 1,
            ["rewardStr"] = string.Join('|', goods.Select(each => $"{each.Goods},{each.Count}")),
            ["totalStr"] = string.Join('|', goods.Select(each => each.Goods).Union(others).Select(Total)),
        });

    /// <summary>
    /// Goods 118 with 7 in stock gives "118,7"; the stock is read when the event is built.
    /// </summary>
    private static string Total(int goods) => $"{goods},{DrawGoods.CountOf((GoodsType)goods)}";

    /// <summary>How quickly a model was built, and what has helped.</summary>
    private static void HelpUsed(int model, ChampionshipsManager manager)
    {
        var play = SecondWorldPuzzleManager.Instance;
        // The order is part of the report: each count is sent with its place, starting at 1, so 0
        // and 2 at the front become "1,0|2,2". Add new helps at the end, or the numbers change
        // their meaning.
        int[] helps = [play.BackStepCount, PuzzleManager.Instance.UsedTips, play.ChangeComboCount, play.GetDoubleScoreCount(),
            play.UseQuickSplicingCount];
        // Counts the guards whose characters the player has unlocked.
        var guards = manager.RoleGuardList.Count(guard => CharacterDataManager.Instance.CharacterIsUnlocked(guard.charId));
        // The state is Thousandths divided by the play's report state, as a float to keep the
        // fraction. A report state of 0 or less gives 0, which also avoids dividing by zero.
        Events.Dispatch(nameof(ThinkingEventKey.championship_item_consume), new()
        {
            ["type"] = model,
            ["state"] = play.GetSecondWorldReportState() is > 0 and var grades ? (float)PlacementScore.Thousandths / grades : 0f,
            ["number"] = play.CurLevelTotalPieceCount,
            ["rewardStr"] = $"{guards}",
            ["totalStr"] = string.Join('|', helps.Select((count, index) => $"{index + 1},{count}")),
        });
    }

    private static void Play(int type, ChampionshipsManager manager, int model, int character)
    {
        // Without data the list is empty, so the total and the model's own score are both 0; a
        // model that is not listed also scores 0.
        var models = manager.Data?.champShipModel ?? [];
        Events.Dispatch(
            ThinkingEventKey.championship_challenge, type, model, character, models.Sum(each => each.score),
            models.Find(each => each.modelId == model)?.score ?? 0);
    }
}
