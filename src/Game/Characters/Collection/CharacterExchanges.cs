/*
 * Sends the requests that unlock a character, take the free one, or buy or trade pieces, and
 * applies the answers locally. The work is finished in the reply callback, so the caller's
 * callbacks run after the answer. Unlocks and the free gift meet in AdoptGrant, which updates the
 * record, then reveals and registers the character only when it is new. Fail serves the unlock,
 * the gift and the purchase; the other two requests pass their outcome on to the caller or to a
 * signal.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>The requests that give characters or their pieces.</summary>
public static class CharacterExchanges
{
    private const int GaveOnlyPieces = 1;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static NetWorkManager Net => NetWorkManager.Instance;

    extension(CharacterDataManager manager)
    {
        /// <summary>Pays for the next form of a character and opens its reveal.</summary>
        public void RequestCharacterUnlock(int id, Action<int>? onSuccess = null, Action<string>? onFailure = null)
        {
            if (manager.GetCharacterDataById(id) is not { } data) return;

            // Form and lock state are read before sending: the reply comes later, when another
            // answer may already have changed the record.
            var form = NextForm(data);
            // With both forms owned NextForm gives None and wasLocked stays false, so the reply
            // can refresh the record but never start a reveal.
            var wasLocked = form != CharacterForm.None && !data.IsUnlockedByLevel(form);
            var request = new CharactorUnLockDataRequestData { charId = id, unLockType = (int)form };
            Net.Send<CharactorUnLockDataResponseData>(NetMessageId.CHARACTOR_UNLOCK, request, reply =>
            {
                if (reply.IsOk) manager.FinishUnlock(reply.Data, form, wasLocked, onSuccess);
                else if (reply.Code == NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_4) Tell(Texts.Get(TextId.CharacterNeedsPieces));
                else if (reply.Code == NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_2) Tell(Texts.Get(TextId.CharacterCannotUnlock));
                else Fail(reply, onFailure);
            }, new() { AlertOnFailure = false, Scenes = new((int)ThinkingCoinsConsumeScene.Coins_BuyCharactorScene) });
        }

        /// <summary>Takes the guide's gift, which is the first character; for any other id nothing happens.</summary>
        public void RequestFreeCharacterOrPiece(
            int id, Action<int>? onSuccess = null, Action<string>? onFailure = null)
        {
            if (manager.GetCharacterDataById(id) is not { CharacterEnum: CharacterEnum.LILI } data) return;

            var form = NextForm(data);
            Net.Send<CharactorFreeExchangeData>(NetMessageId.CHARACTOR_EXCHANGE_FREE, new object(), reply =>
            {
                // A repeat code still counts as a grant when the answer carries data, so a gift
                // given earlier is applied here too.
                var isRepeat = reply.Code == NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_REPEAT;
                if (reply.Data is { } gift && (reply.IsOk || isRepeat))
                {
                    // Type 1 counts as pieces only on an accepted answer; on a repeat the
                    // character in the data, if there is one, is taken over.
                    manager.TakeGift(data, gift, form, onlyPieces: reply.IsOk && gift.type == GaveOnlyPieces);
                    onSuccess?.Invoke(id);
                    return;
                }

                if (isRepeat) TellGiftTaken(data);
                else Fail(reply, onFailure);
                // Fail hands onFailure only to the retry dialog, so a refusal has to run it here.
                if (reply.IsRefused) onFailure?.Invoke(reply.Message);
            }, Chosen);
        }

        public void UpdateCharacterDataFromFreeExchangeData(CharactorInfo? charResp, int id, CharacterForm form)
        {
            // The id in the server's record wins over the caller's, which serves when no record
            // came.
            if (manager.GetCharacterDataById(charResp?.id ?? id) is not { } data) return;

            data.SetCharacterUnlockGuideFinished();
            // isNew is worked out before AdoptGrant applies the record, which could otherwise make
            // the character look owned already and skip the reveal.
            if (charResp is not null) manager.AdoptGrant(data, charResp, form, isNew: !data.IsUnlocked());
        }

        /// <summary>Buys the missing pieces. <paramref name="onFailure"/> also runs when coins lack, without a dialog.</summary>
        /// <param name="iaaConfigId">The offer, or -1 for the full price.</param>
        public void RequestCharacterPieceExchange(
            int id, int iaaConfigId, Action<int>? onSuccess = null, Action<NetReply>? onFailure = null)
        {
            if (manager.GetCharacterDataById(id) is null) return;

            var request = new CharactorPieceExchangeReqData { charactorId = id, iaaConfigId = iaaConfigId };
            // Offers from 1 up are booked as a limited-time purchase, -1 and 0 as an ordinary one;
            // the same scene goes with the request and with the new coin total.
            var scene = iaaConfigId >= 1 ? ThinkingCoinsConsumeScene.Coins_LimitedTimeBuyRole : ThinkingCoinsConsumeScene.Coins_BuyRole;
            Net.Send<ResCharactorPieceData>(NetMessageId.GOLD_EXCHANGE_CHARACTOR_PIECE, request, reply =>
            {
                if (reply.IsOk)
                {
                    TakePurchase(reply.Data, scene);
                    onSuccess?.Invoke(id);
                }
                else if (reply.Code == NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT) onFailure?.Invoke(reply);
                else Fail(reply, _ => onFailure?.Invoke(reply));
            }, Chosen with { Scenes = new((int)scene) });
        }

        /// <summary>Asks for the sign-in's free pieces. Every answer, also a refusal, goes to the caller, who applies it.</summary>
        public void RequestFreeCharacterPiece(
            int type, Action<NetReply<FreeReceivedCharactorPieceData>> onSuccess, Action<string>? onFailure = null)
        {
            var request = new FreeReceivedCharactorPieceReqData { type = type };
            Net.Send<FreeReceivedCharactorPieceData>(NetMessageId.SEVEN_SIGN_RECEIVE_CHARACTOR_PIECE, request, reply =>
            {
                // An answer that is neither accepted nor refused gives the caller nothing to
                // apply; onFailure then gets an empty text.
                if (reply.IsOk || reply.IsRefused) onSuccess(reply);
                else onFailure?.Invoke("");
            }, Chosen);
        }

        /// <summary>
        /// Trades universal pieces; the outcome is raised as <see cref="CharacterDataManager.UniversalPiecesAnswered"/>.
        /// </summary>
        public void RequestUnivPieceExchangePiece(int charId, int type, int costItemId)
        {
            var request = new UniversalCharPieceExchangeReqData { costItemId = costItemId, charId = charId, type = type };
            // The signal's Raise is itself the callback, so listeners get failed replies as well
            // and have to check them.
            Net.Send<UniversalCharPieceExchangeData>(
                NetMessageId.UNIV_PIECE_EXCHANGE_PIECE, request, manager.UniversalPiecesAnswered.Raise,
                new() { AlertOnFailure = false });
        }

        private void FinishUnlock(CharactorUnLockDataResponseData unlock, CharacterForm form, bool wasLocked, Action<int>? onSuccess)
        {
            if (unlock.charactor is not { } info || manager.GetCharacterDataById(info.id) is not { } data) return;

            // The device's flag makes a double tap count once. The record can't tell: any other reply may have brought the form first.
            var isCounted = data.IsLevelCharacter ? data.IsUnlockByLevelFromLocalData(form) : data.IsUnlockedFromLocalData();
            // For example, a second form that was locked at sending and has no flag on the device
            // is new; with the flag already set, only the record is refreshed.
            manager.AdoptGrant(data, info, form, isNew: wasLocked && !isCounted);
            onSuccess?.Invoke(data.Id);
        }

        private void TakeGift(CharacterData data, CharactorFreeExchangeData gift, CharacterForm form, bool onlyPieces)
        {
            if (gift.item is { } item) GoodsTotals.Adopt([item]);
            if (onlyPieces) data.SetCharacterUnlockGuideFinished();
            else if (gift.charResp is not null) manager.UpdateCharacterDataFromFreeExchangeData(gift.charResp, data.Id, form);
        }

        private void AdoptGrant(CharacterData data, CharactorInfo info, CharacterForm form, bool isNew)
        {
            // The record must come first: UnlockCharacterById reads the form and the unlock list
            // from it.
            data.UpdateInfo(info);
            if (isNew)
            {
                GetCharacterManager.Instance.ShowCharacter(data.CharacterEnum, form);
                manager.UnlockCharacterById(data.Id);
            }

            // Raised for a repeated grant as well, since the record may bring another level or
            // star.
            CharacterStarLevelManager.LevelOrStarChanged.Raise(data.Id);
        }
    }

    private static SendOptions Chosen => new() { AlertOnFailure = false, AlertWithoutNetwork = true, InTurn = true };

    /// <summary>
    /// Picks the form to ask for: a character with one form always gives First; one with levels
    /// gives First, then Second, then None once both are owned.
    /// </summary>
    private static CharacterForm NextForm(CharacterData data) =>
        !data.IsLevelCharacter || !data.IsUnlockedByLevel(CharacterForm.First) ? CharacterForm.First
        : !data.IsUnlockedByLevel(CharacterForm.Second) ? CharacterForm.Second
        : CharacterForm.None;

    private static void TakePurchase(ResCharactorPieceData purchase, ThinkingCoinsConsumeScene scene)
    {
        Player.SetGoods(GoodsType.Coin, (int)purchase.coin, (int)scene);
        HomeEntrances.Instance.Changed.Raise();
        HomeEntrances.Instance.GiftsChanged.Raise();
    }

    private static void TellGiftTaken(CharacterData data)
    {
        if (!data.IsUnlocked()) data.SetCharacterUnlockGuideFinished();
        UIManager.Instance.ShowToast(Texts.Get(TextId.CharacterOwned, data.GetName()));
    }

    /// <summary>Tells the code of a refusal, or offers to try again when no answer came.</summary>
    private static void Fail(NetReply reply, Action<string>? onGivenUp)
    {
        if (reply.IsRefused) Tell(Texts.Failure(reply.Code));
        // Only a lost connection gets the retry dialog, and only there can onGivenUp run;
        // SendAgain repeats this same request.
        if (reply.Failure != NetFailure.Connection) return;

        RequestDialogs.AskToRetry(TextId.RequestFailed, reply.SendAgain, () => onGivenUp?.Invoke(reply.Message));
    }

    private static void Tell(string text) => UIManager.Instance.ShowDialog(new(text));
}
