using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>The general-purpose dialog, with preset texts or the caller's own.</summary>
public sealed partial class CommonDialog : Component
{
    private const float LiftedDepth = -850;
    private const float UsualDepth = -500;

    // Still longer texts are written smaller.
    private const float HighestBody = 560;

    public SceneObject YesBtnObj = null!;
    public SceneObject CancleBtnObj = null!;
    public SceneObject Plate = null!;
    public Text titleText = null!;
    public Text subtitleText = null!;
    public Text bodyInfoText = null!;
    public Text yesText = null!;
    public Text cancleText = null!;
    public DialogEmblem Emblem = null!;
    public BackButton BackButtonBtn = null!;

    private CommonDialogEnum DialogType = CommonDialogEnum.None;
    private string desStr = "";
    private int coinNum;

    /// <summary>Shows preset texts.</summary>
    /// <param name="iNum">What its row of a currency says.</param>
    /// <param name="descri">The text of <see cref="CommonDialogEnum.ErrorTips"/>.</param>
    public void Init(
        CommonDialogEnum commonDialogEnum,
        Action? sureBtnCallBack = null,
        Action? cancleBtnCallBack = null,
        bool isChangeZorder = false,
        int iNum = 0,
        string descri = "")
    {
        (DialogType, coinNum, desStr) = (commonDialogEnum, iNum, descri);
        (sureBtnCB, cancleBtnCB, _isChangeZorder) = (sureBtnCallBack, cancleBtnCallBack, isChangeZorder);
        if (isChangeZorder) SetComdlgPanelPosZ();
    }

    /// <summary>Shows the caller's texts.</summary>
    public void Init(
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
        bool IsReplacenewLine = false,
        float bodyInfoTextHeight = 80,
        int bodyInfooTextMaxSize = 32,
        int bodyInfooTextMixSize = 16,
        float lineSpacing = 1,
        Alignment bodyInfoTextAlignment = Alignment.Centre,
        Action<object?>? onClickYesByPassthroughParameters = null,
        Action<object?>? onClickNoByPassthroughParameters = null,
        object? yesPassthroughParameters = null,
        object? noPassthroughParameters = null,
        bool backBtnEnanble = true,
        bool isChangeZorder = false,
        bool isDelayClose = false)
    {
        (DialogType, _currentCommonDialogEnumType) = (CommonDialogEnum.None, commonDialogEnumType);
        (_isChangeZorder, _isDelayClose) = (isChangeZorder, isDelayClose);
        sureBtnCB = onClickYes + With(onClickYesByPassthroughParameters, yesPassthroughParameters);
        cancleBtnCB = onClickNo;
        afterNo = With(onClickNoByPassthroughParameters, noPassthroughParameters);

        ShowButtons(yesText, cancleText);
        Write(titleText, title, Plate);
        if (title != "") Emblem.MoveAboveTitle();
        Write(subtitleText, IsReplacenewLine ? LanguageManager.WithLines(subtitle) : subtitle, subtitleText.Owner);
        subtitleText.FontSize = subtitleFontSize;

        var body = this.bodyInfoText;
        body.Owner.SetActive(!hideBodyText);
        (body.SmallestSize, body.LargestSize, body.LineSpacing, body.Alignment) =
            (bodyInfooTextMixSize, bodyInfooTextMaxSize, lineSpacing, bodyInfoTextAlignment);
        body.Rect!.Height = bodyInfoTextHeight;
        var text = IsReplacenewLine ? LanguageManager.WithLines(bodyInfoText) : bodyInfoText;
        ShowBody(text);
        Emblem.Show(hideBodyText ? subtitleText.Text : text, headSprite);

        BackButtonBtn.Enabled = backBtnEnanble;
        if (isChangeZorder) SetComdlgPanelPosZ();
    }

    /// <summary>Brings the dialog in front of the 3D models in the UI.</summary>
    public void SetComdlgPanelPosZ() => Owner.LocalPosition = new Vector3(0, 0, LiftedDepth);

    public void ReSetComdlgPanelPosZ() => Owner.LocalPosition = new Vector3(0, 0, UsualDepth);

    protected override void OnStart()
    {
        if (DialogPreset.Of(DialogType) is { } preset) Show(preset);
    }

    private static string Say(int text) => Texts.Get(text);

    private static Action? With(Action<object?>? callback, object? data) => callback is null ? null : () => callback(data);

    private static void Write(Text label, string text, SceneObject shown)
    {
        label.Text = text;
        shown.SetActive(text != "");
    }

    private void ShowButtons(string yes, string cancel)
    {
        yesText.Text = yes != "" ? yes : Say(TextId.DialogOk);
        cancleText.Text = cancel != "" ? cancel : Say(TextId.DialogCancel);
        if (_currentCommonDialogEnumType == CommonDialogEnumType.None) return;
        YesBtnObj.SetActive(true);
        CancleBtnObj.SetActive(_currentCommonDialogEnumType == CommonDialogEnumType.YesAndNo);
    }

    /// <summary>A text that is longer than its room, as many are in some languages, gets more.</summary>
    private void ShowBody(string text)
    {
        bodyInfoText.Text = text;
        var rect = bodyInfoText.Rect!;
        rect.Height = Math.Clamp(bodyInfoText.PreferredHeight, rect.Height, MathF.Max(rect.Height, HighestBody));
    }

    private void Show(DialogPreset preset)
    {
        if (preset.Cost != "") ShowCost(preset.Cost);
        var body = preset.Body < 0 ? desStr : Say(preset.Body);
        ShowBody(body);
        Emblem.Show(body);
        yesText.Text = Say(preset.Yes);
        cancleText.Text = Say(preset.Cancel);
        if (!preset.HasCancel) CancleBtnObj.SetActive(false);
    }

    private void ShowCost(string row)
    {
        var cost = Find(row)!;
        cost.SetActive(true);
        var areTickets = DialogType == CommonDialogEnum.DailyGachaTicket;
        cost.GetBelow<Text>()!.Text = areTickets ? Texts.Times(coinNum) : Texts.Number(coinNum);
    }
}
