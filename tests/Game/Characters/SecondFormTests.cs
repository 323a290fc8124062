/*
 * Drives the screens of a character's second form and the dialog that trades universal pieces for
 * a character's own. Each test first sets up ownership and goods through the helpers of the base
 * class, then clicks as a player would and compares the open panel with the goods left. The trade
 * tests also disturb the connection, with a lost reply or a refusal, to see what the player is
 * told and what is kept.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

/// <summary>A character's second form and the universal pieces for both.</summary>
public sealed class SecondFormTests : CharacterScreenTest
{
    [Fact]
    public void ASecondFormIsUnlockedShownAndFedWithUniversalPieces()
    {
        var alice = Record(CharacterEnum.ALICE);
        Own(CharacterEnum.ALICE);
        Raise(alice, stars: 2);
        // This is the exact number of pieces the unlock asks for, so nothing of it is left over
        // for the count checked after the trade.
        Give(alice.GetPieceGoodsType(CharacterForm.Second), alice.SecondLevelSliceCount);
        Give(GoodsType.UniversalPiece_CZ, 3);
        OpenDetails(CharacterEnum.ALICE);
        Click("CollectionBtnObj", "UnlockBtn");
        WatchReveal();
        Assert.Equal(alice.GetName(CharacterForm.Second), TextOf("characterName"));
        // Once the form is unlocked, the same button switches between the two forms, so this click
        // goes back to the first.
        Click("CollectionBtnObj");
        Assert.Equal(CharacterForm.First, CharacterShowManager.Instance.GetCurrentShowCharacterLevel(CharacterEnum.ALICE));

        Click("KnowledgeTab", "UniversalRolePieceObj", "SecondRow/exchangeBtn");
        // A piece of the second form costs two universal pieces: 3 - 2 leaves 1, and the character
        // has 1 piece.
        Assert.Equal((1, 1), (Player.GetGoods(GoodsType.UniversalPiece_CZ), alice.GetHadPieceCount(CharacterForm.Second)));
        Ui.HideCurrentUI();
        Settle();
        var trades = Find<CharactorUnivPieceExchangeDialog>();
        Assert.Equal((false, true), (trades.FirstRow.ExchangeBtn.IsFaded, trades.SecondRow.ExchangeBtn.IsFaded)); // One is left.
        // The faded button still takes a click, but leads to the dialog on getting more pieces
        // instead of trading.
        Click("SecondRow/exchangeBtn");
        Assert.Equal(GameState.CharacterHowToGetUnivPieceDialog, Ui.GetCurrentState());
    }

    [Fact]
    public void TheSecondFormOfANewCharacterHasADotUntilItWasLookedAt()
    {
        Own(CharacterEnum.ALICE);
        Characters.UnlockCharacterById((int)CharacterEnum.ALICE);
        CharacterShowManager.Instance.ShowCharacter(CharacterEnum.ALICE);
        WaitFor(GameState.CharacterDetailsPanel);
        Settle(1);
        Assert.NotNull(Shown("CollectionRedDot"));

        Click("CollectionBtnObj");
        Assert.Equal(GameState.CharacterUnlockSecondDialog, Ui.GetCurrentState());
        // Opening the unlock dialog is enough to clear the dot; nothing has to be unlocked.
        Assert.Null(Shown("CollectionRedDot"));
    }

    [Fact]
    public void ATradedPieceIsPresentedEvenAfterALostReply()
    {
        Own(CharacterEnum.ALICE);
        Give(GoodsType.UniversalPiece_CZ, 1);
        Game.Open(GameState.CharactorUnivPieceExchangeDialog);
        Settle();
        // The trade's reply gets lost on its way, so the reward shown after Confirm and the single
        // piece prove that the trade was neither dropped nor counted twice.
        NetWorkManager.Instance.LostReplyId = NetMessageId.UNIV_PIECE_EXCHANGE_PIECE;
        Click("FirstRow/exchangeBtn");
        Confirm();
        Assert.Equal(GameState.CommonRewardInfoPanel, Ui.GetCurrentState());
        Assert.Equal(1, Record(CharacterEnum.ALICE).GetHadPieceCount());
    }

    [Fact]
    public void ARefusedTradeSaysWhy()
    {
        Own(CharacterEnum.ALICE);
        Give(GoodsType.UniversalPiece_CZ, 1);
        var alice = Record(CharacterEnum.ALICE);
        Game.Open(GameState.CharactorUnivPieceExchangeDialog);
        Settle();
        foreach (var (code, reason) in new[]
        {
            (CharactorCode.PiecesComplete, Texts.Get(TextId.ShopOwnsAll, alice.GetName())),
            (CharactorCode.SecondFormLocked, Texts.Get(TextId.CharacterUnlockFirst, alice.GetName(CharacterForm.Second))),
            (CharactorCode.KnowledgeClosed, Texts.Get(TextId.CharacterTopLevel)),
        })
        {
            // The bad line is disposed right after the click, so the refusal covers this trade and
            // not what follows Confirm.
            using (new BadLine(Game.App) { Code = code, Fault = LineFault.Refusal }) Click("FirstRow/exchangeBtn");
            Assert.Equal(reason, Ui.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text);
            Confirm();
        }

        // Three refusals later the one universal piece is still there, so a refused trade costs
        // nothing.
        Assert.Equal((GameState.CharacterHowToGetUnivPieceDialog, 1), (Ui.GetCurrentState(), Player.GetGoods(GoodsType.UniversalPiece_CZ)));
    }
}
