/*
 * Trades universal pieces for pieces of one character, one piece at a time. A click on a row
 * reaches OnItemClick, which either opens the list of sources or sends the request. The reply
 * comes back through an event, and requested links it to the form that was asked for. Both rows
 * are redrawn at each reply, as the counts may have changed.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Trades universal pieces for the pieces of one character, with a row for each form.</summary>
public sealed class CharactorUnivPieceExchangeDialog : CharacterDialog
{
    private const int LacksPieces = 70;
    private const int LacksTokens = 73;

    public CharacterUnivPieceExchangeItem FirstRow = null!;
    public CharacterUnivPieceExchangeItem SecondRow = null!;

    private CharacterData currentData = null!;
    /// <summary>
    /// The form whose reply is awaited; None means that no request of this dialog is open.
    /// </summary>
    private CharacterForm requested = CharacterForm.None;

    protected override GameState State => GameState.CharactorUnivPieceExchangeDialog;

    /// <summary>
    /// Follows from the character's main property, so both forms are paid with the same kind of
    /// piece.
    /// </summary>
    private GoodsType Cost => Characters.GetGoodsTypeByMainPropertyId(currentData.SpecialId);

    public override void Init(object? data)
    {
        if (CharacterUi.RecordOf(data) is not { } character) return;
        currentData = character;
        ShowRows();
    }

    public void OnItemClick(CharacterForm form)
    {
        // Checked here to spare a request that cannot succeed; the server may still refuse with
        // LacksPieces or LacksTokens.
        if (CharacterUi.CountOf(Cost) < CharacterUnivPieceExchangeItem.NeedOf(form)) ShowSources();
        else RequestExchangeReward(form);
    }

    protected override void OnCreated() => this.Listen(Characters.UniversalPiecesAnswered, OnUnivPieceExchangePieceAct);

    /// <summary>
    /// The request and the event both use the form's number plus 1, so a form numbered 0 is sent as
    /// 1.
    /// </summary>
    private static int TypeOf(CharacterForm form) => (int)form + 1;

    private void ShowRows()
    {
        FirstRow.Init(currentData, CharacterForm.First, Cost, OnItemClick);
        SecondRow.Init(currentData, CharacterForm.Second, Cost, OnItemClick);
    }

    private void ShowSources() => CharacterUi.Open(GameState.CharacterHowToGetUnivPieceDialog, new List<int> { (int)Cost, currentData.Id });

    private void RequestExchangeReward(CharacterForm form) => RequestDialogs.WhenOnline(() =>
    {
        requested = form;
        Characters.RequestUnivPieceExchangePiece(currentData.Id, TypeOf(form), (int)Cost);
    });

    private void OnUnivPieceExchangePieceAct(NetReply<UniversalCharPieceExchangeData> reply)
    {
        // Taken and cleared first, so one request is answered once. A reply without an open
        // request only refreshes the rows.
        var form = requested;
        requested = CharacterForm.None;
        ShowRows();
        if (form == CharacterForm.None) return;

        if (reply.IsOk) ShowReward(form);
        else if (reply.IsRefused) Explain(reply.Code);
        else RequestDialogs.AskToRetry(TextId.NoConnection, () =>
        {
            // Must be set again before sending, because it was cleared above and the next reply
            // would otherwise show neither reward nor error.
            requested = form;
            reply.SendAgain();
        });
    }

    private void ShowReward(CharacterForm form)
    {
        var piece = currentData.GetRealPieceGoodsType(form);
        UIManager.Instance.ShowCommonRewardPanel([new CBagItem { itemId = (int)piece, itemNum = 1 }]);
        ThinkingMgr.Instance.Dispatch(nameof(ThinkingEventKey.event_item_consume), new()
        {
            ["type"] = TypeOf(form),
            ["state"] = (int)piece,
            ["totalStr"] = CharacterUi.UniversalPieceCounts(),
            ["number"] = CharacterUi.CountOf(piece),
        });
    }

    private void Explain(int code)
    {
        var text = code switch
        {
            LacksPieces or LacksTokens => GoodItemsManager.Instance.TooFew(Cost),
            CharactorCode.KnowledgeClosed => Texts.Get(TextId.CharacterTopLevel),
            CharactorCode.PiecesComplete => Texts.Get(TextId.ShopOwnsAll, currentData.GetName()),
            CharactorCode.SecondFormLocked => Texts.Get(TextId.CharacterUnlockFirst, currentData.GetName(CharacterForm.Second)),
            _ => Texts.Failure(code),
        };
        // Only KnowledgeClosed gives the yes button an action, which opens the sources.
        UIManager.Instance.ShowDialog(new(text) { OnYes = code == CharactorCode.KnowledgeClosed ? ShowSources : null });
    }
}
