using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The boarding pass of the next city. It unlocks the city first or, when that is done already, only celebrates.</summary>
public sealed class CityUnlockDialog : Component
{
    private const string ShownCityKey = "hadShownUnlockUiCityIdKey";
    private const float EffectTime = 2;

    public Text yesText = null!;
    public Text cancleText = null!;
    public Text bodyInfoText = null!;
    public Text subtitleText = null!;
    public Text titleText = null!;
    public Image headImage = null!;
    public Image cityPicture = null!;
    public SceneObject Buttons = null!;
    public SceneObject CancleBtnObj = null!;
    public SceneObject EffectObject = null!;
    public SceneObject UIEffectObject = null!;
    public float hideTime = 0.5f;

    private City _city;
    private bool _isSendUnlockRequest;
    private Action? sureBtnCB;
    private Action? cancleBtnCB;

    /// <summary>Without a title or head picture the dialog shows the city's name and stamp.</summary>
    public void Init(
        int cityId,
        bool isSendUnlockRequest,
        CommonDialogEnumType commonDialogEnumType,
        string yesText = "",
        string cancleText = "",
        string bodyInfoText = "",
        Action? onClickYes = null,
        Action? onClickNo = null,
        string subtitle = "",
        int subtitleFontSize = 20,
        string title = "",
        Sprite? headSprite = null,
        bool hideBodyText = false,
        bool IsReplacenewLine = false)
    {
        string Lines(string text) => IsReplacenewLine ? text.Replace("\\n", "\n", StringComparison.Ordinal) : text;

        (_city, _isSendUnlockRequest, sureBtnCB, cancleBtnCB) = ((City)cityId, isSendUnlockRequest, onClickYes, onClickNo);
        UserDataManager.Instance.SetInt(ShownCityKey, cityId, KeyStore.Account);
        this.yesText.Text = yesText == "" ? Texts.Get(TextId.DialogOk) : yesText;
        this.cancleText.Text = cancleText == "" ? Texts.Get(TextId.DialogCancel) : cancleText;
        this.bodyInfoText.Text = Lines(bodyInfoText);
        this.bodyInfoText.Owner.SetActive(!hideBodyText);
        (subtitleText.Text, subtitleText.FontSize) = (Lines(subtitle), subtitleFontSize);
        subtitleText.Owner.SetActive(subtitle != "");
        titleText.Text = title == "" ? CityLook.NameOf(_city) : title;
        headImage.Sprite = headSprite ?? CityLook.StampOf(_city);
        cityPicture.Sprite = CityLook.HeaderOf(_city) ?? cityPicture.Sprite;
        CancleBtnObj.SetActive(commonDialogEnumType != CommonDialogEnumType.OnlyYes);
        HomeUi.PlaySound("reward");
    }

    public void OnClickSureBtnCallBack()
    {
        if (_isSendUnlockRequest) Get<CityUnlockRequest>()!.Send(_city, HandleSuccessUnlockCloseLogic);
        else HandleSuccessUnlockCloseLogic();
    }

    public void OnClickCancleBtnCallBack()
    {
        UIManager.Instance.HideUI(GameState.CommonDialogUnlockLevel);
        cancleBtnCB?.Invoke();
    }

    private void HandleSuccessUnlockCloseLogic()
    {
        if (EffectObject.ActiveSelf) return;
        sureBtnCB?.Invoke();
        Buttons.SetActive(false);
        EffectObject.SetActive(true);
        UIEffectObject.SetActive(false);
        HomeUi.PlaySound("stamp");
        HomeUi.PlaySound("cheer");
        StartRoutine(CloseAfterEffect());
    }

    private IEnumerator CloseAfterEffect()
    {
        yield return Wait.Seconds(EffectTime);
        Animate.Fade(Get<PanelGroup>()!, 0, hideTime);
        yield return Wait.Seconds(hideTime);
        FirstWorldLocks.Refresh();
        PlayerDataManager.Instance.NextCityOpened.Raise();
        if (!UIManager.Instance.IsOpenPanel(GameState.MainUI)) PlayerDataManager.Instance.RefreshLevelLockState.Raise();
        UIManager.Instance.HideUI(GameState.CommonDialogUnlockLevel);
    }
}
