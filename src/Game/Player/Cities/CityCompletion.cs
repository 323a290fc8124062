/*
 * Keeps one stored mark per city, "1" for complete and "2" for every level finished, beside
 * running totals that include one for each world. The two Add methods check the mark before they
 * write mark and totals, so repeated calls for a city count once. The plain setters overwrite
 * their own key and leave the others alone. The state lives in PlayerKeys, not in this class.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Player;

/// <summary>Marks and counts the cities whose conditions are met (complete) and those with every level finished.</summary>
public static class CityCompletion
{
    private const string Complete = "1";
    private const string AllLevelsFinished = "2";

    extension(PlayerDataManager player)
    {
        public bool GetCityIsComplete(int city) => PlayerKeys.CityCompletion(city).Value is Complete or AllLevelsFinished;

        public void SetCityCompleteIds(int city) => PlayerKeys.CityCompletion(city).Value = Complete;

        public bool GetCityAllLevelIsComplete(int city) => PlayerKeys.CityCompletion(city).Value == AllLevelsFinished;

        public void SetCityAllLevelCompleteIds(int city) => PlayerKeys.CityCompletion(city).Value = AllLevelsFinished;

        /// <summary>Counts each city once.</summary>
        public void AddCityCompleteCount(int count, int city)
        {
            // A city marked "2" passes as complete too, so a late call neither counts it here nor
            // lowers its mark to "1".
            if (player.GetCityIsComplete(city)) return;

            player.SetCityCompleteIds(city);
            AchievementCounters.Add(PlayerKeys.CitiesComplete, count, SysAchievementName.PunchMadam);
        }

        /// <summary>Counts each city once.</summary>
        public void AddCityAllLevelCompleteCount(int count, int city, bool isFromSecondWorld = false)
        {
            // A city going from "1" to "2" gets through this check, as only "2" stops it.
            if (player.GetCityAllLevelIsComplete(city)) return;

            PlayerKeys.CitiesFinished.Value += count;
            (isFromSecondWorld ? PlayerKeys.SecondWorldCitiesFinished : PlayerKeys.FirstWorldCitiesFinished).Value++;
            player.SetCityAllLevelCompleteIds(city);
        }

        public int GetCityCompleteCount() => PlayerKeys.CitiesComplete.Value;

        // Replaces the total without touching the cities' marks or telling the achievement, unlike
        // AddCityCompleteCount.
        public void SetCityCompleteCount(int count) => PlayerKeys.CitiesComplete.Value = count;

        public int GetCityCompleteCountContainAllLevel() => PlayerKeys.CitiesFinished.Value;

        public void SetCityAllLevelCompleteCount(int count) => PlayerKeys.CitiesFinished.Value = count;

        public int GetFirstWorldCityCompleteCount() => PlayerKeys.FirstWorldCitiesFinished.Value;

        public void SetFirstWorldCityCompleteCount(int count) => PlayerKeys.FirstWorldCitiesFinished.Value = count;

        public int GetSecondWorldCityCompleteCount() => PlayerKeys.SecondWorldCitiesFinished.Value;

        public void SetSecondWorldCityCompleteCount(int count) => PlayerKeys.SecondWorldCitiesFinished.Value = count;
    }
}
