using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>The jigsaws: pictures of models, cut into thirty pieces. Starts them, and keeps what the player has done with each.</summary>
public sealed class JigsawPuzzleManager : InnerSingleton<JigsawPuzzleManager>
{
    /// <summary>The diamonds for which a jigsaw solves itself.</summary>
    public const int SkipLevelNeedCrystal = 15;

    private readonly Dictionary<JigsawPuzzleEnumName, JigsawRecord> records = [];
    private readonly JigsawLoading loading = new();

    /// <summary>The screen of a jigsaw has opened; the state is that of the screen from which it was started.</summary>
    public Signal<GameState, JigsawPuzzleEnumName> Entering { get; } = new();

    /// <summary>A jigsaw was solved.</summary>
    public Signal<int> Solved { get; } = new();

    /// <summary>The jigsaws of each model.</summary>
    public Dictionary<PuzzleName, List<JigsawPuzzleEnumName>> PuzzleLevelID_Map => field ??= Rows.GetAllBeans()
        .GroupBy(row => (PuzzleName)row.LevelId, row => (JigsawPuzzleEnumName)row.Id)
        .ToDictionary(model => model.Key, model => model.ToList());

    /// <summary>The solved jigsaws of the present account.</summary>
    public int FinishCount => Rows.GetAllBeans().Count(row => CheckFinishStateAlready((JigsawPuzzleEnumName)row.Id));

    /// <summary>None between two jigsaws.</summary>
    public JigsawPuzzleEnumName CurrentJigsawLevel { get; private set; }

    /// <summary>The screen from which the present jigsaw was started.</summary>
    public GameState EnterUIFrom { get; private set; }

    public bool CurrentLevelCanRotation { get; private set; } = true;

    /// <summary>How many pieces of the present jigsaw are dealt turned.</summary>
    public int CurrentSpecialRotationCount { get; private set; } = JigsawSize.Pieces;

    /// <summary>The pictures of the present jigsaw's pieces by their names.</summary>
    internal IReadOnlyDictionary<string, Sprite> Pictures => loading.Pictures;

    private static LevelJigsawConfig_LevelConfigModel Rows => LocalModelManager.Instance.LevelJigsawConfig_LevelConfig;

    /// <summary>Opens a jigsaw as it was left; its pictures are downloaded first if need be.</summary>
    /// <param name="level">None for the one that was started last.</param>
    /// <param name="currentUI">The screen that starts it; <see cref="GameState.NONE"/> for none that the player returns to.</param>
    /// <param name="currentLevelCanRotation">False for pieces that can't be turned.</param>
    /// <param name="rotationCount">How many pieces are dealt turned; 30 for all.</param>
    public void StartLevel(JigsawPuzzleEnumName level, GameState currentUI, bool currentLevelCanRotation, int rotationCount)
    {
        if (level != JigsawPuzzleEnumName.None)
        {
            // A start whose download was given up has left its settings.
            Forget();
            CurrentJigsawLevel = level;
        }

        if (currentUI != GameState.NONE) EnterUIFrom = currentUI;
        if (!currentLevelCanRotation) this.CurrentLevelCanRotation = false;
        if (rotationCount != JigsawSize.Pieces) CurrentSpecialRotationCount = Math.Min(rotationCount, JigsawSize.Pieces);
        if (GetLevelConfigData(CurrentJigsawLevel) is null)
        {
            Refuse();
            return;
        }

        if (!CheckFirstEntry(CurrentJigsawLevel)) ReportFirstEntry();
        RecordOf(CurrentJigsawLevel).WasEntered.Value = true;
        if (AssetProvider.IsLevelJigsawDownLoaded(CurrentJigsawLevel)) loading.Start(CurrentJigsawLevel, Open, Refuse);
        else AssetProvider.DownloadJigsawLevel(CurrentJigsawLevel, () => StartLevel(default, GameState.NONE, true, JigsawSize.Pieces));
    }

