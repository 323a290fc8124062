using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Progress;

/// <summary>Which functions of the game the player has unlocked, and which guide is due where.</summary>
public sealed class GuideHelper : InnerSingleton<GuideHelper>
{
    public const string GuideClosedOrHadFinishedKey = "GuideClosedOrHadFinishedKey";

    private static readonly StoredDate lastHomeTourDate = new("LastHomeTourDate", KeyStore.Account);
    private static readonly StoredInt lastHomeTour = new("LastHomeTour", KeyStore.Account);

    private readonly List<GuideBaseData> allGuideDatas =
        [.. LocalModelManager.Instance.GuideAll_GuideConfig.GetAllBeans().Select(row => new GuideBaseData(row))];

    private readonly List<FunctionUnlockData> allFunctionUnlockDatas =
        [.. LocalModelManager.Instance.GuideAll_UnlockConfig.GetAllBeans().Select(row => new FunctionUnlockData(row))];

    private readonly GuideStartRules rules = new();

    /// <summary>A forced guide has the pop-up turn; the main screen that is open starts it.</summary>
    public Signal<GuideIdType> ForcedGuideFound { get; } = new();

    public Signal<GuideIdType> FreeGuideFound { get; } = new();

    public Signal CharacterListClosed { get; } = new();

    public LevelHints Hints { get; } = new();

    private static bool HadHomeTourToday => lastHomeTourDate.Last(TimeManager.Now)?.Date >= TimeManager.Now.Date;

    public void Init()
    {
        CurrencyVerificationManager.Instance.GoodsSynced.Add(_ => SyncOldUserGuideData());
        SecondWorldManager.Instance.CitiesAnswered.Add((state, _) =>
        {
            if (state == RemoteCallBackState.SUCCESS) SyncOldUserGuideData();
        });
        var popups = PopupWindowManager.Instance;
        popups.Offer(GameState.GuidePriorityKeyPanel, () => Offer(isForced: true), isIndependent: false);
        popups.Offer(GameState.UnforceGuidePriorityKeyPanel, () => Offer(isForced: false), isIndependent: true);
    }

    /// <summary>A function without a row stays locked.</summary>
    public bool GetIsFunctionUnlock(FunctionIdType type) => allFunctionUnlockDatas.Find(row => row.IdType == type)?.IsUnlocked() == true;

    /// <summary>The number of the function's first condition; 0 when it has none.</summary>
    public int GetUnlockNeedNum(FunctionIdType type) =>
        allFunctionUnlockDatas.Where(row => row.IdType == type).SelectMany(row => row.ConditionNumList).FirstOrDefault();

    public IReadOnlyList<GuideBaseData> GetAllGuideDatas() => allGuideDatas;

    public int GetGuideIdWithKey(string guideKey) => (int)(allGuideDatas.Find(row => row.GuideKey == guideKey)?.Id ?? GuideIdType.None);

    public string GetGuideKeyByType(GuideIdType type) => RowOf(type)?.GuideKey ?? "";

    public bool GetIsForceGuide(GuideIdType type) => RowOf(type)?.IsForce == true;

    /// <summary>The level that is chosen but not started yet.</summary>
    public void SetCurrentLevelId(int levelId) => rules.ChosenLevel = levelId;

    public void SetSecondWorldBattleResult(int result) => rules.SecondWorldResult = result;

    /// <summary>
    /// The guide that may start on a screen now, or none: first those that the player needs to go on, then by priority. The others wait
    /// while something has greeted the player already, and my world starts one tour a day.
    /// </summary>
    public GuideIdType GetCanShowGuideTypeByScene(GuideAllScene scene, bool onlyLoadLocal = false) =>
        RowsOf(scene).OrderBy(row => CanWait(row.Id)).ThenByDescending(row => row.Priority).Select(row => row.Id)
            .Where(id => !(HomeVisit.IsGreeted && CanWait(id)))
            .Where(id => !(scene == GuideAllScene.MyWorldUI && HadHomeTourToday && IsTour(id) && !IsInterrupted(id)))
            .FirstOrDefault(id => IsCanStartGuide(id, onlyLoadLocal));

    /// <summary>My world has started a guide by itself.</summary>
    public void NoteHomeTour(GuideIdType guide)
    {
        if (!IsTour(guide)) return;
        lastHomeTourDate.Set(TimeManager.Now);
        lastHomeTour.Value = (int)guide;
    }

    public GuideIdType GetCanShowGuideType(GuideAllScene scene, out bool isUnforce)
    {
        var type = GetCanShowGuideTypeByScene(scene);
        isUnforce = type != GuideIdType.None && !GetIsForceGuide(type);
        return type;
    }

    /// <summary>An unforced guide returns until its close condition holds, finished or not.</summary>
    public bool IsCanStartGuide(GuideIdType guideIdType, bool onlyLoadLocal = false) =>
        RowOf(guideIdType) is { IsOpen: true } row && !IsOver(row, onlyLoadLocal) && rules.AreMet(row);

