/*
 * Holds the lists of heads, frames and cards read from the config tables and answers what the
 * player owns, what is new and which picture belongs to it. Init must run first, since the counts
 * and lookups work on its lists. Ownership is not kept in the records: they work it out from
 * stored flags, VIP status or goods when asked, so an unlock shows without another Init.
 * UnlockHead and UnlockAvatarFrame write those flags together with the stored totals, and the red
 * dot checks compare stored "seen" numbers and "new" flags with what exists now.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>The heads, frames and cards that exist, which of them the player owns, and their pictures.</summary>
public sealed class PlayerHeadManager : InnerSingleton<PlayerHeadManager>
{
    private const string HeadSheet = "TextureUI/PlayerInfo/PlayerIcon/PlayerIcon";
    private const string FrameSheet = "TextureUI/PlayerInfo/PlayerIcon/PlayerIconBg";
    private const string CardSheet = "TextureUI/PlayerCard/PlayerCard";
    /// <summary>
    /// A card id, not a card type: PlayerCardData.Vip is also 1 but is compared with CardGetType.
    /// </summary>
    private const int VipCard = 1;

    private List<PlayerCardData> cards = [];

    public List<PlayerHeadData> Heads { get; private set; } = [];

    public List<PlayerAvatarFrameData> Frames { get; private set; } = [];

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Replaces the three lists as a whole, so a list fetched earlier keeps the old rows.
    /// </summary>
    public void Init()
    {
        var tables = LocalModelManager.Instance;
        Heads = tables.PlayerHead_PlayerIcon.GetAllBeans().ConvertAll(row => new PlayerHeadData(
            row.HeadId, row.HeadDesc, row.HeadGetType, row.HeadIconName, row.Name, row.KitNameId, row.CharactorId, row.IsNew == 1));
        Frames = tables.PlayerHead_PlayerIconBg.GetAllBeans().ConvertAll(row => new PlayerAvatarFrameData(
            row.BgId, row.BgDec, row.BgGetType, row.BgName, row.Name, row.KitNameId, row.IsNew == 1));
        cards = tables.PlayerCard_PlayerCard.GetAllBeans().ConvertAll(row => new PlayerCardData(
            row.CardId, row.Type, row.CardName, row.Name, row.Desc, row.EventNameId, row.IsNew == 1, (GoodsType)row.GoodsId));
    }

    public void ResetDataFromServer()
    {
        // Overwrites the running total that UnlockHead raises by one with a fresh count from the
        // flags. Before Init the list is empty and this would store 0.
        Player.SetStoredHeadCount(GetUnlockHeadCount());
        // VIP cards are marked as new while the player is a VIP and has seen fewer cards listed
        // than exist, for example 4 of 5. Once UpdatePlayerCardNum has stored the full number,
        // this step ends here.
        if (!Player.IsVipInEffect() || IsCurVerCardNumMax()) return;

        foreach (var card in cards.Where(card => card.CardGetType == PlayerCardData.Vip)) UnlockPlayerCardById(card.CardId);
    }

    public PlayerHeadData? GetPlayerHeadDataById(int id) => Heads.Find(head => head.HeadId == id);

    public bool GetHeadIsUnlocked(string name) => LookKeys.HeadOwned(name).Value;

    /// <summary>
    /// Free heads count without a flag, types 2 to 5 count by their stored flag, and any other type
    /// is left out.
    /// </summary>
    public int GetUnlockHeadCount() => Heads.Count(head => head.CountsAsOwned);

    public void UnlockHead(string name)
    {
        // Without this check a second unlock of the same head would raise the stored total again.
        if (GetHeadIsUnlocked(name)) return;

        LookKeys.HeadOwned(name).Value = true;
        Player.AddStoredHeadCount(1);
        ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_avatar);
    }

    public PlayerAvatarFrameData? GetPlayerHeadAvatarDataById(int id) => Frames.Find(frame => frame.BgId == id);

    public bool IsAvatarFrameUnlocked(string name) => Frames.Find(frame => frame.BgName == name)?.IsUnlocked == true;

    /// <summary>
    /// Frames of type 6 are left out even when unlocked. VIP frames count while VIP status lasts,
    /// so the number can fall.
    /// </summary>
    public int GetUnlockAvatarFrameCount() => Frames.Count(frame => frame.CountsAsOwned);

    /// <summary>
    /// Sets the flag that IsUnlocked reads for frame types 5 and 6. A rank list frame, types 1 to
    /// 3, is judged by other flags, which the setters in PlayerLooks write before they come here.
    /// </summary>
    public void UnlockAvatarFrame(string name)
    {
        // Keeps the analytics events and the rise of the stored total to one per frame name.
        if (LookKeys.FrameOwned(name).Value) return;

        // The position among the enumeration's names, counted from 0; a name that is not in it is
        // reported as -1.
        var index = Array.IndexOf(Enum.GetNames<PlayerIconBg>(), name);
        OstrelMgr.Instance.SendAfData("collect_AvaterFrame", $"{index}");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.collect_AvaterFrame, index);
        LookKeys.FrameOwned(name).Value = true;
        Player.AddStoredFrameCount(1);
        ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_frame);
    }

    /// <summary>
    /// Hands out the manager's own list, so a caller that changes it changes the counts and lookups
    /// too.
    /// </summary>
    public List<PlayerCardData> GetPlayerCardList() => cards;

    public PlayerCardData? GetPlayerCardDataById(int id) => cards.Find(card => card.CardId == id);

    /// <summary>-1 for goods that are no card.</summary>
    public int GetPlayerCardIdByGoodsId(GoodsType goods) => cards.Find(card => card.CurGoodType == goods)?.CardId ?? -1;

    /// <summary>
    /// Goods that are no card turn into id -1, which matches no card as long as the table does not
    /// use that id, and the name is then empty.
    /// </summary>
    public string GetPlayerCardNameByGoodsId(GoodsType goods) => GetPlayerCardDataById(GetPlayerCardIdByGoodsId(goods))?.CardName ?? "";

    public bool IsPlayerCardUnlock(int cardId) => GetPlayerCardDataById(cardId)?.IsUnlocked == true;

    /// <summary>Cards that are goods don't count.</summary>
    public int GetCardUnlockCount() =>
        cards.Count(card => card is { CardGetType: PlayerCardData.Free or PlayerCardData.Vip, IsUnlocked: true });

    /// <summary>Marks a card as new.</summary>
    public void UnlockPlayerCardById(int cardId) => Player.SetPlayerCardUnlock(cardId, true);

    /// <summary>A month card or a subscription has begun.</summary>
    public void ChangeUserVipCard()
    {
        UnlockPlayerCardById(VipCard);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.collect_palyercard, VipCard);
    }

    public void UpdatePlayerCardNum() => Player.UpdatePlayerCardNum(cards.Count);

    /// <summary>
    /// Goes through the enumeration's names rather than the loaded list, so a flag stored under a
    /// name outside the enumeration does not light the dot.
    /// </summary>
    public bool GetIsShowHeadRedPoint() => Enum.GetNames<PlayerIcon>().Any(Player.GetPlayerIconUnlock);

    public bool GetIsShowHeadBgRedPoint() => Enum.GetNames<PlayerIconBg>().Any(Player.GetPlayerIconBgUnlock);

    public bool GetIsShowCardRedPoint() => cards.Exists(card => card.IsShowNew);

    /// <summary>The player has seen all heads of this version listed; who has never opened the list misses nothing.</summary>
    public bool IsCurVerHeadNumMax() => Player.GetLastIconMaxNumber() is var seen && (seen <= 0 || seen >= Player.GetCurrIconMaxNumber());

    /// <summary>
    /// Same rule as for heads: with 12 frames to see, 11 seen gives false, while 12 or 0 gives
    /// true.
    /// </summary>
    public bool IsCurVerHeadBgNumMax() =>
        Player.GetLastIconBgMaxNumber() is var seen && (seen <= 0 || seen >= Player.GetCurrIconBgMaxNumber());

    /// <summary>
    /// Unlike heads and frames, a stored 0 is no exception here: 0 seen of 5 cards gives false.
    /// IsShowRedPoint therefore also asks for a card marked IsNew in the table.
    /// </summary>
    public bool IsCurVerCardNumMax() => Player.GetLastCardMaxNumber() >= cards.Count;

    /// <summary>Whether the way to the profile shows a red dot.</summary>
    public bool IsShowRedPoint() => !IsCurVerHeadNumMax() || !IsCurVerHeadBgNumMax()
        || (!IsCurVerCardNumMax() && cards.Exists(card => card.IsNew))
        || GetIsShowCardRedPoint() || GetIsShowHeadRedPoint() || GetIsShowHeadBgRedPoint();

    public Sprite? GetPlayerAvatarSprite(string name) => Picture(HeadSheet, name);

    public Sprite? GetPlayerAvatarFrameSprite(string name) => Picture(FrameSheet, name);

    public Sprite? GetPlayerHeadSpriteById(int id) =>
        GetPlayerHeadDataById(id) is { } head ? GetPlayerAvatarSprite(head.HeadIconName) : null;

    public Sprite? GetChangeCardSprite(int cardId) => Picture(CardSheet, $"card_change{cardId}");

    /// <summary>
    /// A card without a title picture of its own falls back to the shared "card_left0";
    /// GetChangeCardSprite has no such fallback and returns null.
    /// </summary>
    public Sprite? GetCardLeftTitleSprite(int cardId) => Picture(CardSheet, $"card_left{cardId}") ?? Picture(CardSheet, "card_left0");

    /// <summary>
    /// For an unknown card the callback runs at once with null, before this method returns, so
    /// callers must be ready for both.
    /// </summary>
    public void GetPlayerCardSprite(int cardId, Action<Sprite?> callback)
    {
        if (GetPlayerCardDataById(cardId) is { } card) BrenAssetBundleManager.GetCachedAsset(card.CardIconName, callback);
        else callback(null);
    }

    public void GetPlayerCardSpriteByGoodsId(GoodsType goods, Action<Sprite?> callback) =>
        GetPlayerCardSprite(GetPlayerCardIdByGoodsId(goods), callback);

    private static Sprite? Picture(string sheet, string name) => ResourcesManager.FindSprite(sheet, $"{name}.png");
}
