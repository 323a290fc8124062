/*
 * Brings a player into the middle of the travel diary and supplies the data with which its panels
 * open. PlayHalf queries the diary and then buys miles.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>Prepares players for the travel diary.</summary>
public sealed class TravelDiaryPlayerSetup()
    : EventPlayerSetup(OverallActivityType.TravelDiary, TravelDiaryManager.AnnouncedKey, GuideIdType.TravelDiary)
{
    protected override void PlayHalf()
    {
        // Both callbacks ignore the reply, so a refused request ends its wait too.
        IPlayerSetup.Wait(done => TravelDiaryManager.Instance.Query(_ => done(), SendOptions.Silent));
        IPlayerSetup.Wait(done => TravelDiaryManager.Instance.BuyMiles(_ => done()));
    }

    /// <summary>
    /// The two reward panels need Diary.Rewards to hold at least two entries.
    /// </summary>
    protected override object? DataOf(GameState state) => state switch
    {
        GameState.TravelDiaryRewardPanel => TravelDiaryPanel.WonModelOf(TravelDiaryManager.Instance.Rewards[0].Level),
        GameState.TravelDiaryGetPlayerPanel => new TravelDiaryPlayerData(TravelDiaryManager.Instance.Rewards[1]),
        GameState.TravelDiaryTaskRewardPanel => new List<int> { 101, 201 },
        _ => null,
    };
}
