using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>A player for whom the fortune tower is open.</summary>
public abstract class FortuneTest : ActivityTest
{
    protected FortuneTest()
    {
        Run(ActivityOpenStateType.Fortune);
        Unlock(FunctionIdType.Fortune);
    }

    protected static FortuneManager Tower => FortuneManager.Instance;
}
