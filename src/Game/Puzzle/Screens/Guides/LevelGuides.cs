using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>Asks the tutorial for its guides and hints at the right moments of a level; the tutorial decides which are still due.</summary>
public sealed class LevelGuides : LevelScreenPart<BattlePanel>
{
    private const float IdleSeconds = 10;
    private const float GuideDelay = 0.1f;
    private const float DialogHeight = 200;
    private const int FewPieces = 4;
    private const int MostPicks = 4;

    // Under the header, where the smallest part of the model is.
    private static readonly Vector2 BubblePlace = new(0, 400);
    private GuideIdType dueGuide;
    private float tempGuideTime;
    private bool isGuideWaiting;
    private bool showsSwipe;
    private bool isGroupGuide;

    public SceneObject TipGuideObj = null!;
    public SceneObject UndoGuideObj = null!;
    public GuideHand Hand = null!;

    private static GuideHelper Tutorial => GuideHelper.Instance;

    private static bool AllowsHints => Tutorial.Hints.IsShowBattleGuide(Puzzle.CurrentLevel);

    private IReadOnlyList<PuzzleComponent> Groups => Screen.Tray.Groups;

    /// <summary>A guide or hint never opens over a dialog, into a drag, or while the player has no control.</summary>
    private bool MayInterrupt =>
        UIManager.Instance.GetCurrentState() == GameState.BattleUI && !Screen.HasFinished && !Screen.Held.IsBusy
        && !InputState.Current.IsHeld() && !Screen.Zoom.OnCameraPinMove && !Screen.Auto.IsAssembling && !Screen.Clock.IsVideoOpen;

    public void Init()
    {
        ReadDueGuide();
        this.Listen(Puzzle.Turning, OnPlayerActed);
        this.Listen(Puzzle.FinishChanged, OnPlayerActed);
    }

    public void OnPieceChecked()
    {
        OnPlayerActed();

        // The player builds on and takes nothing back.
        HideUndoTipGuide();
        if (Puzzle.Kind.IsGraded) return;
        Tutorial.Hints.ChangePieceCount = 0;
        if (dueGuide == GuideIdType.None || Puzzle.ShowsFinish()) return;
        isGuideWaiting = true;
    }

    /// <summary>The player is not idle, and needs no hand to show a swipe.</summary>
    public void OnPlayerActed()
    {
        tempGuideTime = 0;
        Screen.Ads.SetTipsNoOperateTime(0);
        if (showsSwipe) Hand.Hide();
        showsSwipe = false;
    }

    /// <summary>A player who puts pieces back again and again without placing one is told to try another.</summary>
    public void CountReturnedPiece()
    {
        if (!AllowsHints) return;
        if (++Tutorial.Hints.ChangePieceCount <= MostPicks) return;
        Tutorial.Hints.ChangePieceCount = 0;
        ShowHint(BattleInfoGuide.ChangePiece, TextId.HintChangePiece, null);
    }

    public void ShowUndoGuide() => ShowHint(BattleInfoGuide.UseUnDo, TextId.HintUndo, () => UndoGuideObj.SetActive(true));

    /// <summary>The steps of the guide to the groups choose groups, too, and are not over with the first.</summary>
    public void OnGroupChosen()
    {
        if (!isGroupGuide) Tutorial.MarkKnown(GuideIdType.SwitchGroup);
    }

    public void HideUseTipGuide()
    {
        tempGuideTime = 0;
        TipGuideObj.SetActive(false);
    }

    public void HideUndoTipGuide() => UndoGuideObj.SetActive(false);

    protected override void OnFrame()
    {
        if (Puzzle.Kind.IsGraded || !MayInterrupt) return;
        tempGuideTime += App.Current.Clock.FrameTime;
        if (isGuideWaiting && tempGuideTime >= GuideDelay) DelayShowGuide();
        else if (tempGuideTime >= IdleSeconds) OnTriggerGuide();
    }

    private static void ShowHint(int hint, int text, Action? onTapped)
    {
        if (AllowsHints)
            Tutorial.Hints.ShowBattleGuideInfo(UIGroup.FIRST, hint, onTapped, BubblePlace, Texts.Get(text), DialogHeight);
    }

    private void ReadDueGuide() => dueGuide = Tutorial.GetCanShowGuideTypeByScene(GuideAllScene.InLevel, false);

    private void OnTriggerGuide()
    {
        tempGuideTime = 0;
        if (Screen.Tray.Progress == 0 || Screen.Tray.Current is { PuzzleResult: true }) return;
        if (Screen.Tray.Current is { Left: > FewPieces }) ShowHint(BattleInfoGuide.ModelRotate, TextId.HintTurn, ShowModelRotateGuide);
        else ShowHint(BattleInfoGuide.UseTip, TextId.HintUseTip, () => TipGuideObj.SetActive(true));
    }

    private void ShowModelRotateGuide()
    {
        showsSwipe = true;
        Hand.ShowTurn(Screen.ModelArea, 1);
    }

    private void DelayShowGuide()
    {
        isGuideWaiting = false;
        ReadDueGuide();
        switch (dueGuide)
        {
            // On an empty table the player's only tip would show what the outline shows anyway.
            case GuideIdType.CorePlayTip when Screen.Tray.Progress > 0:
                ShowStep(0, Screen.TipBtn.Owner, TextId.GuideTip, Screen.TipBtnCallBack);
                break;
            case GuideIdType.CorePlayMap:
                ShowStep(0, Screen.DrawingBtn.Owner, TextId.GuideDrawing, Screen.OnClickDrawing);
                break;
            case GuideIdType.SwitchGroup:
                ShowStep(0, Screen.Tray.LabelContent, TextId.GuideGroups, OnGroupFirstGuideClick, isHideHand: true);
                break;
        }
    }

    private void OnGroupFirstGuideClick() =>
        ShowStep(1, Groups[^1].ComponentLabelBtn.Owner, TextId.GuideLastGroup, OnGroupSecondGuideClick);

    private void OnGroupSecondGuideClick()
    {
        Groups[^1].ComponentLabelBtn.Button.Click();
        ShowStep(2, Groups[0].ComponentLabelBtn.Owner, TextId.GuideGoBack, Groups[0].ComponentLabelBtn.Button.Click);
    }

    /// <summary>The step only points: the player builds on if that is more fun.</summary>
    private void ShowStep(int step, SceneObject target, int text, Action onTapped, bool isHideHand = false)
    {
        if (!target.IsActive) return;
        isGroupGuide = dueGuide == GuideIdType.SwitchGroup;
        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(dueGuide, step, Texts.Get(text), OnTapped) with
        {
            Target = target,
            DialogPosition = new(BubblePlace, 0),
            HidesHand = isHideHand,
            IsUnforced = true,
        });

        void OnTapped()
        {
            if (!IsDestroyed) onTapped();
        }
    }
}
