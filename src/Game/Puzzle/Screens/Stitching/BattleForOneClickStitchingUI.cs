/*
 * Offers a button that has a configured share of the level's pieces placed automatically. OnOpen
 * subscribes and makes the first offer; activation of the data module repeats the whole offer,
 * while a placed piece only rechecks whether the button may show. The click handler, which the
 * guide step also ends in, starts the placing and records the use. When the placing ends,
 * OnStitched gives the camera back and tells how many pieces left the tray. The isApply flag is
 * set by the click and not reset in this class, so one instance offers the button once.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>The free button that places a share of an ordinary level's pieces, once a level and only in its first half.</summary>
public sealed class BattleForOneClickStitchingUI : LevelScreenPart<BattlePanel>
{
    private const string GuideModule = "Guide_OneClickStitching";
    private const float OfferedBelow = 0.5f;
    private const float MessageSeconds = 2;
    private bool isApply;
    private int leftBefore;

    public SceneObject OneClickStitchingBt = null!;
    public Text DriftTxt = null!;

    private static OneClickStitchingDataModule Data => OneClickStitchingDataModule.Instance;

    /// <summary>
    /// Without a current table row the share is 0, so the texts still have a number to show.
    /// </summary>
    private static int Ratio => Data.GetCurrentTableData()?.StitchingRatio ?? 0;

    /// <summary>
    /// The pattern on the level data also fails for null, so a level without data does not count as
    /// ordinary.
    /// </summary>
    private static bool IsOrdinaryLevel =>
        Puzzle.CurrentLevel is not (PuzzleName.Windmill or PuzzleName.DutchCottage) && !Puzzle.Kind.IsBorrowed
        && !Puzzle.ShowsFinish()
        && PlayerDataManager.Instance.GetLevelDataById(Puzzle.CurrentLevel) is { KitIndex: 0 };

    public void OnOpen()
    {
        this.Listen(Data.Activated, Offer);
        this.Listen(Screen.PiecePlaced, CheckOneClickStitchingBt);
        this.Listen(Puzzle.OneClickStitchingEnded, OnStitched);
        Offer();
    }

    private void Offer()
    {
        OneClickStitchingBt.GetBelow<Text>(withInactive: true)!.Text = Texts.Get(TextId.StitchingShare, Ratio);
        CheckOneClickStitchingBt();
        CheckGuide();
    }

    /// <summary>
    /// The comparison is strict: at a progress of exactly 0.5 the button is already gone.
    /// </summary>
    private void CheckOneClickStitchingBt() => OneClickStitchingBt.SetActive(
        !isApply && IsOrdinaryLevel && Data.GetIsActive() && Screen.Tray.Progress < OfferedBelow);

    private void CheckGuide()
    {
        // Reads the button's state, so CheckOneClickStitchingBt has to run first, as it does in
        // Offer.
        if (!OneClickStitchingBt.ActiveSelf || Data.GetIsFinishedGuide() || GuideMgr.Instance.IsModuleFinishAll(GuideModule)) return;
        if (PlayerDataManager.Instance.GetFinishStatus(Puzzle.CurrentLevel)) return;
        var step = new GuideStep(GuideModule, 0, OnGuideTapped)
        {
            Target = OneClickStitchingBt,
            Message = Texts.Get(TextId.StitchingGuide, Ratio),
            ShowsHead = true,
            IsUnforced = true,
        };
        GuideMgr.Instance.Show(GameState.GuideForceOneClickStitchingPanel, UIGroup.FIRST, step);
    }

    private void OnGuideTapped()
    {
        UIManager.Instance.HideUI(GameState.GuideForceOneClickStitchingPanel);
        OnClickOneClickStitchingBtHandler();
    }

    private void OnClickOneClickStitchingBtHandler()
    {
        // The tray count has to be taken before StartByShare empties part of the tray: 40 before
        // and 28 afterwards are reported as 12 pieces.
        var ratio = Ratio;
        (isApply, leftBefore) = (true, Screen.Tray.Left);
        OneClickStitchingBt.SetActive(false);
        Screen.SetCameraControls(false);
        PlayerDataManager.Instance.SetUseOneClickStitchingByLevel((int)Puzzle.CurrentLevel, true);
        Puzzle.Auto.StartByShare(ratio, isAutoFinish: false);
        Data.AddUse();
        OstrelMgr.Instance.SendAfData("event_oneperhalf_click", "1");
    }

    private void OnStitched()
    {
        // Comes before the early return, so that a level finished by the placing also gets its
        // camera back and only misses the message.
        Screen.SetCameraControls(true);
        if (Screen.HasFinished) return;
        DriftTxt.Text = Texts.Get(TextId.StitchingDone, leftBefore - Screen.Tray.Left);
        DriftTxt.Owner.SetActive(true);
        PlaySound("stage");
        CallLater(HideMessage, MessageSeconds);
    }

    private void HideMessage() => DriftTxt.Owner.SetActive(false);
}
