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
    public void Init(DialogData data)
    {
        DialogType = CommonDialogEnum.None;
        own = data;
        sureBtnCB = data.OnYes;
        cancleBtnCB = data.OnNo;
        _isChangeZorder = data.IsInFront;

        YesBtnObj.SetActive(true);
        CancleBtnObj.SetActive(data.IsQuestion);
        yesText.Text = data.YesText != "" ? data.YesText : Say(TextId.DialogOk);
        cancleText.Text = data.NoText != "" ? data.NoText : Say(TextId.DialogCancel);

        Write(titleText, data.Title, Plate);
        if (data.Title != "") Emblem.MoveAboveTitle();
        Write(subtitleText, LanguageManager.WithLines(data.Subtitle), subtitleText.Owner);
        subtitleText.FontSize = data.SubtitleSize;

        bodyInfoText.Owner.SetActive(data.Body != "");
        bodyInfoText.SmallestSize = data.SmallestSize;
        bodyInfoText.LargestSize = data.LargestSize;
        bodyInfoText.LineSpacing = data.LineSpacing;
        bodyInfoText.Rect!.Height = data.BodyHeight;
        var text = LanguageManager.WithLines(data.Body);
        ShowBody(text);
        Emblem.Show(text != "" ? text : subtitleText.Text, data.Picture);

        BackButtonBtn.Enabled = data.ClosesOnBack;
        if (data.IsInFront) SetComdlgPanelPosZ();
    }

    /// <summary>Brings the dialog in front of the 3D models in the UI.</summary>
    public void SetComdlgPanelPosZ() => Owner.LocalPosition = new Vector3(0, 0, LiftedDepth);

    public void ReSetComdlgPanelPosZ() => Owner.LocalPosition = new Vector3(0, 0, UsualDepth);

    protected override void OnStart()
    {
        if (DialogPreset.Of(DialogType) is { } preset) Show(preset);
    }

    private static string Say(int text) => Texts.Get(text);

    private static void Write(Text label, string text, SceneObject shown)
    {
        label.Text = text;
        shown.SetActive(text != "");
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
