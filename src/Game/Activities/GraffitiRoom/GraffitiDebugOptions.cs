using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>The debug tab of the graffiti room.</summary>
public sealed class GraffitiDebugOptions : IDebugOptions
{
    private const int ManyBrushes = 20;

    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenGraffitiRoom()
    {
        ActivityDebugOptions.Unlock(FunctionIdType.GraffitiChamber);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.GraffitiChamber);
    }

    public void GetManyBrushes() => PlayerDataManager.Instance.AddGoods(GoodsType.TuYa_Brush, ManyBrushes);

    public void ResetGraffitiGuide() => GuideHelper.Instance.ForceFinishModule(GuideIdType.GraffitiChamber, false);
}
