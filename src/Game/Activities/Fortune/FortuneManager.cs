using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The fortune tower.</summary>
[Pending("fortune tower")]
public sealed class FortuneManager : InnerSingleton<FortuneManager>
{
    public bool IsActived() => false;

    public void SetFortuneAdRelieveExceptionVar(int floor)
    {
    }

    public void ClearFortuneAdRelieveExceptionVar()
    {
    }
}
