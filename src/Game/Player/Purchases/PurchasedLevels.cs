using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>The levels and coins that come with the full-access package, and the levels of a VIP.</summary>
public static class PurchasedLevels
{
    private const string CoinGift = "3";
    private const string LevelGift = "4";

    extension(PlayerDataManager player)
    {
        /// <param name="isRestore">The package was bought earlier: its coins are not paid again.</param>
        public void UpdateFullAccessData(bool isRestore)
        {
            player.SetBuyGiftPackageNum(1);
            player.SetShieldInterstitial(1);
            player.SetShieldRewardVideoVal(1);
            player.ChangeLevelPlayModeAdToFree(false);
            if (!isRestore)
            {
                var coins = IdList.Number(PropDataManager.Instance.GetGiftPackInfoById(CoinGift)?.GiftItemVal);

                // The receipt takes them to the server, so that a kill cannot lose them.
                var total = player.SafeAdd(player.GetGoods(GoodsType.Coin), coins, player.GetMaxGoods(GoodsType.Coin));
                player.SetGoods(GoodsType.Coin, total, (int)ThinkingCoinsProductScene.Coins_FullGiftScene);
            }

            // A package that is restored to another account has no stored list there.
            if (!isRestore || !PlayerKeys.FullAccessLevels.IsStored) player.SetUnlockDiamondLevelIds();
            player.UnlockDiamondLevels(false);
            player.UnlockEuropeStreetDiamondLevels();
        }

        public void ChangeLevelPlayModeAdToFree(bool isFromServer) =>
            Unlock(player, LevelsWhere(player, level => level.PlayMode == PlayMode.PlayMode_Ad), isFromServer);

        public string GetUnlockDiamondLevelIds() => PlayerKeys.FullAccessLevels.Value;

        /// <summary>Stores which levels the package holds at the time of the purchase.</summary>
        public void SetUnlockDiamondLevelIds()
        {
            if (PropDataManager.Instance.GetGiftPackInfoById(LevelGift) is { } gift) PlayerKeys.FullAccessLevels.Value = gift.GiftItemVal;
        }

        public void UnlockDiamondLevels(bool isFromServer) =>
            Unlock(player, IdList.Parse(player.GetUnlockDiamondLevelIds()).Select(id => (PuzzleName)id), isFromServer);

        public void UnlockEuropeStreetDiamondLevels()
        {
            if (PlayerKeys.EuropeStreetUnlocked.Value != 0) return;

            Unlock(player, Enum.GetValues<SendESVLevel>().Select(level => (PuzzleName)level), false);
            PlayerKeys.EuropeStreetUnlocked.IsSet = true;
        }

        /// <summary>Unlocks the diamond levels for a VIP, once until <see cref="SetIsResetLevelDataByVip"/> asks for it again.</summary>
        public void ResetLevelDataByVip()
        {
            if (PlayerKeys.VipLevelsUnlocked.Value != 0) return;

            if (player.IsVipInEffect())
                Unlock(player, LevelsWhere(player, level => level is { PlayMode: PlayMode.PlayMode_Diamond, IsFinish: false }), false);
            PlayerKeys.VipLevelsUnlocked.IsSet = true;
        }

        public void SetIsResetLevelDataByVip(bool isReset) => PlayerKeys.VipLevelsUnlocked.IsSet = !isReset;

        /// <summary>Applies the package at every login, so that its owner gets the levels of later versions too.</summary>
        internal void RenewFullAccess()
        {
            if (!player.IsBuyGiftPackage()) return;

            player.SetShieldInterstitial(1);
            player.ChangeLevelPlayModeAdToFree(true);
            player.UnlockDiamondLevels(true);
            player.UnlockEuropeStreetDiamondLevels();
        }
    }

    private static List<PuzzleName> LevelsWhere(PlayerDataManager player, Func<LevelData, bool> test) =>
        [.. player.LevelDataDic.Values.Where(test).Select(level => level.PuzzleEnumName)];

    private static void Unlock(PlayerDataManager player, IEnumerable<PuzzleName> levels, bool isFromServer)
    {
        foreach (var level in levels) player.SetUnlockState(level, true, isFromServer);
    }
}
