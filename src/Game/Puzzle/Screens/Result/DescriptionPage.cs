/*
 * Show fills in the texts, time and tags of a level, while ShowWays separately sets up the buttons
 * for its coins. The time is read from the stored seconds of the level, where zero or less means
 * that there is none to show and that a prop badge may take its place. Both buttons only pass the
 * click to the IResultScreen above this page, which does the paying and leaving.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Puzzle;

/// <summary>Frames the finished model with its name, tags, building time and story.</summary>
public sealed class DescriptionPage : Component
{
    public Text LevelName = null!;
    public Text ModeDes = null!;
    public Text TotalTime = null!;
    public SceneObject TimeChip = null!;
    public SceneObject AutoFinish = null!;
    public SceneObject OneClickStitching = null!;
    public SceneObject Tags = null!;
    public SceneObject ContinueBtn = null!;
    public Text ClaimText = null!;
    public SceneObject ClaimCoin = null!;
    public Text ClaimCoins = null!;

    public static string NameOf(PuzzleName level) =>
        LanguageManager.Instance.GetInfoByLevelNameID(PlayerDataManager.Instance.GetPuzzleNameId(level));

    public static string DescriptionOf(PuzzleName level) =>
        LanguageManager.Instance.GetInfoByLevelDesID(PlayerDataManager.Instance.GetDescribeId(level));

    /// <summary>How long the level took; negative after a prop finished it.</summary>
    public static float SecondsOf(PuzzleName level) => UserDataManager.Instance.GetFloat($"{level}_currentLevelTimeKey");

    public void Show(PuzzleName level, bool isNewRecord)
    {
        Owner.SetActive(true);
        LevelName.Text = NameOf(level);
        ModeDes.Text = DescriptionOf(level);
        ModeDes.ScrollByItself();
        ShowTime(level, isNewRecord);
        ShowTags(level);
    }

    /// <summary>Coins are claimed right here; the way to more of them leads over the reward page.</summary>
    internal void ShowWays(int coins, bool hasExtras)
    {
        // Without coins the claim button stays as a plain continue button and the second button is
        // hidden. With coins the second one appears only if there are extras to reach through it.
        var hasCoins = coins > 0;
        ClaimText.Text = Texts.Get(hasCoins ? TextId.ArchivesClaim : TextId.ResultContinue);
        ClaimCoin.SetActive(hasCoins);
        ClaimCoins.Owner.SetActive(hasCoins);
        ClaimCoins.Text = Texts.Number(coins);
        ContinueBtn.SetActive(hasCoins && hasExtras);
    }

    internal static string FormatTime(int seconds, bool isNewRecord)
    {
        // An empty text is the sign for ShowTime to hide the time chip.
        if (seconds <= 0) return "";
        // 3725 seconds give 01 hours, 02 minutes (62 % 60) and 05 seconds. Below an hour the hours
        // are left out of the text, so 125 seconds give only 02 and 05.
        var (hours, minutes, rest) = (TwoDigits(seconds / 3600), TwoDigits(seconds / 60 % 60), TwoDigits(seconds % 60));
        var time = seconds >= 3600
            ? Texts.Get(isNewRecord ? TextId.ResultRecordHours : TextId.ResultTimeHours, hours, minutes, rest)
            : Texts.Get(isNewRecord ? TextId.ResultRecordMinutes : TextId.ResultTimeMinutes, minutes, rest);
        return isNewRecord ? Texts.Labelled(TextId.ResultNewRecord, time) : time;
    }

    /// <summary>
    /// The invariant culture keeps the digits the same in every system language.
    /// </summary>
    private static string TwoDigits(int value) => value.ToString("00", CultureInfo.InvariantCulture);

    /// <summary>
    /// Needs an IResultScreen above this page, as does the claim button.
    /// </summary>
    private void OnClickContinue() => Owner.GetAbove<IResultScreen>()!.OnClickContinueBtn();

    private void OnClickClaim() => Owner.GetAbove<IResultScreen>()!.ClaimAndLeave();

    private void ShowTime(PuzzleName level, bool isNewRecord)
    {
        var (player, seconds) = (PlayerDataManager.Instance, SecondsOf(level));
        // The props are asked about only when there is no positive time. Auto finish goes first,
        // so at most one of the two badges shows even if both props were used.
        var isAutoFinished = seconds <= 0 && player.GetUseAutoFinishPropsByLevel(level);
        AutoFinish.SetActive(isAutoFinished);
        OneClickStitching.SetActive(seconds <= 0 && !isAutoFinished && player.GetUseOneClickStitchingByLevel((int)level));
        // The fraction is cut off: a level of 0.6 seconds has no time text, yet no badge either,
        // since the badges test the uncut value.
        TotalTime.Text = FormatTime((int)seconds, isNewRecord);
        // Only a switch that is really false hides a time; without a GameManager the comparison is
        // with null and the chip stays.
        TimeChip.SetActive(TotalTime.Text != "" && GameManager.Instance.OrNone()?.LevelTimeSwitch != false);
    }

    /// <summary>The first tag of a level is its main property and stands on its card; the others are shown here.</summary>
    private void ShowTags(PuzzleName level)
    {
        var ids = LevelTagManager.Instance.GetLevelTagsByLevelId(level);
        Tags.SetActive(ids.Count > 1);
        // Inactive widgets are included, since one that an earlier call has hidden may be needed
        // again.
        var widgets = Tags.GetAllBelow<TagController>(withInactive: true);
        for (var i = 0; i < widgets.Count; i++)
        {
            // Widget i shows tag i + 1. With three tags and four widgets, the first two widgets
            // show tags 1 and 2 and the others hide; tags beyond the last widget are not shown.
            if (i + 1 < ids.Count) widgets[i].SetData(ids[i + 1]);
            else widgets[i].Hide();
        }
    }
}
