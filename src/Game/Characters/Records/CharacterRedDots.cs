/*
 * Works out the red dots from a character's progress, the player's goods and the other managers,
 * and stores none of the answers. The checks on one character feed IsCanUpLevelOrStar; the checks
 * on the manager run over all characters and stop at the first match. IsAllCharacterDatasRedPoint
 * joins both kinds for the gallery. Level and star checks also call back to the manager, because
 * progress on any one character switches those dots off for all.
 */
using Brenvale.Game.Arena;
using Brenvale.Game.Pets;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Whether a character, or any of them, has something that the player can do now.</summary>
public static class CharacterRedDots
{
    /// <summary>The dots for levels and stars only teach the first steps.</summary>
    private const int TaughtSteps = 4;

    private static CharacterDataManager Manager => CharacterDataManager.Instance;

    extension(CharacterData data)
    {
        // Passing false to the knowledge and star road checks lets a page that was never opened
        // raise the dot as well.
        public bool IsCanUpLevelOrStar() =>
            data.IsHaveCharacterCanUpLevel() || data.IsHaveCharacterCanUpStar() || data.IsHaveCharacterCanUpKnowledge(false)
            || data.IsHaveCharacterCanUpStarRoad(false) || data.IsPetCanUnlock();

        public bool IsHaveCharacterCanUpLevel()
        {
            if (!data.IsUnlocked() || !Manager.IsShowUpLevelRedPoint() || data.CurrentLevel >= data.MaxLevel) return false;

            // Stars are compared as one number: star 1 with sub-star 2 is 12, which misses a limit
            // of 1 and 3, or 13.
            var hasStars = StarStep(data.StarLevel, data.StarSubLevel) >= StarStep(data.LimitStarLevel, data.LimitStarSubLevel);
            // An empty item list gives a dot at once, without looking at the star limit.
            return data.LevelUpItemList.Count == 0 || (hasStars && data.LevelUpItemList.TrueForAll(IsOwned));
        }

        public bool IsHaveCharacterCanUpStar()
        {
            if (!data.IsUnlocked() || !Manager.IsShowUpStarRedPoint()) return false;
            // The top is reached only when both parts are at their maximum, so a character at the
            // highest star can still have sub-stars to gain.
            if (data.StarLevel >= data.MaxStarLevel && data.StarSubLevel >= data.MaxSubStarLevel) return false;

            return data.StarUpItemList.Count == 0 || (data.CurrentLevel >= data.LimitLevel && data.StarUpItemList.TrueForAll(IsOwned));
        }

        /// <param name="currentItemIsView">The knowledge tab is open, so a map that was never seen needs no dot.</param>
        public bool IsHaveCharacterCanUpKnowledge(bool currentItemIsView)
        {
            if (!data.IsUnlocked() || !data.IsKnowledgeOpen()) return false;
            // This comes before the cost check, so an unseen map raises the dot even if the next
            // step is too expensive.
            if (!currentItemIsView && !CharacterKnowledgeManager.Instance.IsHasShowedViewAfterUnlock(data.Id)) return true;

            return data.CurView < data.MaxView
                && data.ViewItemList.TrueForAll(item =>
                item is { itemId: CharacterStarLevelManager.SpecialFlag, itemNum: 1 } || IsOwned(item));
        }

        /// <param name="isRoadStarBtn">The dot is for the step's button, so a road that was never seen needs none.</param>
        public bool IsHaveCharacterCanUpStarRoad(bool isRoadStarBtn)
        {
            var road = CharacterStarRoadManager.Instance;
            if (!data.IsUnlocked() || !road.GetStarRoadIsUnlocked(data.MannerData)) return false;
            if (!isRoadStarBtn && !road.GetStarRoadUnlockVal(data.Id)) return true;

            return data.CurAstrology < data.MaxAstrology && data.AstrologyItemList.TrueForAll(IsOwned);
        }

        public bool IsPetCanUnlock() =>
            data.IsUnlocked() && data.IsHavePet && PetDataManager.Instance.IsPetCanUnlock((PetEnum)data.GetPetId);
    }

    extension(CharacterDataManager manager)
    {
        /// <summary>The dot of the gallery's entrance.</summary>
        public bool IsAllCharacterDatasRedPoint() => manager.IsPrizeWaiting() || manager.IsShowUpLevelOrStarRedPoint();

        /// <summary>A character or the gift for reading a story can be taken.</summary>
        public bool IsPrizeWaiting() => manager.IsHadCanUnlockCharacter() || manager.IsInfoRewardWaiting();

        // The switch binds tighter than the &&, so a closed character gives no dot whichever way
        // it is obtained.
        public bool IsHadCanUnlockCharacter() => manager.AllCharacterDatas.Exists(data => data.IsOpen() && data.GetManner switch
        {
            CharacterGetManner.Arena => ArenaManager.Instance.IsHadRedDotOfCharacter(data.Id),
            CharacterGetManner.UnlockLevel => data.GetCanUnlockByFinishPuzzleCount() && !data.IsUnlocked(),
            _ => data.IsCanUnlock(),
        });

        public bool IsInfoRewardWaiting() =>
            manager.AllCharacterDatas.Exists(data => data.IsUnlocked() && !data.IsHadGetOpenInfoReward());

        public bool IsShowUpLevelOrStarRedPoint() => manager.AllCharacterDatas.Exists(data => data.IsCanUpLevelOrStar());

        // One character at level 5 is enough to end the level dots for the whole roster.
        public bool IsShowUpLevelRedPoint() => !manager.AllCharacterDatas.Exists(data => data.CurrentLevel > TaughtSteps);

        public bool IsShowUpStarRedPoint() =>
            !manager.AllCharacterDatas.Exists(data => StarStep(data.StarLevel, data.StarSubLevel) > TaughtSteps);

        public void SetAchievementCharacterRedPointClickTime() => GalleryOpenedOn.Value = Today;
    }

    private static StoredText GalleryOpenedOn => new("HadClickCharactorBtnTimeKey", KeyStore.Account);

    private static string Today => CharacterOffers.DayText(TimeManager.Moment.UtcDateTime);

    /// <summary>
    /// Keeps the order of steps only while the sub-star stays below 10. Against TaughtSteps, star 0
    /// with sub-star 4 still counts as teaching, while star 1 gives 10 and ends it.
    /// </summary>
    private static int StarStep(int star, int subStar) => star * 10 + subStar;

    private static bool IsOwned(CBagItem item) => PlayerDataManager.Instance.GetGoods((GoodsType)item.itemId) >= item.itemNum;
}
