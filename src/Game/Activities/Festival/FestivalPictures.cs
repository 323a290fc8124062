/*
 * Turns a reward's kind and number into a sprite, a name or a filled picture. The number alone
 * says nothing: it is read as a level, head, frame, card or goods depending on the kind, so both
 * must come from the same reward. ShowReward builds on LookOf and draws goods when that gives
 * null.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Pictures and names of the festival's rewards, whatever their kind.</summary>
internal static class FestivalPictures
{
    private static PlayerHeadManager Heads => PlayerHeadManager.Instance;

    /// <summary>The picture of a head or a frame; null for all other rewards.</summary>
    public static Sprite? LookOf(FestivalRewardType type, int item) => type switch
    {
        FestivalRewardType.Head => Heads.GetPlayerHeadSpriteById(item),
        FestivalRewardType.Frame => Heads.GetPlayerAvatarFrameSprite(Heads.GetPlayerHeadAvatarDataById(item)?.BgName ?? ""),
        _ => null,
    };

    /// <summary>
    /// A head or frame number without a row asks for text 0; kinds without an arm are read as
    /// goods.
    /// </summary>
    public static string NameOf(FestivalRewardType type, int item) => type switch
    {
        FestivalRewardType.Level => LevelNames.Of((PuzzleName)item),
        FestivalRewardType.Head => Texts.Get(Heads.GetPlayerHeadDataById(item)?.Name ?? 0),
        FestivalRewardType.Frame => Texts.Get(Heads.GetPlayerHeadAvatarDataById(item)?.NameId ?? 0),
        FestivalRewardType.Card => Heads.GetPlayerCardNameByGoodsId((GoodsType)item),
        _ => GoodItemsManager.Instance.GetIconName((GoodsType)item),
    };

    public static void ShowReward(this RewardPicture picture, FestivalRewardType type, int item)
    {
        // Levels go first: LookOf gives null for them, so they would end up drawn as goods.
        if (type == FestivalRewardType.Level) picture.ShowLevel((PuzzleName)item);
        else if (LookOf(type, item) is { } look) picture.Show(look);
        else picture.ShowGoods((GoodsType)item);
    }
}
