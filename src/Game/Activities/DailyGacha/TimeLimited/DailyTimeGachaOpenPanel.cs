/*
 * Asks the player to confirm one kit for the time-limited gacha and sends that pick to
 * DailyTimeGachaManager. Init keeps the offer handed over by DailyTimeGachaPickItem, the open
 * button requests the pick by the offer's id, and OnPicked either moves on to DailyTimeGachaPanel
 * or tells the player why it cannot. The reply and the toast's action can come after the panel is
 * gone, so both callbacks check IsDestroyed first.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Confirms the pick of a kit, which costs a time ticket.</summary>
public sealed class DailyTimeGachaOpenPanel : DataPanelBase
{
    private DailyTimeReOpenData? curData;

    public RewardPicture KitImg = null!;
    public RewardPicture RoleImg = null!;
    public Text InfoText = null!;
    public Text DaysText = null!;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        curData = data as DailyTimeReOpenData;
        // Data of another type leaves curData null, and the open button then sends nothing.
        if (curData is null) return;

        var character = CharacterDataManager.Instance.GetCharacterDataById(curData.charId);
        KitImg.ShowKit((Kit)curData.themeId);
        RoleImg.ShowFullBody(character);
        InfoText.Text = Texts.Get(TextId.TimedDrawPickQuestion, OfferUi.KitName((Kit)curData.themeId), character?.GetName() ?? "");
        DaysText.Text = Texts.Get(TextId.TimedDrawPickCost, curData.eventTime);
    }

    public override void Reset() => curData = null;

    private void OnOpenBtnCallBack()
    {
        if (curData is not null) DailyTimeGachaManager.Instance.RequestPick(curData.id, OnPicked);
    }

    private void OnPicked(NetReply reply)
    {
        if (IsDestroyed) return;

        // The turn error leads to the gacha screen just as a success does; the other failures
        // leave this panel open.
        if (reply.IsOk || reply.Code == NetWorkErrorCode.TIME_UP_ID_TURN_ERROR) OpenTimeGacha();
        else if (reply.Code == NetWorkErrorCode.TIME_UP_ID_TICKET_ERROR)
            Ui.ShowToast(GoodItemsManager.Instance.TooFew(GoodsType.DailyGachaTimeTicket), ShowWaysToTickets);
        else if (reply.Code == NetWorkErrorCode.TIME_UP_CLOSURE_ERROR) HomeUi.Toast(TextId.ActivityEnded);
        else ActivityDialogs.Accept(reply);
    }

    private void OpenTimeGacha()
    {
        HomeUi.Close(GameState.DailyTimeGachaOpenPanel);
        // The gacha takes the place of DailyGachaPanel if that is open, else of the pick panel. In
        // the first case the pick panel may still be open, hence the separate close at the end.
        var opener = Ui.IsOpenPanel(GameState.DailyGachaPanel) ? GameState.DailyGachaPanel : GameState.DailyTimeGachaPickPanel;
        Ui.Replace(opener, GameState.DailyTimeGachaPanel);
        HomeUi.Close(GameState.DailyTimeGachaPickPanel);
    }

    private void ShowWaysToTickets()
    {
        if (IsDestroyed) return;

        OnCloseBtnCallBack();
        TimeTicketHowToGetDialog.Show();
    }

    private void OnCloseBtnCallBack() => Ui.HideUI(GameState.DailyTimeGachaOpenPanel);
}
