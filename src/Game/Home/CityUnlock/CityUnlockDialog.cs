/*
 * Plays the celebration of a city, after a server request if one is still needed. Init must come
 * first, since the action it stores selects the mode: with an action, the yes button sends the
 * request and celebrates on success; without one, it celebrates at once. Both ways meet in
 * HandleSuccessUnlockCloseLogic, whose routine ends by telling the other screens and hiding the
 * dialog.
 */
using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The boarding pass of the next city. It unlocks the city first or, when that is done already, only celebrates.</summary>
public sealed class CityUnlockDialog : Component
{
    private const string ShownCityKey = "hadShownUnlockUiCityIdKey";
    private const float EffectTime = 2;

    public Text YesText = null!;
    public Text CancelText = null!;
    public Text BodyInfoText = null!;
    public Text TitleText = null!;
    public Image HeadImage = null!;
    public Image CityPicture = null!;
    public SceneObject Buttons = null!;
    public SceneObject CancelBtnObj = null!;
    public SceneObject EffectObject = null!;
    public SceneObject UIEffectObject = null!;
    public float HideTime = 0.5f;

    private City city;
    private Action? unlock;

    /// <summary>Shows a city that can be unlocked, or without <paramref name="unlock"/> one that was.</summary>
    public void Init(City city, Action? unlock)
    {
        this.city = city;
        this.unlock = unlock;
        // Stored as soon as the dialog is filled, so a cancelled offer counts as shown too.
        UserDataManager.Instance.SetInt(ShownCityKey, (int)city, KeyStore.Account);
        TitleText.Text = CityLook.NameOf(city);
        BodyInfoText.Text = LanguageManager.WithLines(Texts.Get(unlock is null ? TextId.CityOpened : TextId.CityReady, TitleText.Text));
        YesText.Text = Texts.Get(TextId.CitySetOff);
        CancelText.Text = Texts.Get(TextId.DialogCancel);
        HeadImage.Sprite = CityLook.StampOf(city);
        CityPicture.Sprite = CityLook.HeaderOf(city) ?? CityPicture.Sprite;
        CancelBtnObj.SetActive(unlock is not null);
        HomeUi.PlaySound("reward");
    }

    public void OnClickSureBtnCallBack()
    {
        if (unlock is null) HandleSuccessUnlockCloseLogic();
        else Get<CityUnlockRequest>()!.Send(city, HandleSuccessUnlockCloseLogic);
    }

    public void OnClickCancelBtnCallBack() => UIManager.Instance.HideUI(GameState.CommonDialogUnlockLevel);

    private void HandleSuccessUnlockCloseLogic()
    {
        // The active effect marks a celebration under way; without this check a second call would
        // run the unlock action and the closing routine twice.
        if (EffectObject.ActiveSelf) return;
        unlock?.Invoke();
        Buttons.SetActive(false);
        EffectObject.SetActive(true);
        UIEffectObject.SetActive(false);
        HomeUi.PlaySound("stamp");
        HomeUi.PlaySound("cheer");
        StartRoutine(CloseAfterEffect());
    }

    /// <summary>
    /// With the default HideTime this takes 2.5 seconds: 2 for the effect, 0.5 for the fade. The
    /// locks are refreshed before the signals are raised, so that listeners read the new state.
    /// </summary>
    private IEnumerator CloseAfterEffect()
    {
        yield return Wait.Seconds(EffectTime);
        Animate.Fade(Get<PanelGroup>()!, 0, HideTime);
        yield return Wait.Seconds(HideTime);
        FirstWorldLocks.Refresh();
        PlayerDataManager.Instance.NextCityOpened.Raise();
        if (!UIManager.Instance.IsOpenPanel(GameState.MainUI)) PlayerDataManager.Instance.LevelLocksChanged.Raise();
        UIManager.Instance.HideUI(GameState.CommonDialogUnlockLevel);
    }
}
