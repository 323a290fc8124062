using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Plays combo runs without their levels, for developers: the requests are those of a real run.</summary>
internal static class CombosTrialRuns
{
    private const int EnoughDiamonds = 1000;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    /// <summary>Plays the runs that the present model still takes, and leaves the player with so many items.</summary>
    public static void Play(int likes, int hearts, int stars)
    {
        IPlayerSetup.Wait(done => Combos.Query(_ => done()));
        if (PlayerDataManager.Instance.GetGoods(GoodsType.Diamond) < EnoughDiamonds) Own(GoodsType.Diamond, EnoughDiamonds);
        for (var left = 4; left > 0 && Combos.Data is { levelExchangeStatus: CombosExchangeStatus.None }; left--)
        {
            IPlayerSetup.Wait(done => Combos.DrawRun(_ => done()));
            IPlayerSetup.Wait(done => Combos.Enter(_ => done()));
            Combos.SendResult(new());
            IPlayerSetup.Wait(done => Combos.TakeGift(CombosGiftType.None, _ => done()));
            IPlayerSetup.Wait(done => Combos.Query(_ => done()));
        }

        Own(GoodsType.COMBOS_Like, likes);
        Own(GoodsType.COMBOS_Heart, hearts);
        Own(GoodsType.COMBOS_Star, stars);
        IPlayerSetup.Wait(done => Combos.Query(_ => done()));
    }

    private static void Own(GoodsType goods, int count)
    {
        var player = PlayerDataManager.Instance;
        var missing = count - player.GetGoods(goods);
        if (missing > 0) IPlayerSetup.Wait(done => player.AddGoods(goods, missing, callBack: _ => done()));
        if (missing < 0) IPlayerSetup.Wait(done => player.CostGoods(goods, -missing, _ => done()));
    }
}
