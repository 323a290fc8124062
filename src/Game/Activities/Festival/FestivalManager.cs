using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The festival.</summary>
public sealed class FestivalManager : InnerSingleton<FestivalManager>
{
    [Pending("festival")]
    public void ShowFestivalUIByType(FestivalUIType type)
    {
    }
}
