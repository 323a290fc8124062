/*
 * Finds the words for goods in a fixed table of text ids, and tries goods that are not in it as
 * pieces of a character. The table holds ids only; the texts are fetched anew at each call.
 */
using System.Collections.Frozen;
using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>The title and the explanation of what a city's gift can hold. Both are empty for other goods.</summary>
internal static class CityGiftWords
{
    private static readonly FrozenDictionary<GoodsType, (int Title, int Text)> words = new Dictionary<GoodsType, (int Title, int Text)>
    {
        [GoodsType.Coin] = (TextId.SaveCoins, TextId.GiftCoinsUse),
        [GoodsType.DailyGacha_Ticket] = (TextId.DailyDrawTickets, TextId.GiftTicketUse),
        [GoodsType.Charactor_UpLevel] = (TextId.TravelNotes, TextId.GiftNotesUse),
        [GoodsType.Charactor_UpStar] = (TextId.Stardust, TextId.GiftStardustUse),
        [GoodsType.Photo] = (TextId.Photos, TextId.GiftPhotosUse),
    }.ToFrozenDictionary();

    public static (string Title, string Text) Of(GoodsType goods)
    {
        if (words.TryGetValue(goods, out var known)) return (Texts.Get(known.Title), Texts.Get(known.Text));
        // An id above 0 marks the goods as a character's piece.
        if (GoodItemsManager.Instance.GetCharacterIdByPieceId(goods) is not (> 0 and var id)) return ("", "");
        var name = CharacterDataManager.Instance.GetCharacterDataById(id)?.GetName() ?? "";
        // The name goes in twice, for two places in the text; it is empty when the character has
        // no data.
        return (Texts.Get(TextId.CharacterPiece), Texts.Get(TextId.GiftPieceUse, name, name));
    }
}
