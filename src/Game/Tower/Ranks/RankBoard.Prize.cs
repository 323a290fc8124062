using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The prize, which every player can win once: a day after a round the final place is asked for.</summary>
public abstract partial class RankBoard
{
    /// <summary>Places up to this one win, and are shown as numbers.</summary>
    public const int MaxRanklistCanGetRewarded = 500;

    private static readonly TimeSpan countingTime = TimeSpan.FromHours(24);

    private bool needShowPrizeWindow;

    /// <summary>The player's final place, from 1; 0 before it is known.</summary>
    public int FinalPlace => keys.Place.Value;

    private bool HasWon => FinalPlace is > 0 and <= MaxRanklistCanGetRewarded;

    /// <summary>A round has ended less than a day ago, and the final places are still being counted.</summary>
    public bool CheckLastActivityOnSettlement(Kit kit) => IsOf(kit) && HasEnded && SinceEnd < countingTime;

    public bool IsMyRankSettlementCompletion(Kit kit) => IsOf(kit) && HasEnded && SinceEnd >= countingTime;

    public bool GetCanShowMyRankOnKit(Kit kit) => IsOf(kit) && HasWon;

    private bool HasEnded => !IsRunning && End != default;

    private TimeSpan SinceEnd => TimeManager.Now - End.End;

    /// <summary>Announces the prize. Whoever calls this remembers that the player has seen it.</summary>
    public void ShowNotice() => UIManager.Instance.ShowUIWithInputData(Kind.Notice, UIGroup.SECOND, this);

    /// <summary>Takes the prize: its frame is worn at once, and the model of the whole kit starts. False without a prize.</summary>
    public bool TryClaimReward()
    {
        needShowPrizeWindow = false;
        if (keys.IsSettled.Value || !HasWon || Kit == Kit.None) return false;

        keys.IsSettled.Value = true;
        WearFrame(Config.Frame);
        Player.CurrentKit = Kit;
        if (Player.GetKitDataById(Kit) is { KitPuzzleName: not PuzzleName.None } kit) WholeModelLevel.Enter(kit.KitPuzzleName);
        return true;
    }

    /// <summary>Adds a frame to those that the player has won.</summary>
    protected abstract void UnlockFrame(string frame);

    private void WearFrame(string name)
    {
        if (!Enum.TryParse<PlayerIconBg>(name, out var frame) || frame == default) return;

        Player.SetPlayerIconBg(frame, true);
        Player.SetPlayerIconBg(frame, false);
        UnlockFrame(name);
    }

    private void CheckLastActivityPrize()
    {
        if (keys.IsSettled.Value) return;
        if (HasWon) needShowPrizeWindow = true;
        else if (keys.FollowedEnd.Value is { } end && TimeManager.Now - end > countingTime) GetMyRank();
        else FollowRound();
    }

    private void FollowRound()
    {
        if (IsRunning) keys.FollowedEnd.Set(End.End);
    }

    private void GetMyRank() =>
        WebRequestManager.Instance.PostMsgToServer<MyRankGetResult>(RankPaths.OwnPlace, OnMyRankFinish, ("actId", Id));

    /// <summary>Who had no place when the round ended may still win in the next one.</summary>
    private void OnMyRankFinish(MessageDataTemplate<MyRankGetResult>? reply)
    {
        if (reply?.code == Closed) FollowRound();
        if (reply is not { code: NetWorkErrorCode.OK, data.myRank: >= 0 and var place }) return;

        keys.Place.Value = place + 1;
        if (HasWon) needShowPrizeWindow = true;
        else keys.IsSettled.Value = true;
    }

    private bool ShowGetRewardRankPanel()
    {
        if (!needShowPrizeWindow || keys.IsSettled.Value || Kit == Kit.None) return false;

        UIManager.Instance.ShowUIWithInputData(Kind.Prize, UIGroup.SECOND, this);
        return true;
    }
}
