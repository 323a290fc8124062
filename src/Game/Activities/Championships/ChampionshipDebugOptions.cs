using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The debug tab of the championships.</summary>
public sealed class ChampionshipDebugOptions : IDebugOptions
{
    private const int Enough = 40;

    /// <summary>Finishes enough levels first, if they are still locked.</summary>
    public void OpenChampionships()
    {
        ActivityDebugOptions.Unlock(FunctionIdType.Championships);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Championships);
    }

    /// <summary>The ways to the model whose number is set.</summary>
    public int WaysToModel
    {
        get;
        set
        {
            field = value;
            UIManager.Instance.ShowUIWithInputData(GameState.PuzzleHowToGetNeedDialog, UIGroup.SECOND, (PuzzleName)value);
        }
    }

    /// <summary>Enough for all models of the kit.</summary>
    public void GiveChampionshipMaterials()
    {
        for (var material = GoodsType.Championships__Material1; material <= GoodsType.Championships__Material5; material++)
            PlayerDataManager.Instance.AddGoods(material, Enough);
    }

    public void ResetChampionshipGuides()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Championships, false);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Championships_Tools, false);
        ChampionshipsManager.Instance.SetPropGuideVal(-1);
    }
}
