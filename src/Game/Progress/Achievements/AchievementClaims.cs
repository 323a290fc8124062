/*
 * Claims a reward in a fixed order: save, ask the server, adopt its totals, update the local
 * records, then announce. Claim selects the achievement and sends cities and counters through
 * AfterSaving and Grant, while a badge goes to BadgeClaim. A reply that Grant rejects leaves the
 * records unchanged and offers a retry, which runs the whole sequence again, save included.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>Claims the rewards of achievements from the server.</summary>
public static class AchievementClaims
{
    private static CurrencyVerificationManager Ledger => CurrencyVerificationManager.Instance;

    extension(AchievementDataManager manager)
    {
        /// <summary>Does nothing unless a reward waits.</summary>
        public void Claim(int achieveId, AchievementType achievementType)
        {
            manager.SetCurAchieveType(achievementType, achieveId);
            switch (manager.GetCurAchieveData())
            {
                case CityAchievement { IsReward: true } city:
                    manager.ClaimCity(city);
                    break;
                case SysAchievement { CanReceive: true } badge:
                    new BadgeClaim(badge).Send();
                    break;
                case SysAchievement { IsReward: true } counter:
                    manager.ClaimCounter(counter);
                    break;
            }
        }

        public RewardInfo GetRewardInfoById(int rewardId) => AchievementTables.Prize(rewardId);

        /// <summary>What the next claim of a counter or a badge pays.</summary>
        public RewardInfo NextRewardOf(SysAchievement achievement)
        {
            // A tower prize id names a goods team, not a row of the prize table. TowerBadge stores
            // exactly one, so index 0 exists.
            if (achievement.IsTower)
            {
                var team = GoodItemsManager.Instance.ParseGoodsTeamByIdToList(achievement.PrizeIdList[0]);
                return RewardInfo.Of(team.Select(item => (item.Type, item.Count)));
            }

            if (manager.GetArenaAchievementDataById(achievement.Id) is { } data)
                return RewardInfo.Of(data.rewardItemList.Select(item => ((GoodsType)item.itemId, item.itemNum)));
            // Prizes are listed by level from 1: level 2 takes index 1, level 0 is raised to index
            // 0, and a level past the end looks up id 0.
            return manager.GetRewardInfoById(achievement.PrizeIdList.ElementAtOrDefault(Math.Max((int)achievement.LevelToClaim - 1, 0)));
        }

        internal void AnnounceClaim()
        {
            manager.OnGetAchieveRewardSulAima.Raise(true);
            manager.RewardClaimed.Raise();
        }

        private void ClaimCity(CityAchievement city)
        {
            AfterSaving(() => Ledger.RequestCityAchievementMonetarySync(reply =>
            {
                // The records change only after the totals were adopted, so after a rejected reply
                // the city keeps IsReward and can be claimed again. The announcement comes last,
                // so that listeners see the updated state.
                if (!Grant(reply, isCity: true, () => manager.ClaimCity(city))) return;
                city.IsReward = false;
                CityAchievements.RecordClaim(city.Id);
                manager.PopUps.Remove(city.Id);
                manager.AnnounceClaim();
            }, OfferRetry, city.Id));
        }

        private void ClaimCounter(SysAchievement counter)
        {
            // The key joins id and level, so level 2 of counter 7 is sent as "7_2". It is built
            // when the request goes out, before AddSysAchieveRewardIds records the claim.
            AfterSaving(() => Ledger.RequestSysAchievementMonetarySync(reply =>
            {
                if (!Grant(reply, isCity: false, () => manager.ClaimCounter(counter))) return;
                manager.AddSysAchieveRewardIds(counter);
                manager.AnnounceClaim();
            }, OfferRetry, $"{counter.Id}_{(int)counter.LevelToClaim}"));
        }
    }

    internal static void OfferRetry(Action retry) => RequestDialogs.AskToRetry(TextId.RequestFailed, retry);

    /// <summary>
    /// Sets a total, not an increase, and tags it with the scene by currency and kind; anything but
    /// diamonds is tagged as coins.
    /// </summary>
    private static void SetGoods(GoodsType type, int total, bool isCity) => PlayerDataManager.Instance.SetGoods(type, total, type switch
    {
        GoodsType.Diamond when isCity => (int)ThinkingDiamondsProductScene.Diamonds_CityAchievementScene,
        GoodsType.Diamond => (int)ThinkingDiamondsProductScene.Diamonds_SysAchievementScene,
        _ when isCity => (int)ThinkingCoinsProductScene.Coins_CityAchievement,
        _ => (int)ThinkingCoinsProductScene.Coins_SysAchievement,
    });

    /// <summary>Adopts the server's totals, so that a claim that was paid before adds nothing.</summary>
    private static bool Grant(string text, bool isCity, Action retry)
    {
        var repeatCode = isCity ? NetWorkErrorCode.City_Achievement_Reward : NetWorkErrorCode.Sys_Achievement_Reward;
        // Besides OK, two repeat codes count as success: the general one and the one for this kind
        // of claim. Unreadable text, missing data or any other code offers the retry.
        if (!Json.TryRead<MessageDataTemplate<RewardedGoodsData>>(text, out var reply) || reply.data is not { } totals
            || (reply.code != repeatCode && reply.code is not (NetWorkErrorCode.OK or NetWorkErrorCode.USER_REQUEST_REPEAT)))
        {
            OfferRetry(retry);
            return false;
        }

        SetGoods(GoodsType.Diamond, totals.diamond, isCity);
        SetGoods(GoodsType.Coin, totals.coin, isCity);
        return true;
    }

    /// <summary>The server checks a claim against the save, so the save goes first. A second claim meanwhile is dropped.</summary>
    private static void AfterSaving(Action send)
    {
        // A dropped claim gets no callback, so a caller must not wait for RewardClaimed after each
        // call.
        var web = CurrencyVerifyWebRequestManager.Instance;
        if (!web.IsSendLoading) NetWorkManager.Instance.StartRoutine(Steps());

        IEnumerator Steps()
        {
            web.OpenLoading(true);
            yield return KeepAccountUtils.SendChangesNow();
            web.OpenLoading(false);
            send();
        }
    }
}