    public bool IsGuideFinished(GuideIdType guideIdType, bool onlyLoadLocal = false)
    {
        if (GuideMgr.Instance.IsModuleFinishAll(GetGuideKeyByType(guideIdType), onlyLoadLocal)) return true;
        if (GuideEvidence.ShowsFinished(guideIdType)) return true;
        return RowOf(guideIdType) is { } row && (IsSet(row.GuideKey) || IsSet(row.GuideFinishKey));

        bool IsSet(string key) => key != "" && (UserDataManager.Instance.GetBoolean(key)
            || (guideIdType != GuideIdType.PetHome && UserDataManager.Instance.GetBoolean(key, false, KeyStore.Account)));
    }

    /// <summary>True when the player is past the point at which the guide would help.</summary>
    public bool IsClosed(GuideBaseData? data)
    {
        if (data?.TypeClose is not (>= GuideCloseCondition.FirstWorldFinishLevel and <= GuideCloseCondition.CharacterStarValue))
            return false;

        var lacksTip = data is { Id: GuideIdType.CorePlayTip, TypeClose: GuideCloseCondition.FirstWorldFinishLevel }
            && PlayerDataManager.Instance.GetGoods(GoodsType.Tip) < 1;
        return lacksTip || GuideCondition.Of((int)data.TypeClose, data.NumTypeClose).Holds() == true;
    }

    public void FinishModuleStep(GuideIdType guideType, int step, bool onlyLoadLocal = false) =>
        GuideMgr.Instance.FinishModuleStep(GetGuideKeyByType(guideType), step, onlyLoadLocal);

    public void ForceFinishModule(GuideIdType guideType, bool value) =>
        GuideMgr.Instance.ForceFinishModule(GetGuideKeyByType(guideType), value, false);

    /// <summary>Somebody who has used a button needs no guide to it.</summary>
    public void MarkKnown(GuideIdType guide)
    {
        if (!IsGuideFinished(guide)) ForceFinishModule(guide, true);
    }

    /// <summary>Reports each guide that is closed or finished, once on this device.</summary>
    public void SyncOldUserGuideData()
    {
        var store = UserDataManager.Instance;
        var known = store.GetString(GuideClosedOrHadFinishedKey, "", KeyStore.Account);
        var reported = known.Split('_', StringSplitOptions.RemoveEmptyEntries).ToList();
        foreach (var id in allGuideDatas.Where(row => IsOver(row, false)).Select(row => (int)row.Id))
        {
            if (reported.Contains($"{id}")) continue;
            reported.Add($"{id}");
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_guide, id, 2);
            store.SetString(GuideClosedOrHadFinishedKey, string.Join('_', reported), KeyStore.Account);
        }
    }

    private static GuideAllScene CurrentScene() => UIManager.Instance.GetCurrentState() switch
    {
        GameState.FunctionEnterPanel when UIManager.Instance.IsShown(GameState.MyWorld) => GuideAllScene.MyWorldUI,
        GameState.MyWorld => GuideAllScene.MyWorldUI,
        GameState.MainUI => GuideAllScene.FirstWorldUI,
        GameState.SecondWorldPanel => GuideAllScene.SecondWorldUI,
        _ => GuideAllScene.None,
    };

    /// <summary>These show something new, which the player can as well discover on the next return home.</summary>
    private static bool CanWait(GuideIdType guide) => guide
        is GuideIdType.DailyGacha or GuideIdType.PetHome or GuideIdType.CivilizationTree or GuideIdType.ArenaEntrance
        or GuideIdType.Mystery1 or GuideIdType.Mystery2 or GuideIdType.CharacterUp2 or GuideIdType.CharacterUpStar
        or GuideIdType.AttributeTower;

    /// <summary>All but the hands that only point the way back to the cities.</summary>
    private static bool IsTour(GuideIdType guide) =>
        guide is not (GuideIdType.PageBack1 or GuideIdType.PageBack2 or GuideIdType.KitBackPath);

    /// <summary>A forced tour that the player has quit starts again.</summary>
    private bool IsInterrupted(GuideIdType guide) => lastHomeTour.Value == (int)guide && GetIsForceGuide(guide);

    private GuideBaseData? RowOf(GuideIdType type) => allGuideDatas.Find(row => row.Id == type);

    private IEnumerable<GuideBaseData> RowsOf(GuideAllScene scene) => allGuideDatas.Where(row => row.SceneOpenList.Contains(scene));

    private bool IsOver(GuideBaseData row, bool onlyLoadLocal) => (row.IsForce && IsGuideFinished(row.Id, onlyLoadLocal)) || IsClosed(row);

    private bool Offer(bool isForced)
    {
        var scene = CurrentScene();
        if (scene == GuideAllScene.None) return false;
        var type = GetCanShowGuideType(scene, out var isUnforce);
        if (type == GuideIdType.None || isUnforce == isForced) return false;

        U2Utils.DebugLog($"GuideHelper: IsShowGuidePanel guideIdType:{type} {(isForced ? "isForce" : "isUnforce")}");
        (isForced ? ForcedGuideFound : FreeGuideFound).Raise(type);
        return true;
    }
}
