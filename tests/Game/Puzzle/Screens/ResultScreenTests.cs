/*
 * Covers what the result screen offers besides coins and pictures: placing the level's character,
 * making the model the home page, rebuilding it, and showing its time and record. The tests finish
 * a level through the base class, click the real buttons and compare labels, positions and texts.
 * Several reopen the level, because a placed character has to last from one visit to the next
 * while the mark of a new record must not.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Puzzle.Screens;

public sealed class ResultScreenTests : ResultScreenTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCharacterButtonPlacesAndHidesTheLevelsCharacter(bool isReplayed)
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI)!;
        character.UpdateInfo(new() { level = 1 });
        // The character needs its level and at least one unlocked form before the button has
        // something to place.
        character.AvatarUnlockList.Add(CharacterForm.First);
        Open(PuzzleName.EightyDaysGlobe);
        if (isReplayed) Replay();
        FinishNow();
        Hand.Click("SetCharacter");
        ClickWhenShown("ActionBtn");
        // The current object can be missing while the character loads. Comparing with true makes
        // that count as not yet shown, so the wait goes on.
        App.RunUntil(() => CharacterLoadManager.Instance.CurrentGameObject.OrNone()?.IsActive == true);

        // It still stands there on the next visit.
        Reopen(PuzzleName.EightyDaysGlobe);
        App.RunUntil(() => CharacterLoadManager.Instance.CurrentGameObject.OrNone()?.IsActive == true);
        ClickWhenShown("SetCharacter");
        Assert.False(CharacterLoadManager.Instance.CurrentGameObject!.IsActive);
    }

    [Fact]
    public void ACharacterWithOneOfItsTwoFormsIsShownAndHiddenInThat()
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.PETRA)!;
        character.UpdateInfo(new() { level = 5 });
        character.AvatarUnlockList.Add(CharacterForm.First);
        Open(PuzzleName.CleopatraMainGate);
        FinishNow();
        Hand.Click("SetCharacter");
        ClickWhenShown("ActionBtn");
        Level.Wait(2);
        var button = App.World.FindComponent<ResultCharacterButton>()!;
        // The label names what the next tap will do. A visible character offers hiding, a hidden
        // one offers its form, and the form that isn't unlocked never comes up in the round.
        var labels = new List<string> { button.ButtonCharacterText.Text };
        for (var tap = 0; tap < 2; tap++)
        {
            Hand.Click("SetCharacter");
            Level.Wait(0.5f);
            labels.Add(button.ButtonCharacterText.Text);
        }

        Assert.Equal(new[] { TextId.CharacterHide, TextId.CharacterFirstForm, TextId.CharacterHide }.Select(id => Texts.Get(id)), labels);
    }

    [Fact]
    public void MakingTheModelTheHomePagePaysItsCoinsAndLeadsThere()
    {
        Finish();
        var expected = Coins + Owed;
        var button = App.World.FindComponent<PuzzleResultPanel>()!.GuideMainTutorial;
        button.Owner.SetActive(true); // New players don't have it yet.

        // The house is the home page, and at first the server refuses to change that.
        SmallHouseManager.Instance.AdoptLogin(SmallHouseManager.Instance.Data.Room, shownRoomId: 1);
        // The refusal lasts only as long as this block, so the same button can succeed right after
        // it.
        using (new BadLine(App) { Fault = LineFault.Refusal })
        {
            button.OnClickSetMainPage();
            Answer(yes: false);
            App.RunUntilIdle();
        }

        button.OnClickSetMainPage();
        Answer(yes: true);
        // The way to the home page leads through the normal exit, and the owed coins must be paid
        // on it without a click on a claim button.
        AwaitExit();
        WaitFor(GameState.MyWorld);
        Assert.Equal(expected, Coins);
    }

    /// <param name="lift">In a wide window the card stands beside the model and covers little of it.</param>
    [Theory]
    [InlineData(540, 960, 0.55f)]
    [InlineData(1920, 1080, 0.1f)]
    public void AFinishedLevelOwesNothingAndCanBeRebuilt(int width, int height, float lift)
    {
        App.Screen.Resize(width, height);
        OpenRewardPage();
        // The close button stays out of reach while coins are owed. After the claim it is there on
        // the next visit, as nothing can be lost by closing.
        Assert.False(Hand.Sight.CanTouch("showMode/CloseBtn"));
        Hand.Click("RewardCoinBtn");
        AwaitExit();

        Reopen();
        Assert.True(Hand.Sight.CanTouch("showMode/CloseBtn"));
        var target = Play.CameraControl!.Target!;
        // The height is read while the result is still open, so it is the lowered aim. Back in
        // building, the aim must be higher by 0.55 in the tall window and by 0.1 in the wide one.
        var aim = target.Position.Y;
        Hand.Click("showMode/ReplayBtn");
        Answer(yes: true);
        App.RunUntil(() => BattlePanel.Current != null && BattlePanel.Current.Tray.Left > 0);

        // The result had lifted the model in the picture, by looking below it.
        Assert.Equal(aim + lift, target.Position.Y, 0.01f);
    }

    [Fact]
    public void ARecordIsNewOnItsFirstResultOnly()
    {
        Finish();
        Store.SetFloat($"{Model}_currentLevelTimeKey", 65);
        Play.SetNewRecord(true, beatsEarlier: true);
        // Each ShownTime is a visit of its own, so the order of these two lines is the test: the
        // first visit uses up the mark and the second shows the plain time.
        Assert.Equal(DescriptionPage.FormatTime(65, isNewRecord: true), ShownTime());
        Assert.Equal(DescriptionPage.FormatTime(65, isNewRecord: false), ShownTime());

        string ShownTime()
        {
            Reopen();
            return App.World.FindComponent<DescriptionPage>()!.TotalTime.Text;
        }
    }

    [Fact]
    public void ATapEndsTheCelebrationOfANewRecord()
    {
        Finish();
        var badge = App.World.FindComponent<PuzzleResultPanel>()!.NewRecord;
        badge.Show(65);
        App.Run(0.5f);
        Assert.Equal(("01:05", true), (badge.NewRecordText.Text, badge.Owner.IsActive));
        Hand.Click(new System.Numerics.Vector2(270, 700));
        Assert.False(badge.Owner.IsActive);

        // The next one is seen after the last has faded.
        badge.Show(60);
        // This time the badge fades by itself instead of being tapped away. The next one must
        // start fully visible again and not keep the faded alpha.
        App.RunUntil(() => !badge.Owner.IsActive);
        badge.Show(3725);
        App.Run(0.5f);
        Assert.Equal(("01:02:05", 1), (badge.NewRecordText.Text, badge.Get<PanelGroup>()!.Alpha));
    }

    /// <summary>
    /// 3725 seconds are 3600 + 2 × 60 + 5, written 01:02:05. The hours appear from exactly 3600 on,
    /// and 65 seconds need only minutes and seconds.
    /// </summary>
    [Theory]
    [InlineData(0, false, "")]
    [InlineData(65, false, "Time 01:05")]
    [InlineData(3600, false, "Time 01:00:00")]
    [InlineData(3725, false, "Time 01:02:05")]
    [InlineData(3725, true, "New record: 01:02:05")]
    public void TheTimeIsWrittenWithHoursOnlyWhenThereAreAny(int seconds, bool isRecord, string text) =>
        Assert.Equal(text, DescriptionPage.FormatTime(seconds, isRecord));

    private void Replay()
    {
        Play.Replay();
        Level.Wait(2);
    }
}
