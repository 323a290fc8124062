using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ui;

/// <summary>Shows how far a download is: that of a level, which begins afterwards, or that of a list of bundles.</summary>
public sealed class DownloadButtonPanel : Component
{
    // What arrives sooner needs no panel.
    private const float SecondsBeforeShown = 0.5f;
    private const float AlmostFull = 0.99f;

    public Text PercentText = null!;
    public Image Fill = null!;
    public SceneObject RetryBtn = null!;

    /// <summary>Lets the player ask for the files again while it waits.</summary>
    public bool ShowRetryBtn;

    private readonly List<string> downLoadList = [];
    private PuzzleName puzzleName = PuzzleName.None;
    private PlayOptions? options;
    private Action? CallBack;

    /// <summary>Loads a level and starts it.</summary>
    /// <param name="isShowRetry">Whether there is a button to try again is settled by the template.</param>
    public void Init(PuzzleName puzzle, bool isShowRetry = false, PlayOptions? play = null)
    {
        (puzzleName, options) = (puzzle, play);
        SetProgress(0, puzzle);
    }

    /// <summary>Loads bundles, and calls back when all are there.</summary>
    public void InitDownLoadInfo(List<string> downList, Action? callBack = null)
    {
        downLoadList.Clear();
        downLoadList.AddRange(downList);
        CallBack = callBack;
    }

    public void StartDownLoad()
    {
        if (puzzleName == PuzzleName.None) LoadList();
        else if (!AssetProvider.Instance.DownLoadLevel(puzzleName)) DownLoadSuccessFinish(puzzleName);
    }

    public void CancelDownload()
    {
        Close();
        AssetProvider.DownloadCancelled.Raise();
    }

    protected override void OnCreated()
    {
        RetryBtn.SetActive(ShowRetryBtn);
        AssetProvider.DownloadProgressed.Add(SetProgress);
        AssetProvider.DownloadFinished.Add(DownLoadSuccessFinish);
        AssetProvider.DownloadFailed.Add(DownLoadFailFinish);
        Owner.GetOrAdd<PanelGroup>().Alpha = 0;
        CallLater(Appear, SecondsBeforeShown);
    }

    protected override void OnStart() => StartDownLoad();

    protected override void OnDestroyed() => StopListening();

    private void Appear() => Owner.Get<PanelGroup>()!.Alpha = 1;

    /// <summary>Files that arrive in the same frame must not start the level again.</summary>
    private void Close()
    {
        StopListening();
        UIManager.Instance.HideUI(GameState.DownLoadPanel);
    }

    private void StopListening()
    {
        AssetProvider.DownloadProgressed.Remove(SetProgress);
        AssetProvider.DownloadFinished.Remove(DownLoadSuccessFinish);
        AssetProvider.DownloadFailed.Remove(DownLoadFailFinish);
    }

    private void LoadList()
    {
        var missing = downLoadList.FindAll(bundle => !AssetProvider.IsLevelDownloaded(bundle));
        foreach (var bundle in missing) AssetProvider.Instance.DownloadBundle(bundle);
        if (missing.Count > 0) return;
        Close();
        CallBack?.Invoke();
    }

    private void SetProgress(float progress, PuzzleName puzzle)
    {
        if (puzzle != puzzleName) return;

        var part = Math.Clamp(progress, 0, 1);
        if (puzzleName == PuzzleName.None) part = PartOfList(part);
        Fill.FillAmount = part >= 1 ? AlmostFull : part;
        PercentText.Text = part >= 1
            ? Texts.Get(TextId.Unpacking)
            : Texts.Percent(part * 100, "0");
    }

    /// <summary>Every bundle counts the same; the one that is loading counts in part.</summary>
    private float PartOfList(float part) =>
        downLoadList.Count == 0 ? 0 : (part + downLoadList.Count(AssetProvider.IsLevelDownloaded)) / downLoadList.Count;

    private void DownLoadSuccessFinish(PuzzleName puzzle)
    {
        if (puzzle == PuzzleName.None)
        {
            StartDownLoad();
            return;
        }

        if (puzzle != puzzleName) return;
        Close();
        if (AssetProvider.Instance.IsNotEnterLevel) return;
        PuzzleManager.Instance.StartPuzzle(puzzleName, options);
        TowerEntry.Report(options?.Kind);
    }

    private void DownLoadFailFinish(PuzzleName puzzle)
    {
        if (puzzle != puzzleName) return;
        Close();

        // A combo run asks whether to go on by itself.
        if (options is not { Kind.IsPartOfRun: true })
            UIManager.Instance.ShowDialog(new(AssetProvider.DescribeFailure()));
    }
}
