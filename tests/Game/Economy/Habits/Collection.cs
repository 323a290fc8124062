using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Receives the tokens of the limited collection, and claims what they have reached.</summary>
internal sealed class Collection : IHabit
{
    private const int Season = 4;

    public void Practise(EconomyGame game)
    {
        game.Note("collection");
        if (!EconomyGame.IsUnlocked(FunctionIdType.LimitedCollect)) return;

        game.Tell(LIMITED_COLLECT_GET_SCORE, new LimitedCollectConfigReqData(Season));
        game.Tell(LIMITED_COLLECT_GET_TASK_REWARD,
            new LimitedCollectGetRewardReqData(Season, LimitedCollectGetRewardReqData.All, 0));
    }
}