    /// <summary>True when the jigsaw has been opened before.</summary>
    public bool CheckFirstEntry(JigsawPuzzleEnumName level) => RecordOf(level).WasEntered.Value;

    /// <summary>True while the jigsaw is solved.</summary>
    public bool CheckFinishState(JigsawPuzzleEnumName level) => RecordOf(level).IsFinished.Value;

    /// <summary>True when the jigsaw has ever been solved.</summary>
    public bool CheckFinishStateAlready(JigsawPuzzleEnumName level) => RecordOf(level).WasFinished.Value;

    /// <summary>How many bundles of pieces a jigsaw has.</summary>
    public int GetTextureNum(JigsawPuzzleEnumName level) => GetLevelConfigData(level)?.TextureNum ?? 0;

    public LevelJigsawConfig_LevelConfig? GetLevelConfigData(JigsawPuzzleEnumName level) => Rows.GetBeanById((int)level);

    /// <summary>The model that a jigsaw shows.</summary>
    public PuzzleName GetLevelId(JigsawPuzzleEnumName level) => (PuzzleName)(GetLevelConfigData(level)?.LevelId ?? 0);

    /// <summary>All jigsaws of the model that this one shows.</summary>
    public IReadOnlyList<JigsawPuzzleEnumName> GetEnumNameByLevelId(JigsawPuzzleEnumName level) =>
        PuzzleLevelID_Map.GetValueOrDefault(GetLevelId(level)) ?? [];

    /// <summary>The activity that holds a jigsaw, or none.</summary>
    internal static IJigsawEvent? EventOf(JigsawPuzzleEnumName level) =>
        ActivityManagers.All<IJigsawEvent>().Find(activity => activity.HoldsJigsaw(level));

    internal JigsawRecord RecordOf(JigsawPuzzleEnumName level)
    {
        if (!records.TryGetValue(level, out var record)) records[level] = record = new JigsawRecord(level);
        return record;
    }

    internal void Enter() => Entering.Raise(EnterUIFrom, CurrentJigsawLevel);

    /// <summary>Keeps the board as it is now, also if the game is killed.</summary>
    internal void SetCurrentLevelProgress(JigsawBoard board)
    {
        RecordOf(CurrentJigsawLevel).Save(board);
        App.Current.Get<Settings>().SaveAgainstKill();
    }

    /// <summary>Marks the present jigsaw as solved; true when it was not.</summary>
    internal bool SetLevelFinish()
    {
        var record = RecordOf(CurrentJigsawLevel);
        var isNew = !record.IsFinished.Value;
        record.IsFinished.Value = record.WasFinished.Value = true;
        record.ClearBoard();
        if (isNew) Solved.Raise((int)CurrentJigsawLevel);
        return isNew;
    }

    internal void ExitLevel()
    {
        loading.Release();
        Forget();
    }

    private static void ReportFirstEntry()
    {
        OstrelMgr.Instance.SendAfData("event_jigsaw_enter", "1");
        OstrelMgr.Instance.SendAfData("af_activity_enter", "1");
        DailyTaskDataModule.Instance.Count(DailyTaskType.GoOnActivity, DailyTaskActivityType.ClimbTowerLostPiecesActivity);
    }

    private static void Open() => UIManager.Instance.GoTo(() =>
    {
        OverallActivityManager.Instance.ExitOverallActivityPanel();
        HomeUi.Close(GameState.MainUI, GameState.MyWorld);
        PlayerWorldManager.Instance.HidePlayerWorld();
        UIManager.Instance.ShowUI(GameState.JigsawPuzzlePanel);
    });

    private void Forget()
    {
        (CurrentJigsawLevel, EnterUIFrom) = (JigsawPuzzleEnumName.None, GameState.NONE);
        (CurrentLevelCanRotation, CurrentSpecialRotationCount) = (true, JigsawSize.Pieces);
    }

    private void Refuse()
    {
        ExitLevel();
        HomeUi.Tell(Texts.Get(TextId.JigsawMissing), Texts.Get(TextId.KitGotIt));
    }
}
