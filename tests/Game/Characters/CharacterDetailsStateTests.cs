/*
 * Puts server answers and changed records before the open screen of Petra and checks what it
 * shows. Answers are raised straight on the managers' events, so no request is sent and the effect
 * can be read at once. Where a test changes a record or goods without an event, it refreshes the
 * screen or the tab itself. Alice serves as the other character, whose news must not disturb this
 * screen.
 */
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

/// <summary>What the screen of a character makes of the server's answers.</summary>
public sealed class CharacterDetailsStateTests : CharacterPanelTest
{
    private static CharacterStarLevelManager Upgrades => CharacterStarLevelManager.Instance;

    /// <summary>
    /// Both locked codes lead to the same text. The two that name a level take their numbers from
    /// limitLevel and limitViewLevel, 7 and 4 here, and the general failure uses neither.
    /// </summary>
    [Theory]
    [InlineData(CharactorCode.Locked, "Unlock Petra first")]
    [InlineData(CharactorCode.KnowledgeLocked, "Unlock Petra first")]
    [InlineData(CharactorCode.LevelTooLow, "Reach level 7")]
    [InlineData(CharactorCode.KnowledgeTooLow, "Raise knowledge to level 4")]
    [InlineData(CharactorCode.StarRequestFailed, "Something went wrong")]
    public void ARefusedUpgradeSaysWhatIsMissing(int code, string reason)
    {
        Refuse(code, new() { limitLevel = 7, limitViewLevel = 4 });
        Assert.StartsWith(reason, Stage.Read(GameState.CharactorTipsPanel, "TipsText"), StringComparison.Ordinal);
    }

    [Fact]
    public void MissingGoodsWithoutAnyWayToThemGetNoTip()
    {
        // The photo has no place to send the player to, so the tip panel stays shut.
        Refuse(CharactorCode.LacksGoods, new() { lackItem = new() { itemId = (int)GoodsType.Photo } });
        Assert.False(Stage.Panels.IsOpenPanel(GameState.CharactorTipsPanel));
    }

