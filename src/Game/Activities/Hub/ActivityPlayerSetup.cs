/*
 * Brings an account into a prepared state and opens hub dialogs with sample data. Advance silences
 * pop-ups by writing their stored values, then for a veteran requests and earns collection tokens.
 * TryOpen tells by its result whether it opened a dialog; it takes the sample from DataOf, where
 * null means that there is nothing to show.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Spares prepared players the announcements, and opens the hub's dialogs with something to show.</summary>
public sealed class ActivityPlayerSetup : IPlayerSetup
{
    private const PuzzleName Prize = (PuzzleName)5941;

    public void Advance(PlayerStage stage)
    {
        // DailyFlag counts as set while its stored day is today or later, so a date a century
        // ahead keeps it set until then.
        new DailyFlag(LimitedCollectManager.LimitedCollectPopTimeKey).SetUntil(TimeManager.Now.AddYears(100));
        UserDataManager.Instance.SetInt(InviteManager.InvitePopHasShowTimeKey, InviteManager.MostPopUps, KeyStore.Account);
        if (stage != PlayerStage.Veteran || !LimitedCollectManager.Instance.IsActivated()) return;

        // The tokens of the last visit are taken, those of this one wait.
        LimitedCollectManager.Instance.RequestOnReceiveTokenResData();
        // Lets the request finish before new tokens are earned, so that the two don't mix.
        App.Current.RunUntilIdle();
        new ActivityDebugOptions().EarnCollectionTokens();
    }

    public bool TryOpen(GameState state)
    {
        // This state gets its data loaded but no dialog: DataOf has no case for it, so the result
        // is still false.
        if (state == GameState.LimitedCollectGetPointPanel)
        {
            LimitedCollectManager.Instance.LoadDataFromServer();
            App.Current.RunUntil(() => !App.Current.Get<Web>().IsBusy);
        }

        if (state == GameState.PuzzleModelVipPanel)
        {
            UIManager.Instance.ShowActivityVip(VipEnterType.Climb);
            return true;
        }

        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    /// <summary>
    /// Negative days lie in the past: on 20 March, -12 gives 8 March and 13 gives 2 April.
    /// </summary>
    private static string DayIn(int days) => Texts.Date(TimeManager.Now.AddDays(days));

    /// <summary>
    /// The welfare case is null, too, when its manager, its model or a first entry is missing.
    /// </summary>
    private static object? DataOf(GameState state) => state switch
    {
        GameState.ActivityHelpPanel =>
            new ActivityHelpData(0, true, BodyTextStr: Texts.Get(TextId.CollectRules, DayIn(-12), DayIn(13))),
        GameState.ActivityCountdownPanel => new ActivityCountdownData((int)Kit.Showa, 3, OverallActivityType.None),
        GameState.LimitedCollectRewardPanel => new LimitedCollectConfigData
        {
            taskIdList = [1],
            collectRewardList = [new(1, default, 0, LimitedCollectRewardType.Level, (int)Prize, 1, 0, 0)],
        },
        GameState.CommonRewardKitPanel => new CommonRewardKitDataParam(Prize),
        GameState.WelfareRewardPanel => WelfareManager.Instance?.GetModel(OverallActivityType.WorkShop)?.PatiDatas.FirstOrDefault(),
        GameState.CommonRewardInfoPanel => new CommonRewardInfoParam
        {
            CommonRewardInfoDatas =
            [
                new(CommonRewardInfoType.Goods, (int)GoodsType.Coin, 300),
                new(CommonRewardInfoType.Puzzle, (int)Prize, 1),
                new(CommonRewardInfoType.Goods, (int)GoodsType.Tip, 2, newItemId: (int)GoodsType.Diamond, newNum: 10),
                new(CommonRewardInfoType.Head, 47, 1),
                new(CommonRewardInfoType.Frame, 33, 1),
            ],
        },
        _ => null,
    };
}
