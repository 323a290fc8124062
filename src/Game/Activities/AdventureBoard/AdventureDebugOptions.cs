using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>The debug tab of the adventure board.</summary>
public sealed class AdventureDebugOptions : IDebugOptions
{
    private const int ManyDice = 50;

    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenAdventure()
    {
        ActivityDebugOptions.Unlock(FunctionIdType.Adventure);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Adventure);
    }

    public void GetManyDice()
    {
        foreach (var goods in new[] { GoodsType.Adventure_Dice, GoodsType.Adventure_Red_Dice, GoodsType.Adventure_Token })
            PlayerDataManager.Instance.AddGoods(goods, ManyDice);
    }

    /// <summary>On the open board; nothing is sent.</summary>
    public void PreviewNextFloor() => App.Current.World.FindComponent<AdventurePanel>()?.PreviewNextFloor();

    public void ShowSummitBag() => UIManager.Instance.ShowUI(GameState.AdventureSprintBagPanel, UIGroup.SECOND);

    public void ResetAdventureGuide() => GuideHelper.Instance.ForceFinishModule(GuideIdType.Adventure, false);
}
