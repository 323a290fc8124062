/*
 * Drives the tower past its end, or bars the player, and checks what is kept, converted or
 * refused. The constructor gives a running round with the first kit chosen; tests then either move
 * the clock beyond EndDate and call ResetDataFromServer, which settles portraits and rides, or
 * change the open state under an open dialog. State lives in singletons such as FortuneManager, so
 * the order of arranging, passing the end and refreshing matters.
 */
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>What comes of pieces, fragments and rides when the tower closes, is won, or bars the player.</summary>
public sealed class FortuneEndTests : ActivityTest
{
    private const float SecondsOfAFloor = 6;

    /// <summary>
    /// xUnit builds a new instance for each test case, so this runs again for each row of a theory
    /// too.
    /// </summary>
    public FortuneEndTests()
    {
        Unlock(FunctionIdType.Fortune);
        StartRound(ActivityOpenStateType.Fortune);
        Tower.ChangeKit(0);
    }

    private static FortuneManager Tower => FortuneManager.Instance;

    private static CharacterData Petra => Tower.Character!;

    /// <param name="forms">The forms of the character that the player has.</param>
    /// <param name="missing">How many pieces of each portrait the player lacks.</param>
    /// <param name="heads">Which portraits come at the end: the usual one, and that of the second form.</param>
    [Theory]
    [InlineData("First", 0, "usual")]
    [InlineData("First Second", 0, "usual second")]
    [InlineData("First Second", 1, "")]
    [InlineData("", 0, "")]
    public void AtTheEndThePiecesOfPortraitsBecomePortraitsOfFormsThatThePlayerHas(string forms, int missing, string heads)
    {
        // RemoveEmptyEntries turns "" into no forms at all; without it Enum.Parse would get an
        // empty string and throw.
        Petra.AvatarUnlockList.AddRange(forms.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<CharacterForm>));
        // With missing at 0 the player has exactly what is needed, and with 1 is a single piece
        // short, so the rows test both sides of the limit.
        Petra.ChangeNormalHeadPieceCount(Petra.NeedNormalHeadPieceCount - missing);
        Petra.ChangeHeterochromiaHeadPieceCount(Petra.NeedHerHeadPieceCount - missing);
        // The same refresh before the end must unlock nothing, which shows that the date makes the
        // difference and not the call.
        Tower.ResetDataFromServer();
        Assert.Equal("", Heads());

        SkipTo(Tower.EndDate.AddHours(1));
        Tower.ResetDataFromServer();
        Assert.Equal(heads, Heads());

