using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Pets;

/// <summary>The debug tab of the pet home's pass.</summary>
public sealed class PassDebugOptions : IDebugOptions
{
    private const int Hearts = 400;

    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenIslandPass()
    {
        ActivityDebugOptions.Unlock(FunctionIdType.PetHomeBattle);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.PetHomeBattle);
    }

    /// <summary>Reaches ten more levels of the track.</summary>
    public void EarnPassHearts() => PlayerDataManager.Instance.AddGoods(
        GoodsType.PetHomeBattleToken, Hearts, callBack: _ => PetHomeBattleManager.Instance.RequestActivityConfig(_ => { }));
}
