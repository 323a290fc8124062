using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The debug tab of the gacha.</summary>
public sealed class GachaDebugOptions : IDebugOptions
{
    private const int Tickets = 100;

    public void GiveGachaTickets() => PlayerDataManager.Instance.AddGoods(GoodsType.GaCha_Wish_1, Tickets);

    /// <summary>Prepared players have seen every guide; this lets a repeated prize start its guide again.</summary>
    public void ForgetRepeatGuides()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.GachaKnowledge, false);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.GachaStarRoad, false);
    }

    /// <summary>The film and the poster come again on the next main screen.</summary>
    public void ForgetGachaPoster()
    {
        GachaPublicity.HasSeenFilm.IsSet = false;
        GachaPublicity.Shown.SetUntil(TimeManager.Now.AddDays(-1));
    }
}
