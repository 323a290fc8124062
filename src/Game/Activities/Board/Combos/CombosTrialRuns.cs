using Brenvale.Engine;
using Brenvale.Game.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Board;

/// <summary>Plays combo runs without their levels, for developers: the requests are those of a real run.</summary>
internal static class CombosTrialRuns
{
    private const int EnoughDiamonds = 1000;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    /// <summary>Plays the runs that the present model still takes, and leaves the player with so many items.</summary>
    public static void Play(int likes, int hearts, int stars)
    {
        Ask(done => Combos.Query(_ => done()));
        Own(GoodsType.Diamond, EnoughDiamonds);
        for (var left = 4; left > 0 && Combos.Data is { levelExchangeStatus: CombosExchangeStatus.None }; left--)
        {
            Ask(done => Combos.DrawRun(_ => done()));
            Ask(done => Combos.Enter(_ => done()));
            Combos.SendResult(new());
            Ask(done => Combos.TakeGift(CombosGiftType.None, _ => done()));
            Ask(done => Combos.Query(_ => done()));
        }

        Own(GoodsType.COMBOS_Like, likes);
        Own(GoodsType.COMBOS_Heart, hearts);
        Own(GoodsType.COMBOS_Star, stars);
        Ask(done => Combos.Query(_ => done()));
    }

    private static void Own(GoodsType goods, int count)
    {
        var player = PlayerDataManager.Instance;
        var missing = count - player.GetGoods(goods);
        if (missing > 0) Ask(done => player.AddGoods(goods, missing, synCallBack: (_, _) => done()));
        if (missing < 0) Ask(done => player.CostGoods(goods, -missing, _ => done()));
    }

    private static void Ask(Action<Action> send)
    {
        var isDone = false;
        send(() => isDone = true);
        App.Current.RunUntil(() => isDone);
    }
}
