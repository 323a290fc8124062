using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The two characters that the days give. Who missed pieces gets them when the days are over.</summary>
public sealed partial class SevenSignManager
{
    private const int DayOfFirstCharacter = 2;

    private static readonly CharacterEnum[] giftCharacters = [CharacterEnum.YUKATE, CharacterEnum.BEERGRIL];
    private static readonly StoredBool hasOfferedCharacters = new("HadShowReceiveCharPieceKey", KeyStore.Account);
    private static readonly StoredText givenPieces = new("ReceiveCharPieceServerKey", KeyStore.Account);

    private static IEnumerable<CharacterData> Gifts =>
        giftCharacters.Select(id => CharacterDataManager.Instance.GetCharacterDataById(id)).OfType<CharacterData>();

    /// <summary>The character whom this day or a later one brings; the last one as soon as the first has joined.</summary>
    public CharacterData? NextCharacter(int loginDay) => CharacterOfDay(NextCharacterDay(loginDay));

    /// <summary>The character whom exactly this day brings.</summary>
    public CharacterData? CharacterOfDay(int day) => day is DayOfFirstCharacter or TotalDays
        ? CharacterDataManager.Instance.GetCharacterDataById(giftCharacters[day == TotalDays ? 1 : 0])
        : null;

    /// <summary>The picture of the next character.</summary>
    public string GetCharacterByUserLoginDay(int day) => NextCharacter(day) is { } character ? CharacterPictures.FullBody(character) : "";

    /// <summary>Two texts that take turns at the entrance; the same one twice when both characters have joined.</summary>
    public List<string> GetShowTipByUserLoginDay(int day) =>
    [
        Texts.Get(TextId.SevenDaysGifts),
        NextCharacter(day)?.IsUnlocked() == true ? Texts.Get(TextId.SevenDaysGifts)
            : NextCharacterDay(day) is var next && next == day ? Texts.Get(TextId.SevenDaysCharacterToday)
            : Texts.Get(TextId.SevenDaysCharacter, next),
    ];

    /// <summary>Introduces a character whose pieces are complete, once.</summary>
    public void ShowGetPlayerPanel() => CharacterPrompts.Show(Gifts.Select(character => character.Id), "SevenSignCharactor");

    /// <summary>Leaves out the dialog that names them.</summary>
    internal static void SkipCharacterOffer() => hasOfferedCharacters.Value = true;

    private int NextCharacterDay(int loginDay)
    {
        var hasFirst = loginDay > DayOfFirstCharacter || CharacterOfDay(DayOfFirstCharacter)?.IsUnlocked() == true;
        return hasFirst ? TotalDays : DayOfFirstCharacter;
    }

    private void AskForPieces()
    {
        if (!IsEnd() || hasOfferedCharacters.Value || State.IsAskingForPieces) return;
        if (!Gifts.Any(character => !character.IsUnlocked() && !character.IsCanUnlock())) return;

        State.IsAskingForPieces = true;
        CharacterDataManager.Instance.RequestFreeCharacterPiece(1, TakePieces, _ => State.IsAskingForPieces = false);
    }

    private void TakePieces(NetReply<FreeReceivedCharactorPieceData> reply)
    {
        State.IsAskingForPieces = false;
        if (reply.Data is not { } data) return;
        if (data.itemList.Count > 0) givenPieces.Value = string.Join('_', data.itemList.Select(item => item.itemId));
    }

    /// <summary>Names, once, the characters who can join after the days.</summary>
    private bool OfferCharacters()
    {
        if (!IsEnd() || hasOfferedCharacters.Value) return false;
        var ready = Gifts.Where(character => !character.IsUnlocked() && character.IsCanUnlock()).ToList();
        if (ready.Count == 0) return false;

        hasOfferedCharacters.Value = true;
        var given = givenPieces.Value.Split('_');
        var gifts = ready.FindAll(character => given.Contains($"{(int)character.GetPieceGoodsType(CharacterForm.First)}"));
        UIManager.Instance.ShowUIWithInputData(
            GameState.SevenSignCharPieceReceiveDialog, UIGroup.SECOND, new SevenSignCharPieceData(ready, gifts));
        return true;
    }
}
