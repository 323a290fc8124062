/*
 * Holds one GuideData per module name and reads or changes step progress through it. Init prepares
 * GuideHelper before it loads, because LoadData takes the table rows from there; until then the
 * dictionary is empty and both finish queries answer false. ResetDataFromServer rebuilds the same
 * dictionary from both sources.
 */
namespace Brenvale.Game.Progress;

/// <summary>Keeps which steps of each guide module are done. <see cref="GuideDisplay"/> shows a step.</summary>
public sealed class GuideMgr : InnerSingleton<GuideMgr>
{
    public const float DialogH = 200;
    public const string ConfigAssetPath = "GuideSetting/GuideConfigAsset";

    private readonly Dictionary<string, GuideData> guideDatas = [];

    public void Init()
    {
        GuideHelper.Instance.Init();
        LoadData();
    }

    public void ResetDataFromServer() => LoadData();

    public bool IsModuleFinishStep(string module, int step) => Find(module)?.IsFinishStep(step) == true;

    public bool IsModuleFinishAll(string module, bool onlyLoadLocal = true) => Find(module)?.IsFinishAll(onlyLoadLocal) == true;

    /// <summary>
    /// An unknown module changes no progress, yet the greeting is still noted and the log line
    /// carries the error text.
    /// </summary>
    public void FinishModuleStep(string module, int step, bool onlyLoadLocal = true)
    {
        var data = Find(module);
        data?.FinishStep(step, onlyLoadLocal);
        HomeVisit.NoteGreeting();
        U2Utils.DebugLog($"{(data is null ? "引导完成步骤错误！！！" : "引导完成步骤...")}{module} / {step}");
    }

    public void ForceFinishModule(string module, bool value, bool onlyLoadLocal = true) => Find(module)?.ForceFinish(value, onlyLoadLocal);

    private GuideData? Find(string module) => guideDatas.GetValueOrDefault(module);

    private void LoadData()
    {
        var fromTable = GuideHelper.Instance.GetAllGuideDatas()
            .Where(row => row.TotalStep > 0 && row.GuideKey != "")
            .Select(row => new GuideData(row.GuideKey, row.EndStep, row.TotalStep));
        guideDatas.Clear();
        // Table rows come last, so a row whose key equals a module of the config asset replaces
        // that module's data.
        foreach (var data in GuideConfigAsset.ReadModules(ConfigAssetPath).Concat(fromTable)) guideDatas[data.Module] = data;
    }
}
