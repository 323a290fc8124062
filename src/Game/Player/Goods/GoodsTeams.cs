using System.Globalization;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Player;

/// <summary>Reads bundles of goods, and hands each kind to the feature that keeps it.</summary>
internal static class GoodsTeams
{
    private const int MultipliedCoinsScene = 27;

    /// <summary>The numbers of the frames behind the arena's frame goods, in their order.</summary>
    private static readonly int[] arenaFrames =
        [13, 18, 21, 26, 29, 34, 39, 43, 47, 52, 56, 60, 64, 68, 73, 77, 81, 85, 90, 94, 98, 102, 107, 111];

    /// <summary>Skips a pair whose id is no kind of goods or whose count is no number.</summary>
    public static List<GoodsItemData> Parse(Goods_GoodsTeam team)
    {
        List<GoodsItemData> items = [];
        foreach (var (id, amount) in team.RewardIds.Split('_').Zip(team.RewardsCounts.Split('_')))
        {
            var type = (GoodsType)IdList.Number(id);
            if (type != GoodsType.None && Enum.IsDefined(type) && int.TryParse(amount, CultureInfo.InvariantCulture, out var count))
                items.Add(new GoodsItemData(type, count));
        }

        return items;
    }

    /// <summary>The frame behind the arena's frame goods; null for any other.</summary>
    public static PlayerIconBg? ArenaFrameOf(GoodsType type) =>
        type is >= GoodsType.HeadBg_BattleArea_1 and <= GoodsType.HeadBg_BattleArea_24
            ? (PlayerIconBg)arenaFrames[type - GoodsType.HeadBg_BattleArea_1]
            : null;

    /// <summary>The first frame of the arena that the player lacks; null when none is left.</summary>
    public static GoodsType? NextArenaFrame() => Enumerable.Range((int)GoodsType.HeadBg_BattleArea_1, arenaFrames.Length)
        .Select(type => (GoodsType?)type)
        .FirstOrDefault(type => !PlayerHeadManager.Instance.IsAvaterFrameUnLocked($"{ArenaFrameOf(type!.Value)}"));

    public static void Grant(GoodsType type, int count, int coinScene)
    {
        var isPiece = GoodItemsManager.Instance.GetSubType(type) == GoodsSubType.Charactor_Piece;
        if (!isPiece && !GoodItemsManager.Instance.IsNeedSyn(type))
        {
            GrantByFeature(type, count);
            return;
        }

        Raise(type, count, type == GoodsType.Coin ? coinScene : 0);
        var characters = CharactorDataManager.Instance;
        if (isPiece && characters.GetCharactorByPieceType(type) is { } owner) characters.ChangeCharactorPieceCountById(owner.m_Id, count);

        if (type == GoodsType.WorkShopTicket) WorkShopManager.Instance.TicketsGained.Raise();
    }

    /// <summary>Grants goods that the server does not count; does nothing with others.</summary>
    public static void GrantByFeature(GoodsType type, int count)
    {
        var (fragment, diversified) = (ClimbTowerFragmentActivityManager.Instance, ClimbTowerDiversifiedActivityManager.Instance);
        switch (type)
        {
            case GoodsType.CoinMul:
                Raise(GoodsType.Coin, count, MultipliedCoinsScene);
                break;
            case GoodsType.FortuneRelive:
                FortuneManager.Instance.AddReliveCoupon(count);
                break;
            case GoodsType.FortuneDirect:
                FortuneManager.Instance.AddDirectCoupon(count);
                break;
            case GoodsType.FortuneTicket:
                FortuneManager.Instance.AddFreeTicket(count);
                FortuneManager.Instance.CountsChanged.Raise();
                break;
            case GoodsType.ClimbTowerFlipCardsVouchers:
                fragment.ChangeCardVolumeTicket(count, false);
                break;
            case GoodsType.ClimbTowerFramentTicket:
                fragment.ChangeUpStairKeyCount(count, 0, false);
                break;
            case GoodsType.ClimbTowerDiversifiedFlipCardsVouchers:
                diversified.ChangeCardVolumeTicket(count, false);
                break;
            case GoodsType.ClimbTowerDiversifiedTicket:
                diversified.ChangeUpStairKeyCount(count, 0, false);
                break;
            case GoodsType.BattleAreaToken:
                ArenaManager.Instance.ChangeCurrentTokens(count);
                break;
            case var _ when ArenaFrameOf(type) is { } frame:
                WearFrame(frame);
                break;
        }
    }

    private static void Raise(GoodsType type, int count, int scene)
    {
        var player = PlayerDataManager.Instance;
        player.SetGoods(type, player.SafeAdd(player.GetGoods(type), count, player.GetMaxGooods(type)), scene);
    }

    private static void WearFrame(PlayerIconBg frame)
    {
        PlayerHeadManager.Instance.UnLockAvaterFrame(frame.ToString());
        PlayerDataManager.Instance.SetPlayerIconBg(frame, true);
        PlayerDataManager.Instance.SetPlayerIconBg(frame, false);
    }
}
