/*
 * Hands returned pieces and crystals to the player through one dialog, and lays out the guide
 * steps of knowledge and star road. Init registers the dialog with PopupWindowManager and then
 * asks the server; an accepted reply fills the two lists and sets isDataLoad, and
 * TryShowPieceGuide declines until that has happened. Two stored flags steer this: ReturnAnswered
 * keeps SendRequest from asking again, and Complete keeps TryShowPieceGuide from opening the
 * dialog.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Offers the pieces and crystals that the server hands back, and shows the guide to knowledge and star road.</summary>
public sealed class CharacterGuideManager : InnerSingleton<CharacterGuideManager>
{
    private const int FirstDetailsStep = 4;

    private static readonly StoredInt ReturnAnswered = new("SendCharactorReturnPicecKey", KeyStore.Account);
    private static readonly StoredInt Complete = new("CharactorReturnPieceGuideCompleteKey");

    /// <summary>The return dialog has shown its last list.</summary>
    public Signal ReturnDialogEnded { get; } = new();

    /// <summary>
    /// Set by an accepted reply, or at once when an earlier one is on record; in the second case no
    /// lists are fetched.
    /// </summary>
    private bool isDataLoad;

    public List<CBagItem> PieceItemList { get; set; } = [];

    public List<CBagItem> AstrologyItemList { get; set; } = [];

    public void Init()
    {
        PopupWindowManager.Instance.Offer(GameState.CharactorReturnPieceDialog, TryShowPieceGuide, true);
        SendRequest();
    }

    public void SendRequest()
    {
        // Only a known and locked LILI completes the guide here. A missing record gives null,
        // which is not false, so the branches below decide.
        if (CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI)?.IsUnlocked() == false) SetCharacterGuideComplete();
        else if (ReturnAnswered.IsSet) isDataLoad = true;
        else SendCharacterReturnPieceRequest(SendOptions.Silent);
    }

    public void SendCharacterReturnPieceRequest(SendOptions options) =>
        NetWorkManager.Instance.Send<CharactorReturnPieceData>(NetMessageId.ROLE_GET_FRAGMENT_CRYSTAL, null, reply =>
        {
            // Other failures leave the stored flag unset, so a later SendRequest asks again.
            // NothingToReturn counts as an answer, but the lists stay as they are.
            if (!reply.IsOk && reply.Code != CharactorCode.NothingToReturn) return;

            SetCharacterPopDialogVal();
            if (reply.IsOk) (PieceItemList, AstrologyItemList) = (reply.Data.itemRoleList, reply.Data.itemCrystalList);
            isDataLoad = true;
        }, options with { AlertOnFailure = false });

    /// <summary>Opens the return dialog if there is something to hand back; the dialog empties the lists.</summary>
    public bool TryShowPieceGuide()
    {
        if (Complete.Value != 0 || !isDataLoad || PieceItemList.Count + AstrologyItemList.Count == 0) return false;

        // Pieces go first when both lists have entries; with 0 pieces and 2 crystals the dialog
        // starts at the crystals.
        ShowReturnDialog(PieceItemList.Count > 0 ? ReturnPieceType.Piece : ReturnPieceType.Astrology);
        return true;
    }

    /// <summary>After the pieces come the crystals.</summary>
    public void ShowNextReturnDialog()
    {
        if (AstrologyItemList.Count == 0) return;

        // The same dialog is shown again with another type, so the open one is hidden first.
        // Without crystals the return above leaves it open.
        UIManager.Instance.HideUI(GameState.CharactorReturnPieceDialog);
        ShowReturnDialog(ReturnPieceType.Astrology);
    }

    public bool GetCharacterGuideIsComplete() => Complete.IsSet;

    public void SetCharacterGuideComplete() => Complete.IsSet = true;

    public void SetCharacterPopDialogVal() => ReturnAnswered.IsSet = true;

    /// <summary>Shows one of the steps 0 to 8 in its fixed layout.</summary>
    public void ShowCharacterGuideDialog(int step, Vector3 handpos, string msgTips, SceneObject mask, Action? callback)
    {
        // These steps get the taller dialog and no pointing hand.
        var isExplanation = step is 5 or 6 or 8;
        // Steps 0 to 3 go to the first UI group, 4 to 8 to the second.
        var group = step < FirstDetailsStep ? UIGroup.FIRST : UIGroup.SECOND;
        GuideMgr.Instance.Show(group, new GuideStep(GuideModuleKeys.KnowledgeAndStarRoad, step, callback)
        {
            Target = mask,
            Message = msgTips,
            DialogPosition = new(0, -30, 0),
            DialogHeight = isExplanation ? 250 : 200,
            TypingInterval = step == 2 ? 0 : 0.03f,
            ShowsHead = step != 2,
            HandPosition = handpos,
            HidesHand = isExplanation,
        });
    }

    private static void ShowReturnDialog(ReturnPieceType type) =>
        UIManager.Instance.ShowUIWithInputData(GameState.CharactorReturnPieceDialog, UIGroup.SECOND, type);
}
