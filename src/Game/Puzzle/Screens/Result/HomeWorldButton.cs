/*
 * A click first clears the room shown as home page, if there is one, and waits for the server's
 * reply; then the model is set and the player is asked whether to go there. Going there settles
 * the owed coins through the result screen above before GoHome leaves the level.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>Puts the finished model on the player's home page, and offers to go there.</summary>
public sealed class HomeWorldButton : Component
{
    private const string IntroducedKey = "QP_MyWorldTutorialGoToSetModeRecord";

    /// <summary>
    /// True from the request to its reply, so further clicks send no second request.
    /// </summary>
    private bool isClearingRoom;

    private static SmallHouseManager Houses => SmallHouseManager.Instance;

    private IResultScreen Panel => Owner.GetAbove<IResultScreen>(withInactive: true)!;

    public static void MarkIntroduced() => UserDataManager.Instance.SetBoolean(IntroducedKey, true, KeyStore.Account);

    public void Refresh() => Owner.SetActive(GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.PersonalSetting));

    /// <summary>A room that is the home page now has to be cleared on the server first.</summary>
    public void OnClickSetMainPage()
    {
        if (Houses.ShownRoomId == 0) ShowSetMainPageDialog();
        else ClearHomeRoom();
    }

    private static void Ask(int question, int yes, Action onYes) => UIManager.Instance.ShowDialog(new(Texts.Get(question))
    {
        IsQuestion = true,
        YesText = Texts.Get(yes),
        NoText = Texts.Get(TextId.Cancel),
        OnYes = onYes,
    });

    private void ClearHomeRoom()
    {
        if (isClearingRoom) return;

        isClearingRoom = true;
        Houses.RequestSmallHousePersonSetData(isShown: false, OnRoomCleared);
    }

    private void OnRoomCleared(NetReply reply)
    {
        // Reset before anything else, so that Retry in the dialog can send the request again.
        isClearingRoom = false;
        // The reply may come after the player has left the screen, where a dialog would be out of
        // place.
        if (IsDestroyed || !Owner.IsActive) return;
        if (reply.IsOk) ShowSetMainPageDialog();
        else if (reply.IsRefused) Ask(TextId.NoConnection, TextId.Retry, ClearHomeRoom);
    }

    private void ShowSetMainPageDialog()
    {
        // The model is set before the question is asked, so Cancel only declines the trip and does
        // not undo the choice.
        PlayerWorldManager.Instance.SetCurrentPlayerWorldName(Panel.Level.ToString());
        MarkIntroduced();
        // GoHome is handed over as the next step, so that leaving does not skip coins still owed.
        Ask(TextId.ResultHomeIsSet, TextId.CitySetOff, () => Panel.PayOwed(GoHome));
    }

    private void GoHome()
    {
        // The player comes to see the model, which a pop-up would cover.
        PopupWindowManager.Instance.SetQuietOnce(GameState.MyWorld, true);
        UIManager.Instance.MainPage = GameState.MyWorld;
        // The destination is handed over before ExitBattling starts the exit.
        PuzzleManager.Instance.LeadTo(() => UIManager.Instance.ShowUI(GameState.MyWorld));
        // An interstitial is asked for only if the cloud setting turns it on; the default is none.
        Panel.ExitBattling(CloudMgr.Instance.GetBoolValue("IsShowInterstitialOnGoToMyWorld", false));
        var player = PlayerDataManager.Instance;
        LevelSounds.Manager.OrNone()?.PlaySoundBg(player.GetCurrentMusicPath(player.CityGetLastUnlockCity()));
    }
}
