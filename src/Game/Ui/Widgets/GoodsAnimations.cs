/*
 * Maps goods to the kind of icon that flies for them, in a table built once when the class is
 * first used. An entry in renamed decides first, then an animation of the same name that has a
 * look in FlyInLook, and Coin is left for the rest. Of only reads the finished table, and also
 * gives Coin for a value that GoodsType does not define.
 */
using System.Collections.Frozen;

namespace Brenvale.Game.Ui;

/// <summary>How goods look while they fly to their counters.</summary>
internal static class GoodsAnimations
{
    // All others look like the animation of their own name.
    private static readonly FrozenDictionary<GoodsType, CommonAnimationType> renamed = new Dictionary<GoodsType, CommonAnimationType>
    {
        [GoodsType.Tip] = CommonAnimationType.Prop,
        [GoodsType.Delay] = CommonAnimationType.DelayTime,
        [GoodsType.AutoFinishLevel] = CommonAnimationType.Auto_Puzzle,
        [GoodsType.AdTicket] = CommonAnimationType.AdsTicket,
        [GoodsType.ChallengeStarTime] = CommonAnimationType.ChallengeStar_Time,
        [GoodsType.ChallengeStarLightUpCard] = CommonAnimationType.ChallengeStar_LightUpCard,
        [GoodsType.GaCha_Wish_1] = CommonAnimationType.Wishing_Bottle,
        [GoodsType.Bp_FurnitureToken] = CommonAnimationType.HomeBp_Furniture_Token,
        [GoodsType.YUKATE_First_Piece] = CommonAnimationType.YUKATEICON,
        [GoodsType.BEERGRIL_First_Piece] = CommonAnimationType.BEERGRILICON,
        [GoodsType.TuYa_Brush] = CommonAnimationType.GraffitiChamberBush,
        [GoodsType.HJQY_First_Piecev] = CommonAnimationType.HJQYICON,
        [GoodsType.OZNH_Second_Piece] = CommonAnimationType.OZNHICON,
        [GoodsType.MEDFX_Second_Piece] = CommonAnimationType.MEDFX_First_Piece,
        [GoodsType.Charactor_UpLevel] = CommonAnimationType.RoleBag,
        [GoodsType.PetHomeGift1] = CommonAnimationType.PetGift1,
        [GoodsType.PetHomeGift2] = CommonAnimationType.PetGift2,
        [GoodsType.PetHomeGift3] = CommonAnimationType.PetGift3,
        [GoodsType.AttributeTowerProps1] = CommonAnimationType.Tower_Props1,
        [GoodsType.AttributeTowerProps2] = CommonAnimationType.Tower_Props2,
        [GoodsType.AttributeTowerProps3] = CommonAnimationType.Tower_Props3,
        [GoodsType.ChampionShips_Props1] = CommonAnimationType.Champioships_Prop1,
        [GoodsType.DailyWeeklyTaskToken] = CommonAnimationType.LostPieceKey,
        [GoodsType.MysteryToken] = CommonAnimationType.Secret,
    }.ToFrozenDictionary();

    /// <summary>
    /// Must stay below renamed: static fields are set in the order they are written, and Find reads
    /// renamed while this table is built. Distinct drops the repeats that GetValues gives when
    /// several names share one value.
    /// </summary>
    private static readonly FrozenDictionary<GoodsType, CommonAnimationType> All =
        Enum.GetValues<GoodsType>().Distinct().ToFrozenDictionary(goods => goods, Find);

    /// <summary>Coins stand for all goods without an animation.</summary>
    public static CommonAnimationType Of(GoodsType goods) => All.GetValueOrDefault(goods, CommonAnimationType.Coin);

    private static CommonAnimationType Find(GoodsType goods)
    {
        // Returned without asking FlyInLook, so a renamed kind that has no look does not fall back
        // to Coin.
        if (renamed.TryGetValue(goods, out var other)) return other;
        // The names must match exactly, including case: AdTicket would not find AdsTicket and
        // needs its entry above.
        var hasOwn = Enum.TryParse<CommonAnimationType>(goods.ToString(), out var same) && FlyInLook.Of(same) is not null;
        return hasOwn ? same : CommonAnimationType.Coin;
    }
}
