using System.Collections;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The slot machine of the coin lottery: a drum of factors that spins and stops with the won one in its middle window.</summary>
public sealed class LotteryReels : Component
{
    private const int LeastFactor = 5;
    private const int Factors = 6;
    private const float SpinSeconds = 1.7f;
    private const float WinSeconds = 0.8f;

    /// <summary>A row of windows; it starts on its first three and stops on its last three.</summary>
    public UiRect Drum = null!;

    public Tween Lever = null!;
    public SceneObject WinGlow = null!;

    public void Rest()
    {
        var windows = Drum.Owner.GetAllBelow<Text>(withInactive: true);
        for (var i = 0; i < windows.Count; i++) windows[i].Text = Texts.Times(LeastFactor + i * 5 % Factors);
        Drum.AnchoredPosition = Vector2.Zero;
        WinGlow.SetActive(false);
    }

    public void Spin(int factor, Action onStopped, Action onDone) => StartRoutine(Turn(factor, onStopped, onDone));

    internal static int[] WindowsFor(int factor) => factor switch
    {
        <= 8 => [factor + 1, factor, factor + 2],
        9 => [8, 9, 10],
        10 => [8, 10, 9],
        _ => [factor + 2, factor, factor + 1],
    };

    private IEnumerator Turn(int factor, Action onStopped, Action onDone)
    {
        var windows = Drum.Owner.GetAllBelow<Text>(withInactive: true);
        foreach (var (window, value) in windows[^3..].Zip(WindowsFor(factor))) window.Text = Texts.Times(value);
        Lever.Restart();
        LevelSounds.Play("wheel");
        var way = (windows.Count - 3) * windows[0].Rect!.Width;
        yield return Animate.Place(Drum, new Vector2(-way, 0), SpinSeconds).Ease(Ease.OutCubic);

        WinGlow.SetActive(true);
        LevelSounds.Play("levelup");
        onStopped();
        yield return Wait.Seconds(WinSeconds);
        onDone();
    }
}
