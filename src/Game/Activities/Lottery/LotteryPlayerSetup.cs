/*
 * Brings the lottery into a known state for prepared players. Advance silences two popups and, for
 * a veteran with the lottery running, plays one round against the server. TryOpen shows a dialog
 * with data built from the first character or the config table, and returns false for states it
 * has no data for.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>Spares prepared players the lottery's announcement and end reminder, and opens its dialogs with something to show.</summary>
public sealed class LotteryPlayerSetup : IPlayerSetup
{
    private static CharacterLotteryManager Lottery => CharacterLotteryManager.Instance;

    public void Advance(PlayerStage stage)
    {
        var endReminder = OverallActivityManager.Instance.GetActPopCountdownTimeKey(OverallActivityType.CharacterLottery);
        // The flags are daily, so a date 100 years ahead keeps both popups from returning the next
        // day.
        foreach (var key in new[] { LotteryKeys.Announced, endReminder }) new DailyFlag(key).SetUntil(TimeManager.Now.AddYears(100));
        // The manager's requests return without calling back when the lottery is not active, so
        // the waits in TurnCard depend on this check.
        if (stage == PlayerStage.Veteran && Lottery.IsActivated()) TurnCard();
    }

    private static void TurnCard()
    {
        // The order matters: the query fetches the state, the wish has a board dealt, and the turn
        // needs that board and reads its price from the state.
        IPlayerSetup.Wait(done => Lottery.Query(_ => done()));
        IPlayerSetup.Wait(done => Lottery.Wish(FirstCharacter.Id, done));
        IPlayerSetup.Wait(done => Lottery.Turn(new(0, LotteryDrawType.One), _ => done()));
    }

    public bool TryOpen(GameState state)
    {
        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    /// <summary>
    /// In the sample cards an odd id gives status 1, which counts as turned, and an even id gives
    /// 0, so the list shows both kinds.
    /// </summary>
    private static object? DataOf(GameState state) => state switch
    {
        GameState.CharacterLotteryRewardPlayerPanel => CollectionProgress.Of(FirstCharacter, CharacterForm.First, 4, 6),
        GameState.CharacterLotteryDetailsPanel => LocalModelManager.Instance.LuckyDraw_LuckyDrawPool.GetAllBeans()
            .Where(row => row.CharacterId == 0 || row.CharacterId == FirstCharacter.Id)
            .Select(row => new CharLotteryItemData(row.Id, row.Id % 2, row.Goods, row.GoodsNum, 0)).ToList(),
        _ => null,
    };

    /// <summary>
    /// Needs at least one character in the lottery, as indexing an empty list throws.
    /// </summary>
    private static CharacterData FirstCharacter => CharacterLotteryManager.Instance.Characters[0];
}
