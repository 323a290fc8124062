/*
 * Fills the season's part of the main screen from the season data and the arena manager, and keeps
 * its countdown running. When the countdown ends, the season is marked as being counted and the
 * server is asked repeatedly what follows. The answer refreshes the whole ArenaPanel, which calls
 * Show again and so starts the countdown for the new period.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The season on the main screen: its name and dates, the time left of the week, and what it can be won.</summary>
public sealed class ArenaSeasonView : Component
{
    private const long SecondsOfADay = 86400;
    private const float SecondsToFirstQuestion = 2;
    private const float SecondsBetweenQuestions = 30;

    public Text RewardTitleText = null!;
    public Text RestTimeTitle = null!;
    public Text SeasonTimeText = null!;

    /// <summary>Places are being counted.</summary>
    public SceneObject RestTimeSettlementObj = null!;
    public Text SeasonWillStartTip = null!;
    public RewardPicture PlayerShowBGImgFirst = null!;
    public RewardPicture PlayerShowBGImgSecond = null!;

    /// <summary>The season's kit, with its rarity.</summary>
    public RewardPicture KitPicture = null!;
    public Text KitName = null!;
    public Image RarityImg = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Show(ArenaGloableMessageData season)
    {
        RewardTitleText.Text = Arena.GetArenaName();
        ShowKit((Kit)Arena.GetLevelKitId());
        ShowCharacter(CharacterDataManager.Instance.GetCharacterDataById(Arena.GetCurrentSeasonCharacterId()));
        ShowTimes(season);
    }

    private void ShowKit(Kit kit)
    {
        KitPicture.ShowKit(kit);
        KitName.Text = LevelNames.Of(kit);
        RarityImg.Sprite = RarityManager.Instance.GetKitRarityMidIconSpriteByKit(kit);
        // A kit without a rarity sprite hides the image instead of keeping it enabled with nothing
        // to draw.
        RarityImg.Enabled = RarityImg.Sprite != null;
    }

    /// <summary>Both forms, if there are two.</summary>
    private void ShowCharacter(CharacterData? character)
    {
        // The first picture takes the character as it is. The second gets null unless the
        // character has IsLevelCharacter set, which also covers a missing character.
        PlayerShowBGImgFirst.ShowFullBody(character);
        PlayerShowBGImgSecond.ShowPortrait(
            character is { IsLevelCharacter: true } ? CharacterPictures.FullBody(character, CharacterForm.Second) : null);
    }

    private void ShowTimes(ArenaGloableMessageData season)
    {
        // The two flags come from different sources, so both can be true at once. The caption then
        // follows the counting, since isCounting is tested first, and the season's dates show only
        // when neither is set.
        var isClosed = Arena.IsRemoteNotOpen();
        var isCounting = season.ArenaState == ArenaStatus.SETTLE_ACCOUNTS;
        RestTimeSettlementObj.SetActive(isCounting);
        SeasonWillStartTip.Owner.SetActive(isClosed);
        SeasonWillStartTip.Text = Texts.Get(TextId.ArenaNextSeasonStarts, Day(season.nextSeasonStartTime));
        SeasonTimeText.Owner.SetActive(!isClosed && !isCounting);
        SeasonTimeText.Text = Texts.Labelled(TextId.ArenaSeason, Dates());
        var caption = isCounting ? TextId.ArenaCountingFor : isClosed ? TextId.ArenaNextSeason : TextId.ArenaWeekEndsIn;
        Countdown.Show(RestTimeTitle, Arena.PeriodEnd, seconds => Left(caption, seconds), () => End(season));
    }

    /// <summary>Until the server tells what follows, the places count as being counted.</summary>
    private void End(ArenaGloableMessageData season)
    {
        // Changes the passed season object itself, so whatever reads its state from then on finds
        // the places being counted, before any reply has come.
        season.ArenaState = ArenaStatus.SETTLE_ACCOUNTS;
        RestTimeTitle.Text = Texts.Get(TextId.KitRankSettling);
        // End can run again for a period that is already over; cancelling first keeps a single
        // series of questions. They go out 2 seconds after the end, then at 32, 62 and so on.
        CancelCalls(AskWhatFollows);
        CallLater(AskWhatFollows, SecondsToFirstQuestion, every: SecondsBetweenQuestions);
    }

    private void AskWhatFollows() => Arena.RenewSeason(() =>
    {
        // The screen may have been destroyed while the request was under way, and then there is
        // nothing left to update.
        if (this == null) return;

        // The repeats stop only once the callback runs; until then the next question still goes
        // out after 30 seconds. Cancelling comes before the refresh, because the refresh may reach
        // End and schedule new questions that must stay.
        CancelCalls(AskWhatFollows);
        Owner.GetAbove<ArenaPanel>()?.Refresh();
    });

    private static string Left(int caption, long seconds)
    {
        // The last day is coloured, its boundary included: 86400 seconds left gives coloured text,
        // 86401 plain.
        var time = U2TimeUtils.CommonTimeFormat(seconds, colon: false);
        return Texts.Labelled(caption, seconds <= SecondsOfADay ? $"<color=#FF9C85>{time}</color>" : time);
    }

    /// <summary>The dates that the server names.</summary>
    internal static string Dates() => ArenaPanel.Season is { } season ? $"{Day(season.seasonStartDate)} – {Day(season.seasonEndDate)}" : "";

    /// <summary>
    /// Parsing is independent of the device's language; only the output goes through Texts. A text
    /// that can't be parsed is shown unchanged.
    /// </summary>
    private static string Day(string date) =>
        DateTime.TryParse(date, CultureInfo.InvariantCulture, out var day) ? Texts.Date(day) : date;
}
