/*
 * Runs the paid prop that finishes a level by itself. A click leads to the shop dialog when none
 * is owned, to the question panel of the play mode if it has one, and otherwise to a yes/no dialog
 * whose yes goes through Pay to Assemble. Assemble locks camera and touches and hands over to
 * Puzzle.Auto, whose AutoFinishEnded signal unlocks them again. Init must run first, since it
 * connects that signal and the badge.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>The prop that assembles the whole model.</summary>
public sealed class AutoFinishButton : LevelScreenPart<BattlePanel>
{
    private const int UsedReport = 2;

    public SceneObject AutoFinishBtnObj = null!;

    /// <summary>Keeps the button's place until the tower has introduced it.</summary>
    public SceneObject AutoFinishBtnPosObj = null!;
    public CountBadge AutoFinishImgObj = null!;
    public SceneObject AutoFinishMask = null!;

    /// <summary>
    /// Set from the yes until the payment has answered; a second click, a replay and the exit are
    /// refused meanwhile.
    /// </summary>
    public bool IsPaying { get; private set; }

    internal static int Owned => PlayerDataManager.Instance.GetGoods(GoodsType.AutoFinishLevel);

    private static GameState Question => Puzzle.Kind.AutoFinishQuestion;

    public void Init()
    {
        // On a finished level nothing is connected, and the button stays as it was.
        if (Puzzle.ShowsFinish()) return;
        this.Listen(Puzzle.AutoFinishEnded, () => SetAssembling(false));
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => RefreshAutoFinishNumImgStatus());
        this.Listen(PayMgr.Instance.PurchaseSucceeded, OnPurchaseSucceeded);
        RefreshAutoFinishNumImgStatus();
        if (!Puzzle.Kind.IsBorrowed && PlayerDataManager.Instance.IsCityUnlocked(City.Swiss))
        {
            AutoFinishBtnObj.SetActive(true);
            AutoFinishGuidePanel.ShowOnce();
        }
    }

    /// <summary>Shows the button, or until it is introduced only its place.</summary>
    public void Offer(bool isIntroduced)
    {
        AutoFinishBtnPosObj.SetActive(!isIntroduced);
        AutoFinishBtnObj.SetActive(isIntroduced);
    }

    public void RefreshAutoFinishNumImgStatus() => AutoFinishImgObj.Show(Owned);

    public void AutoFinishBtnClick()
    {
        if (IsPaying || Screen.HasFinished) return;
        // Only modes with their own question stop the clock here; OnPurchaseSucceeded starts it
        // again under the same condition.
        if (Question != GameState.NONE) Screen.SetClockRunning(false);
        if (Owned < 1) UIManager.Instance.ShowUI(GameState.BuyAutoFinishDialog, UIGroup.SECOND);
        else if (Question != GameState.NONE) UIManager.Instance.ShowUI(Question, UIGroup.SECOND);
        else ShowAutoFinishPropDialog();
    }

    /// <summary>Assembles the model; the prop is paid for.</summary>
    public void Assemble()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.auto_num, UsedReport, 1);
        SetAssembling(true);
        Puzzle.Auto.FinishLevel();
    }

    private void ShowAutoFinishPropDialog() => UIManager.Instance.ShowDialog(new(Texts.Get(TextId.UseAutoFinishQuestion))
    {
        IsQuestion = true,
        OnYes = Pay,
        BodyHeight = 150,
    });

    private void Pay()
    {
        if (IsDestroyed) return;
        // Set before the call, so that an answer that came at once would still clear it.
        IsPaying = true;
        PropPayment.Pay(this, GoodsType.AutoFinishLevel, 1, 0, isPaid =>
        {
            IsPaying = false;
            RefreshAutoFinishNumImgStatus();
            // The last piece may have been placed while the payment ran, so HasFinished is asked
            // again.
            if (isPaid && !Screen.HasFinished) Assemble();
        });
    }

    private void SetAssembling(bool isAssembling)
    {
        Screen.SetCameraControls(!isAssembling);
        AutoFinishMask.SetActive(isAssembling);
    }

    private void OnPurchaseSucceeded(string product)
    {
        if (product is not (ProductOrderID.AutoFinishLevelProps0 or ProductOrderID.AutoFinishLevelProps1)) return;
        RefreshAutoFinishNumImgStatus();
        if (Question != GameState.NONE) Screen.SetClockRunning(true);
    }
}
