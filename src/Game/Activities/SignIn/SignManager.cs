using Brenvale.Engine;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>Seven gifts for a player who is back after a long time: one for each day of the device's calendar, in a fixed order.</summary>
public sealed class SignManager : InnerSingleton<SignManager>
{
    private static readonly StoredInt signNum = new("SignNum");
    private static readonly StoredDate signTime = new("SignTime");
    private static readonly StoredInt isReturning = new("SignReturnPlayer");

    private readonly AccountLocal<bool> isClaiming = new();
    private bool isInited;

    /// <summary>A gift may have become due, or the seven gifts have started anew.</summary>
    public Signal Changed { get; } = new();

    public Signal Claimed { get; } = new();

    /// <summary>The gifts taken so far.</summary>
    public int SignNum => signNum.Value;

    /// <summary>The gifts wait on the home screen until the last one is taken, unless the clock was set back.</summary>
    public bool IsOpen => isReturning.Value != 0 && SignNum < SignReward.Week.Length && TimeManager.Now >= LastClaim;

    public bool CanClaim => SignNum < SignReward.Week.Length && TimeManager.Now > LastClaim && TimeManager.Now.Date != LastClaim.Date;

    private static DateTime LastClaim => signTime.Last(TimeManager.Now) ?? DateTime.MinValue;

    public void Init()
    {
        if (isInited) return;

        isInited = true;
        TimeManager.OnMinutesChange.Add(_ => Changed.Raise());
        PlayerDataManager.Instance.PlayerReturned.Add(_ => StartAgain());
    }

    public void ResetDataFromServer() => Changed.Raise();

    /// <summary>Takes the next gift. The day counts once the goods are there, so a failure or a kill loses nothing.</summary>
    /// <param name="onDone">Gets the gift, or null when the player gave up after a failure.</param>
    public void Claim(Action<SignReward?> onDone)
    {
        if (!CanClaim || isClaiming.Value) return;

        isClaiming.Value = true;
        var reward = SignReward.Week[SignNum];
        PlayerDataManager.Instance.AddMulGoods([reward.Change], isAdded =>
        {
            isClaiming.Value = false;
            if (isAdded) NoteClaim();
            onDone(isAdded ? reward : null);
        }, isClaimedInCallback: true);
    }

    private void NoteClaim()
    {
        signTime.Set(TimeManager.Now);
        signNum.Value++;
        Claimed.Raise();
    }

    private void StartAgain()
    {
        isReturning.IsSet = true;
        signTime.Set(DateTime.MinValue);
        signNum.Value = 0;
        Changed.Raise();
    }
}