    [Fact]
    public void TheRiseOfAnotherCharacterIsNotCelebratedHere()
    {
        var alice = RecordOf(CharacterEnum.ALICE);
        // Petra's screen must ignore this, so her level stays 3 and no celebration appears. The
        // answer still has to reach Alice's own record.
        alice.level = 5;
        Upgrades.LevelAnswered.Raise(new() { Data = new() { charactor = alice } });
        var isCelebrated = Screen.Get<CharacterUpgradeResults>()!.LevelUpObj.Owner.ActiveSelf;
        Assert.Equal((3, false), (Petra.CurrentLevel, isCelebrated));
        Assert.Equal(5, CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.ALICE)!.CurrentLevel);
    }

    /// <param name="stages">Behind the last of five stars; there are five.</param>
    /// <param name="isComplete">Whether nothing is left to pay for.</param>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void StarsAreCompleteWithTheLastStage(int stages, bool isComplete)
    {
        // Four stages behind the fifth star leave one to pay for, and the fifth completes it. The
        // two panels change places and don't show together.
        var tab = OpenTab<CharacterDetailItemStarLevelUp>(
            CharacterDetailsUpEnum.StarLevelUp, record => (record.starLevel, record.starSubLevel) = (5, stages));
        Assert.Equal((!isComplete, isComplete), (tab.StarPanel.ActiveSelf, tab.MaxStarPanel.ActiveSelf));
    }

    /// <param name="pieces">How many of the ten that her first form needs.</param>
    /// <param name="isLocked">Whether a lock covers her.</param>
    [Theory]
    [InlineData(9, true)]
    [InlineData(10, false)]
    public void TheLockGoesOnceTheCharacterCanJoin(int pieces, bool isLocked)
    {
        PlayerDataManager.Instance.SetGoods(Petra.GetPieceGoodsType(), pieces);
        // Without an unlocked form the lock depends on the pieces alone. Ten lift it although she
        // hasn't joined yet, and nine don't.
        Petra.AvatarUnlockList.Clear();
        Screen.Refresh();
        Assert.Equal(isLocked, Screen.LockState.ActiveSelf);
    }

    [Fact]
    public void TheTabsWaitForTheRecord()
    {
        var tab = Screen.Tab<CharacterDetailItemLevelUp>().Owner;
        Assert.True(tab.ActiveSelf);
        // A record with nothing but an id counts as not having arrived, so the tab that was
        // visible before is hidden.
        Petra.UpdateInfo(new() { id = Petra.Id });
        Screen.Refresh();
        Assert.False(tab.ActiveSelf);
    }

    [Fact]
    public void TheScreenStaysOpenDuringAGuide()
    {
        Stage.Panels.ShowUI(GameState.GuideForcePanel);
        // While the guide panel is open, a click on the close button has no effect.
        Screen.OnClickCloseBtn();
        Assert.True(Stage.Panels.IsOpenPanel(GameState.CharacterDetailsPanel));
    }

    [Fact]
    public void OnlyOwnersWalkTheStarRoad()
    {
        Screen.SelectItem(CharacterDetailsUpEnum.StarRoad);
        var tab = Screen.Tab<CharacterDetailItemStarRoad>();
        Assert.True(tab.StarRoadBtn.Interactable);
        // A character without forms isn't owned. The tab is refreshed directly, as the change of
        // the list raises no event.
        Petra.AvatarUnlockList.Clear();
        tab.RefreshCharacterInfo();
        Assert.False(tab.StarRoadBtn.Interactable);
    }

    [Fact]
    public void AStarRoadWhoseKitIsNotReleasedIsNotOpenYet()
    {
        Screen.SelectItem(CharacterDetailsUpEnum.StarRoad);
        var tab = Screen.Tab<CharacterDetailItemStarRoad>();
        // The tab says that the road isn't open yet and hides both the kit's picture and the
        // steps.
        Assert.Equal(
            (Texts.Get(TextId.TaskNotOpenYet), false, false),
            (tab.StarRoadUnlockText.Text, tab.KitUnCompleteImg.Owner.ActiveSelf, tab.StepObj.ActiveSelf));
    }

    [Fact]
    public void ASecondFormIsShownOnceItIsUnlockedAndAfterThatThePlayerChooses()
    {
        var (first, second) = (Petra.GetName(CharacterForm.First), Petra.GetName(CharacterForm.Second));
        Assert.Equal(first, NameAfterUnlockOf(CharacterEnum.PETRA)); // She has only one form yet.
        Petra.AvatarUnlockList.Add(CharacterForm.Second);
        Assert.Equal(first, NameAfterUnlockOf(CharacterEnum.ALICE));
        // Petra's own unlock switches the screen to the second form. The same change of the list
        // had no effect when the event named Alice.
        Assert.Equal(second, NameAfterUnlockOf(CharacterEnum.PETRA));
        // Each click changes to the other form. Alice's event afterwards makes the screen update
        // without undoing the choice.
        foreach (var chosen in new[] { first, second })
        {
            Screen.CollectionBtnObj.OnClickCollectionBtn();
            Assert.Equal(chosen, NameAfterUnlockOf(CharacterEnum.ALICE));
        }

        string NameAfterUnlockOf(CharacterEnum character)
        {
            // The event is handled within the call, so the name can be read right after it.
            CharacterDataManager.Instance.UnlockChanged.Raise((int)character);
            return Screen.Header.CharacterName.Text;
        }
    }

    private static void Refuse(int code, ResCharactorData reasons)
    {
        // The answer carries Petra's record, because the screen passes over answers about other
        // characters.
        reasons.charactor = RecordOf(CharacterEnum.PETRA);
        Upgrades.StarAnswered.Raise(new() { Failure = NetFailure.Refused, Code = code, Data = reasons });
    }
}
