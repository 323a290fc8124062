using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The festival.</summary>
[Pending("festival")]
public sealed class FestivalManager : InnerSingleton<FestivalManager>
{
    public void ShowFestivalUIByType(FestivalUIType type)
    {
    }
}