        // Trim removes the space that stays when a portrait is missing: only the usual one gives
        // "usual ", and none gives " ".
        static string Heads() =>
            $"{(Petra.IsNormalHeadUnlocked() ? "usual" : "")} {(Petra.IsHeterochromiaHeadUnlocked() ? "second" : "")}".Trim();
    }

    [Fact]
    public void ACharacterWithoutPortraitsGetsNoneAtTheEnd()
    {
        // Both forms are owned, so only the needs of zero set next can hold the portraits back.
        // Comparing owned with needed pieces alone would pass at 0 of 0.
        Petra.AvatarUnlockList.AddRange([CharacterForm.First, CharacterForm.Second]);
        (Petra.MetaData.NormalHeadPieceCount, Petra.MetaData.HerHeadPieceCount) = (0, 0);
        SkipTo(Tower.EndDate.AddHours(1));
        Tower.ResetDataFromServer();
        Assert.Equal((false, false), (Petra.IsNormalHeadUnlocked(), Petra.IsHeterochromiaHeadUnlocked()));
    }

    [Fact]
    public void TheTowerIsAWayToItsCharacterOnlyWhileItRuns()
    {
        Assert.Equal((true, false, CharacterGetManner.Fortune), Way());
        SkipTo(Tower.EndDate.AddHours(1));
        // An hour after the end the status says running and ended together, so IsRunning alone
        // does not show that the tower still leads to its character.
        Assert.Equal((true, true, CharacterGetManner.DailyGaCha), Way());

        static (bool IsOpenToPlayer, bool IsEnded, CharacterGetManner? ToSecondForm) Way()
        {
            var status = CharacterWays.StatusOf(CharacterGetManner.Fortune, Petra)!.Value;
            return (status.IsRunning, status.IsEnded, CharacterWays.WayToSecondForm(Petra)?.Manner);
        }
    }

    [Fact]
    public void ARideThatTheTowerCollectedAtItsEndCannotGoOn()
    {
        Tower.SkipGuide();
        Tower.TowerStart();
        Tower.FloorDrawCard(0);
        var won = Tower.GetRewardCache();
        Open(OverallActivityType.Fortune);
        Assert.Contains(Texts.Get(TextId.FortuneGoOnQuestion), DialogText);

        Run(ActivityOpenStateType.Fortune);
        // The state changes while the question is still on screen, so the click on Yes answers for
        // a ride that has been collected meanwhile.
        Tower.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Tower.ApplyOpenState(Tower.GetActivityOpenStateData()!);
        Click("YesBtnObj");
        Settle(2);
        Assert.False(Ui.IsOpenPanel(GameState.FortuneLotteryDrawPanel));
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");
        Assert.False(Ui.IsOpenPanel(GameState.OverallActivtyBar));
        // The storage was empty before, so equality means that the rewards arrived complete and
        // only once.
        Assert.Equal(won, Tower.GetRewardStorage());
    }

    [Fact]
    public void FragmentsAreExchangedOnceAndOnlyWhenTheServerAnswers()
    {
        Tower.SkipGuide();
        Tower.AddStorage((int)FragmentType.Fortune_Cmn2_Stamp, 7);
        var coins = Player.GetGoods(GoodsType.Coin);
        OpenExchange();
        // The reply is lost here, and the stamps and coins must both stay as they were; the
        // exchange may not happen halfway.
        FailToReachServer(() => Game.Hand.Click("FortuneCompensationPanel/button"));
        Click("YesBtnObj");
        Assert.Equal((7, coins), (Tower.GetRewardStorage()[(int)FragmentType.Fortune_Cmn2_Stamp], Player.GetGoods(GoodsType.Coin)));

        OpenExchange();
        ClickTwice("FortuneCompensationPanel/button");
        // Seven stamps at 10 coins make 70; if the second click paid too, it would be 140.
        Assert.Equal(coins + 70, Player.GetGoods(GoodsType.Coin));
        Assert.DoesNotContain(Tower.GetRewardStorage(), item => item.Value > 0);

        void OpenExchange()
        {
            Ui.ShowUI(GameState.FortuneCompensationPanel, UIGroup.SECOND);
            Settle();
        }
    }

    [Fact]
    public void WhoIsBarredIsToldSoAtTheGuideTheTowerAndTheWheel()
    {
        Open(OverallActivityType.Fortune);
        // The guide was not skipped, so its start button comes first. The bar is lifted after each
        // refusal, so that the way to the next button is open again.
        foreach (var button in new[] { "FortuneGuidePanel/StartBtnObj", "JoinBtnObj", "SpinBtn" })
        {
            if (button == "SpinBtn") Click("WheelBtn");
            AntiCheatingManager.Instance.IsCheatingPlayer = true;
            Click(button);
            Assert.Contains(Texts.Get(TextId.ActivityBarred), DialogText);
            Click("YesBtnObj");
            AntiCheatingManager.Instance.IsCheatingPlayer = false;
        }

        // A refusal must cost nothing: no ride has begun and the wheel's free ticket is still
        // there.
        Assert.False(Tower.HasOpenRide);
        Assert.True(TurnTableManager.Instance.IsShowFreeTicketRedPoint());
    }

    [Fact]
    public void EveryFragmentTellsItsName()
    {
        int[] fragments = [.. Enum.GetValues<FragmentType>().Select(type => (int)type).Where(id => Tower.GetIconName(id) != "")];
        Assert.Equal(5, fragments.Length);
        // The added "" makes the check fail also when a fragment has an empty name, not only when
        // two share one.
        Assert.Distinct(fragments.Select(FortuneTexts.Fragment).Append(""));
    }
}
