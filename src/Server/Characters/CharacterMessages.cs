/*
 * Answers the messages by which players come to own characters and their pieces, apart from
 * upgrades. At login the forms known to the device are merged into the server's before the owned
 * characters are described. The other handlers look up the character first and refuse unknown
 * ones, then check the request, take the payment and read the goods' totals last, so that replies
 * show the counts after the change. Unlocking pays through a CharacterBill, while the two piece
 * trades go through a Bill that takes the price and delivers the pieces in one call.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Lists characters, unlocks them, and gives or sells their pieces.</summary>
internal sealed class CharacterMessages : IMessages
{
    private const int GuideCharacter = 1;
    private const int ArenaTier = 300;
    private const int FirstUniversalPiece = 827;

    public void Map(MessageRoutes routes)
    {
        routes.AtLogin(Sync);
        routes.On(NetMessageId.CHARACTOR_GET_BASE_INFOLIST, List);
        routes.On(NetMessageId.CHARACTOR_UNLOCK, Unlock);
        routes.On(NetMessageId.CHARACTOR_EXCHANGE_FREE, GiveGuideGift);
        routes.On(NetMessageId.GOLD_EXCHANGE_CHARACTOR_PIECE, SellPieces);
        routes.On(NetMessageId.UNIV_PIECE_EXCHANGE_PIECE, TradeUniversalPieces);
        // Replies with a fixed code and leaves the player's goods as they are.
        routes.On(NetMessageId.ROLE_GET_FRAGMENT_CRYSTAL, (Player _) => new Reply(CharactorCode.NothingToReturn));
    }

    /// <summary>Packs and mails grant characters on the device alone, so its forms are added to the server's.</summary>
    private static void Sync(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state)
    {
        foreach (var character in Character.All(player))
        {
            // A character that the device doesn't list falls back to an empty list and gains no
            // form here.
            foreach (var form in sent.charactorList.Find(known => known.id == character.Row.Id)?.avatarUnLockList ?? [])
                character.Grant(form);
            // Ownership is read after the grants, so a character that only the device knew until
            // now is already part of the login answer.
            if (character.IsOwned) state.charactorList.Add(new CharacterRecord(character).AtLogin());
        }
    }

    private static Reply<ResBaseCharactorGetListData> List(Player player)
    {
        var (all, rules) = (Character.All(player).ToList(), Character.RulesOf(player));
        // Level and star prices depend on rarity and rules, not on the single character, so two
        // tables of each kind serve the whole list.
        var (sr, ssr) = (new CharacterCosts(rules, isSsr: false), new CharacterCosts(rules, isSsr: true));
        return new ResBaseCharactorGetListData
        {
            charList = all.ConvertAll(character => new CharacterRecord(character).Short()),
            closeCharList = [.. all.Where(character => character.Row.IsOpen != 1).Select(character => character.Row.Id)],
            levelStarList =
                new() { srLevel = sr.LevelTable(), ssrLevel = ssr.LevelTable(), srStar = sr.StarTable(), ssrStar = ssr.StarTable() },
        };
    }

    /// <summary>A form that is owned costs nothing: the player may be asking again after a lost reply.</summary>
    private static Reply<CharactorUnLockDataResponseData> Unlock(Player player, CharactorUnLockDataRequestData asked)
    {
        var form = asked.unLockType;
        if (Character.Find(player, asked.charId) is not { } character || !character.HasForm(form)) return NetWorkErrorCode.INVALID_PARAM;

        // Worked out for an owned form too, because the reply lists the present totals of these
        // goods even when nothing is paid.
        var cost = character.UnlockCost(form);
        if (!character.State.Forms.Contains(form))
        {
            // A form above 0 can't be the player's first: the character itself must be owned
            // before it.
            if (form > 0 && !character.IsOwned) return NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_2;

            // The arena's tier is required, not spent.
            var bill = new CharacterBill(player.Goods);
            // The first bill tests the whole cost, arena tier included, and is then dropped; the
            // second holds only the goods that Pay will take. An empty cost is refused here, since
            // a bill would accept it and the form would be granted for nothing.
            if (cost.Count == 0 || !new CharacterBill(player.Goods).TryAdd(cost) || !bill.TryAdd(cost.FindAll(IsSpent)))
                return NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_4;

            bill.Pay();
            character.Grant(form);
        }

        return new CharactorUnLockDataResponseData
        {
            charactor = character.Info(),
            changeItemList = cost.FindAll(IsSpent).ConvertAll(item => player.Goods.Total(item.itemId)),
        };

        static bool IsSpent(CBagItem item) => item.itemId != ArenaTier;
    }

    private static Reply<CharactorFreeExchangeData> GiveGuideGift(Player player)
    {
        if (Character.Find(player, GuideCharacter) is not { } character) return NetWorkErrorCode.INVALID_PARAM;

        var pieces = character.Row.CharShard;
        // A false answer means that the gift was claimed before. The refusal still carries the
        // character and the count of its pieces, and no goods are added.
        if (!player.Marks.Make("character/guide-gift"))
            return new(NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_REPEAT,
                new() { charResp = character.Info(), item = player.Goods.Total(pieces) });
        // When the grant brings the first form, travel notes come with it. Otherwise the player
        // gets pieces instead, and type 1 in the reply tells the two cases apart.
        if (character.Grant(0))
        {
            player.Goods.Add(CharacterCosts.LevelMaterial, character.Rules.GuideNotes);
            return new CharactorFreeExchangeData { charResp = character.Info(), item = player.Goods.Total(CharacterCosts.LevelMaterial) };
        }

        player.Goods.Add(pieces, character.Rules.GuidePieces);
        return new CharactorFreeExchangeData { type = 1, item = player.Goods.Total(pieces) };
    }

    /// <summary>When no piece lacks, nothing is paid.</summary>
    private static Reply<ResCharactorPieceData> SellPieces(Player player, CharactorPieceExchangeReqData asked)
    {
        if (Character.Find(player, asked.charactorId) is not { } character) return NetWorkErrorCode.INVALID_PARAM;

        var (offer, isOffer) = (character.Rules.Offer, asked.iaaConfigId >= 1);
        // An iaaConfigId of 1 or more asks for the promotion, whose id and character must both
        // match: by default 8 and 51, for 1800 coins. Without it the last number of the
        // character's own price counts; a price without numbers gives 0 and is refused.
        var price = isOffer ? offer.Price : Character.Numbers(character.Row.PriceNumber).LastOrDefault();
        if (price <= 0 || (isOffer && (asked.iaaConfigId, asked.charactorId) != (offer.Id, offer.Character)))
            return NetWorkErrorCode.INVALID_PARAM;

        // The price covers the missing pieces together, whether one or many are lacking.
        if (character.MissingPieces() is > 0 and var missing)
        {
            if (isOffer && !player.Marks.Make("character/offer")) return NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;
            if (!new Bill(player).Sell(StoreGoods.Item(Goods.Coin, price), [StoreGoods.Item(character.Row.CharShard, missing)]))
                return NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT;
        }

        var pieces = player.Goods.Total(character.Row.CharShard);
        return new ResCharactorPieceData { coin = player.Goods.Count(Goods.Coin), changeItemList = [pieces] };
    }

    /// <summary>The type is the form counted from 1, and also the count of universal pieces that one of its pieces costs.</summary>
    private static Reply<UniversalCharPieceExchangeData> TradeUniversalPieces(Player player, UniversalCharPieceExchangeReqData asked)
    {
        // Type 1 stands for form 0 and pays 1 universal piece; type 2 stands for form 1 and pays
        // 2, in both cases for a single piece of that form.
        var form = asked.type - 1;
        // The game names the item to pay with, but it must be the universal piece of the
        // character's main property: property 1 needs 827, property 3 needs 829.
        if (Character.Find(player, asked.charId) is not { } character || !character.HasForm(form)
            || asked.costItemId != FirstUniversalPiece + character.Row.MainProperty - 1)
            return new(NetWorkErrorCode.INVALID_PARAM, new());
        if (!character.State.Forms.Contains(form)) return new(form == 0 ? CharactorCode.Locked : CharactorCode.SecondFormLocked, new());
        var piece = form == 0 ? character.Row.CharShard : character.Row.CharShardSecond;
        // A sale that fails answers with the present count of universal pieces, one that succeeds
        // with the counts of both kinds.
        if (!new Bill(player).Sell(StoreGoods.Item(asked.costItemId, asked.type), [StoreGoods.Item(piece, 1)]))
            return new(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, new() { changeItemList = [player.Goods.Total(asked.costItemId)] });

        return new UniversalCharPieceExchangeData
        {
            rewardItem = new() { itemId = piece, itemNum = 1 },
            changeItemList = [player.Goods.Total(asked.costItemId), player.Goods.Total(piece)],
        };
    }
}
