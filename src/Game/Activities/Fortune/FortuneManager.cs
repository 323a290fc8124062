using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The fortune tower.</summary>
public sealed class FortuneManager : InnerSingleton<FortuneManager>
{
    [Pending("fortune tower")]
    public bool IsActived() => false;

    public void SetFortuneAdRelieveExceptionVar(int floor)
    {
    }

    public void ClearFortuneAdRelieveExceptionVar()
    {
    }
}
