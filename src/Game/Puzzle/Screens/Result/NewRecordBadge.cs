/*
 * Shows the new time at full strength for two seconds with sound, then fades for half a second and
 * hides itself. Show starts the routine; a press in OnFrame can cut it short, and either way the
 * end passes through OnDisabled.
 */
using System.Collections;
using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Celebrates a new best time for a moment, over everything else. A click ends it.</summary>
public sealed class NewRecordBadge : Component
{
    /// <summary>How long it covers the screen when no click ends it.</summary>
    public const float Seconds = ShowSeconds + FadeSeconds;

    private const float ShowSeconds = 2;
    private const float FadeSeconds = 0.5f;

    public Text NewRecordText = null!;

    private bool isBackKeyBlocked;

    /// <summary>
    /// Drops fractions and counts negative times as zero; hours appear from one hour on. So 75.9
    /// gives 01:15 and 3725 gives 01:02:05.
    /// </summary>
    public static string Format(float seconds)
    {
        var time = TimeSpan.FromSeconds((int)Math.Max(seconds, 0));
        return time.ToString(time.Hours > 0 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);
    }

    public void Show(float seconds)
    {
        NewRecordText.Text = Format(seconds);
        Owner.SetActive(true);
        StartRoutine(Celebrate());
    }

    public void Hide() => Owner.SetActive(false);

    protected override void OnFrame()
    {
        if (InputState.Current.IsDown()) Hide();
    }

    /// <summary>
    /// Frees the back key even when a click ends the celebration before the routine gets to it.
    /// </summary>
    protected override void OnDisabled() => BlockBackKey(false);

    private IEnumerator Celebrate()
    {
        var group = Get<PanelGroup>()!;
        group.Alpha = 1;
        BlockBackKey(true);
        LevelSounds.Play("cheer");
        LevelSounds.Play("firework");
        yield return Wait.Seconds(ShowSeconds);
        // The key works again while the badge is still fading.
        BlockBackKey(false);
        yield return Animate.Fade(group, 0, FadeSeconds);
        Hide();
    }

    /// <summary>
    /// Unblocks only what this badge has blocked, because OnDisabled also comes after the routine
    /// has already released the key.
    /// </summary>
    private void BlockBackKey(bool isBlocked)
    {
        if (isBlocked) InputManager.BlockBackButton();
        else if (isBackKeyBlocked) InputManager.ActiveBackButton();
        isBackKeyBlocked = isBlocked;
    }
}
