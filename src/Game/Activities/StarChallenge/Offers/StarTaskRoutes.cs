/*
 * Maps a task's type to its picture, to whether a way is offered, and to the screen it leads to. A
 * row asks Leads before it shows its button and calls Follow on the press, which closes the
 * activity and then uses Open. A new type that leads somewhere therefore needs an entry in both
 * Leads and Open.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>Where the star challenge's tasks are done.</summary>
internal static class StarTaskRoutes
{
    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// A type without its own entry gets the sun.
    /// </summary>
    public static Sprite? PictureOf(ChallengeStarTaskType type) => type switch
    {
        ChallengeStarTaskType.ConsumeCoin => RewardPicture.IconOf(GoodsType.Coin),
        ChallengeStarTaskType.ConsumeDiamond => RewardPicture.IconOf(GoodsType.Diamond),
        ChallengeStarTaskType.LookAd => Resources.Load<Sprite>("icons/video"),
        ChallengeStarTaskType.Arena => Resources.Load<Sprite>("icons/arena"),
        ChallengeStarTaskType.Gacha => Resources.Load<Sprite>("icons/capsules"),
        ChallengeStarTaskType.DaliyGacha => Resources.Load<Sprite>("icons/drum"),
        _ => Resources.Load<Sprite>("icons/sun"),
    };

    /// <summary>Coins and diamonds are spent everywhere, so these tasks lead nowhere. The videos are in the store.</summary>
    public static bool Leads(ChallengeStarTaskType type) => type switch
    {
        ChallengeStarTaskType.LookAd => !CNChannelTools.Instance.IsHardCodeChannel() && HomeUi.IsPaymentEnabled,
        ChallengeStarTaskType.Arena => ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN,
        ChallengeStarTaskType.Gacha or ChallengeStarTaskType.DaliyGacha => true,
        _ => false,
    };

    public static void Follow(ChallengeStarTaskType type)
    {
        // Leads offers this way without looking at the event, so its end is noticed only here. The
        // player is told and stays on the list.
        if (type == ChallengeStarTaskType.Gacha && !GachaManager.Instance.IsActivated())
        {
            ActivityDialogs.Tell(Texts.Get(TextId.StoreEventEnded));
            return;
        }

        // The task list and the activity's panel are closed before the target opens, in one action
        // handed to GoTo.
        Ui.GoTo(() =>
        {
            HomeUi.Close(GameState.ChallengeStarTaskPanel);
            OverallActivityManager.Instance.ExitOverallActivityPanel();
            Open(type);
        });
    }

    /// <summary>
    /// The last branch takes all remaining types, so a type that Leads lets through without a
    /// branch here would end up in the gacha panel.
    /// </summary>
    private static void Open(ChallengeStarTaskType type)
    {
        if (type == ChallengeStarTaskType.LookAd) PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Coin);
        else if (type == ChallengeStarTaskType.Arena) ArenaEntry.Visit();
        else if (type == ChallengeStarTaskType.DaliyGacha) Ui.ShowUI(GameState.DailyGachaPanel);
        else Ui.ShowUI(GameState.GachaPanel);
    }
}
