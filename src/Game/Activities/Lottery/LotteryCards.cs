using Brenvale.Game.Activities.Draws;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>What the game reads from the lottery's records.</summary>
internal static class LotteryCards
{
    extension(CharLotteryItemData card)
    {
        public bool IsTurned => card.status == 1;

        public Prize Prize => new((GoodsType)card.goods, card.goodsNum);

        /// <summary>Whether it holds pieces of a form that the player has not unlocked.</summary>
        public bool IsNewPiece => card.Prize is { Character: { } character } prize && !character.IsUnlockedByLevel(prize.Form);
    }

    extension(CharLotteryConfigData data)
    {
        public List<CharLotteryItemData> Turned => data.luckPoolItems.FindAll(card => card.IsTurned);

        /// <summary>The cards that this reply turned.</summary>
        public List<CharLotteryItemData> Drawn => data.luckPoolItems.FindAll(card => data.selPoolId.Contains(card.id));

        public bool HasFreeCard => data.freeTimes > 0 && data.Turned.Count == 0;

        /// <summary>The player has earned the free card, and the next draw uses it.</summary>
        public bool IsNextCardFree => data.HasFreeCard && LotteryKeys.HadWatchAd.Value;

        public LotteryDrawType NextDraw(bool isAll) => isAll
            ? data.IsNextCardFree ? LotteryDrawType.AllAfterVideo : LotteryDrawType.All
            : data.IsNextCardFree ? LotteryDrawType.OneFree : LotteryDrawType.One;

        public int PriceOf(LotteryDrawType type) => type switch
        {
            LotteryDrawType.One => data.luckPoolItems.FirstOrDefault()?.diamondPrice ?? 0,
            LotteryDrawType.All => data.luckDiamond,
            LotteryDrawType.AllAfterVideo => data.adsDiamondPrice,
            _ => 0,
        };
    }

    extension(LotteryDrawType type)
    {
        public bool IsAll => type is LotteryDrawType.All or LotteryDrawType.AllAfterVideo;

        public bool UsesFreeCard => type is LotteryDrawType.OneFree or LotteryDrawType.AllAfterVideo;
    }
}
