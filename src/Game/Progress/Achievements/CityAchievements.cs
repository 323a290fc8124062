/*
 * Collects the finished levels of each city's pin and reports a completed pin to the server.
 * AddCityAchievementLevel saves levels until the pin is full, then stores an unreported completion
 * and queues its pop-up; SendAchieveDataToServer later swaps in the place and time. Both write
 * through StoreCompletion, which keeps Completions and its saved text equal. LoadCities has to run
 * before levels are added, because each addition overwrites the saved list with the one in memory.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>Counts finished levels towards the pins of the cities, and reports the completed ones.</summary>
public static class CityAchievements
{
    /// <summary>
    /// An entry reads "place_time". GetUnSendAchieveDatas finds the open ones by the "-1" in them,
    /// so a change here must be matched there.
    /// </summary>
    private const string Unreported = "-1_-1";
    private const int ReportSeconds = 5;

    extension(AchievementDataManager manager)
    {
        /// <summary>A level that two achievements list advances only the first.</summary>
        public void AddCityAchievementLevel(PuzzleName level)
        {
            var city = manager.GetCityAchievementBypuzzleName(level);
            // A completed city stops here, so its completion is stored and its pop-up queued only
            // once.
            if (city is null || manager.Completions.ContainsKey(city.Id)) return;

            // A level already listed still goes on to the check below, so a pin can complete on a
            // replay if the table has since dropped the levels that were missing.
            if (!city.CompleteIdList.Contains((int)level))
            {
                city.CompleteIdList.Add((int)level);
                AchievementKeys.CityLevels(city.Id).Value = string.Join(',', city.CompleteIdList);
            }

            if (city.FinishedCount < city.LevelIdList.Count) return;
            manager.StoreCompletion(city, Unreported);
            // IsFinish stays false here; ApplyCompletion sets it after the report or at the next
            // load.
            city.IsReward = !IsClaimed(city);
            manager.PopUps.Add(city);

            // Loaded now, so that the pop-up does not open with a blank pin.
            SecondWorldManager.Instance.SetCitySpList(city.Icon);
            manager.CityCompleted.Raise(city.Id);
        }

        public CityAchievement? GetCityAchievementBypuzzleName(PuzzleName level) =>
            manager.Cities.Find(city => city.LevelIdList.Contains((int)level));

        public List<int> GetUnSendAchieveDatas() =>
            [.. manager.Completions.Where(entry => entry.Value.Contains("-1", StringComparison.Ordinal)).Select(entry => entry.Key)];

        /// <summary>Asks for the place and time of a completion. After a failure it stays unreported.</summary>
        public IEnumerator SendAchieveDataToServer(int achieveId)
        {
            // Taken before the waits, so that the check after them can tell by the object itself
            // whether the cities were replaced.
            var city = manager.GetCityAchievementById(achieveId);

            // The server checks the completion against the save.
            yield return KeepAccountUtils.SendChangesNow();
            using var request = WebRequest.Post($"{HttpUrlConfig.AchievementUrl}?id={achieveId}", "");
            (request.ContentType, request.TimeoutSeconds) = ("application/json; charset=utf-8", ReportSeconds);
            if (!LoginHeaders.AddTo(request)) yield break;

            yield return request.Send();
            if (request.HasFailed || !Json.TryRead<MessageDataTemplate<List<long>>>(request.Text, out var reply)) yield break;
            // Exactly two numbers are accepted: [57, 1700000000] is stored as "57_1700000000".
            // Anything else leaves the entry unreported, and GetUnSendAchieveDatas goes on listing
            // it.
            if (reply is not { code: NetWorkErrorCode.OK, data: [var order, var time] }) yield break;

            // Another login has replaced the records meanwhile.
            if (city is null || !manager.Cities.Contains(city) || !manager.Completions.ContainsKey(achieveId)) yield break;
            manager.StoreCompletion(city, $"{order}_{time}");
            ApplyCompletion(city, manager.Completions[achieveId]);
            manager.Refreshed.Raise();
        }

        /// <summary>How many levels of both worlds' cities are finished, and how many there are.</summary>
        public (int Finished, int All) MathfCityProgressData()
        {
            var player = PlayerDataManager.Instance;
            var first = player.CityDataDic.Values.SelectMany(city => city.LevelIdList).ToList();
            var second = player.SecondCityDataDic.Values.SelectMany(city => city.LevelIdList).ToList();
            // The first world counts a level by its finish flag, and one without data as
            // unfinished; the second counts it from one star up. A level listed by two cities
            // counts twice in both figures.
            var finished = first.Count(level => player.GetLevelDataById(level) is { IsFinish: true })
                + second.Count(level => SecondWorldManager.Instance.GetPuzzleLevelStarNum((PuzzleName)level) > 0);
            return (finished, first.Count + second.Count);
        }

        internal void LoadCities()
        {
            manager.Completions = U2Utils.StringToDic(AchievementKeys.CompletedCities.Value);
            foreach (var city in manager.Cities)
            {
                // A completed city needs no level list, because IsFinish makes its FinishedCount
                // full.
                if (manager.Completions.TryGetValue(city.Id, out var entry)) ApplyCompletion(city, entry);
                else city.CompleteIdList.AddRange(AchievementKeys.Ids(AchievementKeys.CityLevels(city.Id)).Distinct());
            }
        }

        private void StoreCompletion(CityAchievement city, string entry)
        {
            manager.Completions[city.Id] = entry;
            AchievementKeys.CompletedCities.Value = U2Utils.DicToString(manager.Completions);
        }
    }

    /// <summary>
    /// Union keeps each id once, so a repeated claim changes nothing. BadgeClaim records badge ids
    /// in this same list.
    /// </summary>
    internal static void RecordClaim(int achieveId) =>
        AchievementKeys.ClaimedCities.Value = string.Join(',', AchievementKeys.Ids(AchievementKeys.ClaimedCities).Union([achieveId]));

    private static bool IsClaimed(CityAchievement city) => AchievementKeys.Ids(AchievementKeys.ClaimedCities).Contains(city.Id);

    private static void ApplyCompletion(CityAchievement city, string entry)
    {
        // An entry without "_" leaves place and time as they were, yet the city is still marked
        // finished below.
        if (entry.Split('_') is [var order, var time, ..]) (city.AchievementOrder, city.FinishTime) = (IdList.Number(order), time);
        (city.IsFinish, city.IsReward) = (true, !IsClaimed(city));
    }
}
