/*
 * Shows the time left in burning mode as a number and a shrinking heart. Show resets the heart,
 * and ShowLeft moves it on by one second per call. ShowAddedTime presents the buff's seconds first
 * and starts the mode itself.
 */
using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>A heart that empties while the burning mode of a scored level runs.</summary>
public sealed class BurningTime : Component
{
    private const float Second = 1;
    private const float HalfSecond = 0.5f;

    public Image HeartImg = null!;
    public Text BurnTimeInfo = null!;

    /// <summary>The seconds that a buff adds.</summary>
    public Text AddTimeInfo = null!;

    private static SecondWorldPuzzleManager Scoring => SecondWorldPuzzleManager.Instance;

    public void Show()
    {
        Owner.SetActive(true);
        HeartImg.FillAmount = 1;
    }

    public void ShowLeft(float seconds)
    {
        var whole = MathF.Ceiling(Math.Max(seconds, 0));
        BurnTimeInfo.Text = $"{whole}s";
        // Ends the previous glide, so that two do not write the fill at once.
        Animate.Kill(HeartImg);
        // Aims one second ahead: with a BurnTime of 10 and 7 seconds left, the heart glides to
        // 0.6.
        Animate.Float(HeartImg, () => HeartImg.FillAmount, value => HeartImg.FillAmount = value, (whole - 1) / Scoring.BurnTime, Second)
            .Ease(Ease.Linear);
    }

    /// <summary>Burning begins when the added time has been seen.</summary>
    public void ShowAddedTime()
    {
        Show();
        BurnTimeInfo.Text = $"{Scoring.BurnTime}s";
        AddTimeInfo.Text = $"+{Scoring.Buffs.StrengthOf(ScoreBuff.BurningTime)}s";
        AddTimeInfo.Owner.SetActive(true);
        Animate.Scale(Owner, 1.3f, HalfSecond).Ease(Ease.Linear).OnDone(() =>
        {
            // Starts after the half second of growing, before the heart has shrunk back.
            Scoring.BeginBurningMode();
            Animate.Scale(Owner, 1, HalfSecond).Ease(Ease.Linear);
        });
        CallLater(() => AddTimeInfo.Owner.SetActive(false), Second);
    }
}
