/*
 * Shows a message with one or two buttons, filled in one of two ways. Init with DialogData writes
 * the caller's texts at once; Init with a CommonDialogEnum only keeps its arguments, and OnStart
 * looks up the preset and shows it. Both ways end in ShowBody, which fits the height to the text,
 * and in the emblem, which is chosen from that text. The button callbacks and the dialog type kept
 * here are used when the player answers.
 */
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
    public SceneObject CancelBtnObj = null!;
    public SceneObject Plate = null!;
    public Text TitleText = null!;
    public Text SubtitleText = null!;
    public Text BodyInfoText = null!;
    public Text YesText = null!;
    public Text CancelText = null!;
    public DialogEmblem Emblem = null!;
    public BackButton BackButtonBtn = null!;

    /// <summary>
    /// Also read when the player answers: in Retry_Window cancel acts as yes, and the types about
    /// network and video can raise WatchVideoShowState.
    /// </summary>
    private CommonDialogEnum DialogType = CommonDialogEnum.None;
    private string desStr = "";
    private int coinNum;

    /// <summary>Shows preset texts.</summary>
    /// <param name="iNum">What its row of a currency says.</param>
    /// <param name="descri">The text of <see cref="CommonDialogEnum.ErrorTips"/>, or the name of what is paid for.</param>
    public void Init(
        CommonDialogEnum commonDialogEnum,
        Action? sureBtnCallBack = null,
        Action? cancelBtnCallBack = null,
        int iNum = 0,
        string descri = "")
    {
        (DialogType, coinNum, desStr) = (commonDialogEnum, iNum, descri);
        (sureBtnCB, cancelBtnCB) = (sureBtnCallBack, cancelBtnCallBack);
    }

    /// <summary>Shows the caller's texts.</summary>
    public void Init(DialogData data)
    {
        DialogType = CommonDialogEnum.None;
        own = data;
        sureBtnCB = data.OnYes;
        cancelBtnCB = data.OnNo;

        YesBtnObj.SetActive(true);
        CancelBtnObj.SetActive(data.IsQuestion);
        YesText.Text = data.YesText != "" ? data.YesText : Say(TextId.DialogOk);
        CancelText.Text = data.NoText != "" ? data.NoText : Say(TextId.DialogCancel);

        // An empty title hides the whole plate, not just the label.
        Write(TitleText, data.Title, Plate);
        if (data.Title != "") Emblem.MoveAboveTitle();
        Write(SubtitleText, LanguageManager.WithLines(data.Subtitle), SubtitleText.Owner);
        SubtitleText.FontSize = data.SubtitleSize;

        BodyInfoText.Owner.SetActive(data.Body != "");
        BodyInfoText.SmallestSize = data.SmallestSize;
        BodyInfoText.LargestSize = data.LargestSize;
        BodyInfoText.LineSpacing = data.LineSpacing;
        // Must be set before ShowBody, which takes the current height as the least one.
        BodyInfoText.Rect!.Height = data.BodyHeight;
        var text = LanguageManager.WithLines(data.Body);
        ShowBody(text);
        // A dialog without a body picks its emblem by the subtitle.
        Emblem.Show(text != "" ? text : SubtitleText.Text, data.Picture);

        BackButtonBtn.Enabled = data.ClosesOnBack;
        // The lifted position is undone in TryAnswer, on the first answer.
        if (data.IsInFront) SetComdlgPanelPosZ();
    }

    /// <summary>Brings the dialog in front of the 3D models in the UI.</summary>
    public void SetComdlgPanelPosZ() => Owner.LocalPosition = new Vector3(0, 0, LiftedDepth);

    public void ReSetComdlgPanelPosZ() => Owner.LocalPosition = new Vector3(0, 0, UsualDepth);

    protected override void OnStart()
    {
        // Without a preset, the texts that Init wrote stay.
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
        BodyInfoText.Text = text;
        var rect = BodyInfoText.Rect!;
        // With a height of 300, a text that needs 420 gets 420 and one that needs 700 gets 560. A
        // height of 600 stays 600: the larger of the two limits is the upper one, because
        // Math.Clamp throws when the minimum exceeds the maximum.
        rect.Height = Math.Clamp(BodyInfoText.PreferredHeight, rect.Height, MathF.Max(rect.Height, HighestBody));
    }

    private void Show(DialogPreset preset)
    {
        // In a preset with a cost, descri names what is paid for and goes into the subtitle.
        if (preset.Cost != "")
        {
            ShowCost(preset.Cost);
            Write(SubtitleText, desStr, SubtitleText.Owner);
        }

        // A negative id stands for the text that the caller passed in descri.
        var body = preset.Body < 0 ? desStr : Say(preset.Body);
        ShowBody(body);
        Emblem.Show(body);
        YesText.Text = Say(preset.Yes);
        CancelText.Text = Say(preset.Cancel);
        // Only hides the button; a preset with cancel relies on the button being active already.
        if (!preset.HasCancel) CancelBtnObj.SetActive(false);
    }

    private void ShowCost(string row)
    {
        // The row is looked up by name, so each cost name in a preset needs an object of that name
        // in the layout.
        var cost = Find(row)!;
        cost.SetActive(true);
        // Tickets are written as a multiple, through Texts.Times; other costs are written as plain
        // amounts.
        var areTickets = DialogType == CommonDialogEnum.DailyGachaTicket;
        cost.GetBelow<Text>()!.Text = areTickets ? Texts.Times(coinNum) : Texts.Number(coinNum);
    }
}
