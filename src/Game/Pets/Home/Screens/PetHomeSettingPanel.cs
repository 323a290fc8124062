/*
 * Lets the player decide by a switch whether the home can be visited. A change goes to the server,
 * and the reply handler sets the switch again from the manager's flag, so a refused change falls
 * back. Once visits are on, the player is offered the way to their own card.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Pets;

/// <summary>Whether visitors are led to the island, and the way to the player's own card.</summary>
public sealed class PetHomeSettingPanel : Component
{
    private bool isShowing;

    public Toggle FunctionSwitch = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    protected override void OnStart() => ShowFlag();

    private void OnGotoBtnCallBack()
    {
        UIManager.Instance.HideUI(GameState.PetHomeSettingPanel);
        UIManager.Instance.HideUI(GameState.PetHomeOperatorUI);
        OtherPlayerDataManager.Instance.JumpToMySelf();
    }

    /// <summary>The switch always shows what the server has confirmed.</summary>
    private void ShowFlag()
    {
        // Setting IsOn can call OnSwitched as a tap does; the flag makes that call return instead
        // of sending another request.
        isShowing = true;
        FunctionSwitch.IsOn = Home.GetPetHomeLookFlag() == 1;
        isShowing = false;
    }

    private void OnSwitched()
    {
        if (isShowing) return;

        Home.RequestPetHomeSetting(FunctionSwitch.IsOn ? 1 : 0, reply =>
        {
            if (IsDestroyed) return;

            ShowFlag();
            // The card is offered only when the confirmed value is 1; switching off succeeds
            // silently, and a refusal goes to Accept.
            if (reply.IsOk && reply.Data.lookHome == 1) OfferCard();
            else if (reply.IsRefused) PetUi.Accept(reply);
        });
    }

    private void OfferCard() => HomeUi.Ask(
        Texts.Get(TextId.VisitorsSeeHome), OnGotoBtnCallBack, yesText: Texts.Get(TextId.CitySetOff), noText: Texts.Get(TextId.Cancel));

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.PetHomeSettingPanel);
}
