/*
 * Plays the expeditions through their panels: the guide, a dispatch and its reward, the next day,
 * locked tasks, red dots and the ways in and out. The constructor gives the player one more
 * character, restarts the game so that the server knows of it, and marks the expeditions as open.
 * Most tests then finish the guide by force, open a panel, click as a player would and let the
 * game settle before they look. Some build a MysteryBaseData from their own row instead, to
 * control exactly what a task asks for. StartGuide, Open and TakeResult hold the steps that
 * several tests share.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class MysteryTests : ActivityTest
{
    private const string Choice = "MysteryGoBattlePanel";

    private static MysteryManager Mystery => MysteryManager.Instance;

    /// <summary>
    /// Counts finished tasks of the level type only; a finished star task does not change it.
    /// </summary>
    private static int Done => Mystery.Tasks.Count(MysteryLevelHandler.LevelType, MysteryTaskStatus.FinishDispatch);

    public MysteryTests()
    {
        // The server learns of the character with the next login.
        CharacterDataManager.Instance.UnlockCharacterById((int)CharacterEnum.LILI);
        // The unlock has to settle before the restart, or the new session might begin without the
        // character.
        Settle(2);
        Game.Restart();
        UserDataManager.Instance.SetInt("Mystery_CurrentState_DataKey_2", (int)MysteryOpenState.OPEN);
        Hub.RequestActivityOpenStateData(false);
        Settle();
    }

    /// <param name="sparks">What the tasks of the other kind ask for. Without any, the guide ends before them.</param>
    [Theory]
    [InlineData(GameState.MyWorld, 0, GameState.MysteryPanel)]
    [InlineData(GameState.SecondWorldPanel, 1, GameState.MysteryGoBattlePanel)]
    public void TheGuideLeadsToTheFirstExpedition(GameState start, int sparks, GameState end)
    {
        Own(GoodsType.Charactor_UpStar, 100);
        CharacterStarLevelManager.Instance.UpdateCharacterStar(sparks, (int)CharacterEnum.LILI, SendOptions.Silent);
        Unlock(FunctionIdType.Explore);
        Ui.HideAllUI();
        Ui.ShowUI(start);
        Settle();
        Mystery.ShowMysteryGuide();
        Settle();
        // The guide is followed for as long as the condition holds, so this stops with the first
        // finished level task.
        FollowGuides(() => Done == 0);
        TakeResult();
        // After the first expedition a guide is still due only if the character has a spark and
        // can do a task of the other kind.
        Assert.Equal((1, sparks > 0), (Done, Mystery.IsMysteryGuideCanShowAndGetType(out _)));
        // With 0 sparks the condition is false from the start, and the player stays on
        // MysteryPanel. With 1 spark the guide goes on to the choice of a team for the star task.
        FollowGuides(() => Mystery.IsMysteryGuideCanShowAndGetType(out _));
        Assert.Equal(end, Ui.GetCurrentState());
    }

    [Fact]
    public void TheGuideBeginsAnewAfterAQuitUntilATeamHasLeft()
    {
        // Each round follows the guide up to a later step, quits before any team has left, and
        // starts over. That the next round can reach its step at all shows that the guide was not
        // taken as done.
        foreach (var step in new[] { 0, 1, 3, 5 })
        {
            StartGuide();
            FollowGuides(() => !GuideMgr.Instance.IsModuleFinishStep(GuideModuleKeys.MysteryAll, step));
            Assert.Equal(0, Done);
            Game.Restart();
        }

        StartGuide();
        FollowGuides(() => Done == 0);
        Assert.Equal(1, Done);
        Game.Restart();
        Mystery.ShowMysteryGuide();
        // Now that a team has left, asking for the guide opens no panel, even after a restart.
        Assert.Equal((false, false), (Ui.IsOpenPanel(GameState.MysteryGuidePanel), Mystery.IsMysteryGuideCanShowAndGetType(out _)));
    }

    [Fact]
    public void WhatAnExpeditionBringsIsKeptAndTheNextDayEverybodyIsFreeAgain()
    {
        // Without this the guide would be due and could get in the way of the clicks below.
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.MysteryAll, true, false);
        Open();
        Click("NotOpenBtn", "MysteryDispatchTipPanel/button");

        // The task for beginners is the only one that a new character can do.
        Game.Hand.Click(Panel<MysteryPanel>(GameState.MysteryPanel).LevelList.Items[0].DispatchBtn);
        Settle();
        Click($"{Choice}/Card1", $"{Choice}/DispatchBtn");
        TakeResult();
        // The only possible task is done, so nothing is left to point at or to send, and at least
        // one other task shows its characters as resting.
        Assert.False(Mystery.IsRedPoint());
        Assert.False(Panel<MysteryPanel>(GameState.MysteryPanel).SendAllBtn.Interactable);
        Assert.True(Panel<MysteryPanel>(GameState.MysteryPanel).LevelList.Items.Exists(item => item.Resting.IsActive));
        Game.Restart();
        // Read after the restart, so both values come from what was kept: two tokens from one
        // finished task.
        Assert.Equal((2, 1), (Player.GetGoods(GoodsType.MysteryToken), Done));

        Open();
        // The panel stays open while the day changes, so it has to refresh itself without being
        // opened again.
        SkipTo(TimeManager.Now.Date.AddDays(1).AddHours(12));
        Settle(2);
        Assert.Equal(0, Done);
        // Full alpha and no resting mark mean that each task can be chosen again.
        Assert.All(
            Panel<MysteryPanel>(GameState.MysteryPanel).LevelList.Items,
            item => Assert.Equal((1, false), (item.DispatchBtn.Get<Image>()!.Alpha, item.Resting.ActiveSelf)));
        Click("SendAllBtn");
        TakeResult();
        // The second expedition adds its 2 tokens to the 2 of the day before.
        Assert.Equal(4, Player.GetGoods(GoodsType.MysteryToken));
    }

    [Fact]
    public void EachPlaceOfATeamTellsWhatItAdds()
    {
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.MysteryAll, true, false);
        CharacterDataManager.Instance.UnlockCharacterById((int)CharacterEnum.ALICE);
        // The team has two places with different rewards, 2 and 5, so that mixed-up places would
        // show.
        var row = new MysteryBattleItemData { id = 1, dispatchRoleLevel = 1, rolePositionCount = 2, rewardNumber1 = 2, rewardNumber2 = 5 };
        Ui.ShowUIWithInputData(
            GameState.MysteryGoBattlePanel, UIGroup.SECOND, new MysteryBaseData(MysteryLevelHandler.LevelType, row));
        Settle();

        // The button chooses the same ones when it is pressed again.
        var panel = Panel<MysteryGoBattlePanel>(GameState.MysteryGoBattlePanel);
        panel.Call("OnAutoClick");
        panel.Call("OnAutoClick");
        // The third place is beyond rolePositionCount and shows no score. The first two would
        // differ if the second press had emptied or doubled the team.
        Assert.Equal(["+2", "+5", ""], panel.Places.Select(place => place.ScoreText.Text));
    }

    [Fact]
    public void ATaskThatIsTooHardForEverybodySaysSo()
    {
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.MysteryAll, true, false);
        // Level 99 is out of reach for the characters here, so the automatic choice finds nobody
        // and says so in a toast.
        var row = new MysteryBattleItemData { id = 1, dispatchRoleLevel = 99, rewardID = (int)GoodsType.Charactor_UpLevel };
        Ui.ShowUIWithInputData(GameState.MysteryGoBattlePanel, UIGroup.SECOND, new MysteryBaseData(MysteryLevelHandler.LevelType, row));
        Settle();
        Panel<MysteryGoBattlePanel>(GameState.MysteryGoBattlePanel).Call("OnAutoClick");
        Settle();
        Assert.Equal(Texts.Get(TextId.MysteryNobody), ToastText);
    }

    [Fact]
    public void ATapClosesTheCoinsOfAnExpedition()
    {
        var paid = new MysteryDispatchData
        {
            secretId = MysteryLevelHandler.LevelType,
            secretRewards = [new(1, [new() { itemId = (int)GoodsType.Coin, itemNum = 5 }])],
        };
        Ui.ShowUIWithInputData(GameState.MysteryDispatchResultRewardPanel, UIGroup.SECOND, paid);
        Settle();
        Game.Hand.Click("MysteryDispatchResultRewardPanel/Viewport");
        // Only a few frames pass after the tap, so it is the tap that closes the panel and not a
        // long wait.
        Game.App.Frames(3);
        Assert.False(Ui.IsOpenPanel(GameState.MysteryDispatchResultRewardPanel));
    }

    [Fact]
    public void ATaskThatIsNotOpenTicksOnlyWhatThePlayerHas()
    {
        // The row asks for a model that is not built and leaves unlockRoleCount at 0. The place is
        // therefore missing, while the condition on characters is met by anyone.
        var row = new MysteryBattleItemData { id = 1, unlockLevel = (int)Unbuilt };
        Ui.ShowUIWithInputData(
            GameState.MysteryDispatchTipPanel, UIGroup.SECOND, new MysteryBaseData(MysteryLevelHandler.LevelType, row));
        Settle();
        var panel = Panel<MysteryDispatchTipPanel>(GameState.MysteryDispatchTipPanel);
        Assert.Equal((false, true), (panel.PlaceMet.ActiveSelf, panel.CharactersMet.ActiveSelf));
    }

    [Fact]
    public void ALockedTaskNamesTheFirstThingThatIsMissing()
    {
        // The city must still be locked, or the second step below would have nothing to report.
        var city = Player.CityLockState.First(each => !each.Value.IsUnlocked).Key;
        var task = new MysteryBaseData(
            MysteryLevelHandler.LevelType, new() { id = 1, unlockLevel = (int)Unbuilt, unlockCity = (int)city, unlockRoleCount = 3 });
        // All three conditions are unmet at first. Each step meets the one just named, which shows
        // their order: the model, the city, then the characters, where 1 of 3 is reported.
        Assert.Equal(Texts.Get(TextId.FinishFirst, LevelNames.Of(Unbuilt)), Missing());
        Player.SetFinishStatus(Unbuilt, true);
        Assert.Equal(Texts.Get(TextId.MysteryReachFirst, MysteryWords.NameOf(city)), Missing());
        Player.CityLockState[city].IsUnlocked = true;
        Assert.Equal(Texts.Get(TextId.MysteryCharacters, 1, 3), Missing());

        // What was open once stays open.
        task.Row.unlockRoleCount = 0;
        // KeepOpen is called while the task asks for no characters. Raising the count to 3
        // afterwards would lock it, had the opening not been remembered.
        task.KeepOpen();
        task.Row.unlockRoleCount = 3;
        Assert.Equal(MysteryTaskStatus.CanDispatch, task.TaskStatus);

        string Missing() => MysteryWords.MissingFor(task, characters: 1);
    }

    [Fact]
    public void OnceSomebodyIsOutOnlyNewTasksHaveADot()
    {
        var tasks = Mystery.Tasks.All.Where(task => task.Type == MysteryLevelHandler.LevelType).ToList();
        (tasks[1].Row.dispatchRoleLevel, tasks[1].Row.unlockRoleCount) = (1, 1);
        foreach (var task in tasks) task.MarkSeen();
        Assert.True(tasks[1].IsPossible && Mystery.IsTabRed(MysteryLevelHandler.LevelType));

        // Status 1 on the first task means that somebody is out. The second task was seen already,
        // so it no longer gives the tab a dot.
        tasks[0].Row.status = 1;
        Assert.False(Mystery.IsTabRed(MysteryLevelHandler.LevelType));
    }

    [Fact]
    public void TheWayBackLeadsToTheTabThatWasLeft()
    {
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.MysteryAll, true, false);
        Open();
        // The panel opens on the level tab, so only a remembered choice can bring the star tab
        // back.
        Click("StarTab");
        Ui.GoTo(GameState.StorePanel);
        Settle();
        Ui.Back(GameState.StorePanel);
        Settle(2);
        Assert.True(Panel<MysteryPanel>(GameState.MysteryPanel).StarList.Owner.IsActive);
    }

    [Fact]
    public void ATaskMayAskForACityOfTheSecondWorld()
    {
        var task = new MysteryBaseData(MysteryLevelHandler.LevelType, new() { id = 1, unlockCity = (int)City.Bilbao1 });
        Assert.False(task.IsCityUnlocked);
        // The same task object changes its answer, so the lock is looked up at each call and not
        // kept from the constructor.
        SecondWorldManager.Instance.SetCityLockStatue((int)City.Bilbao1);
        Assert.True(task.IsCityUnlocked);
    }

    [Fact]
    public void ATaskThatAnotherDeviceHasDoneIsShownAsDoneAfterTheRefusal()
    {
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.MysteryAll, true, false);
        Open();
        Game.Hand.Click(Panel<MysteryPanel>(GameState.MysteryPanel).LevelList.Items[0].DispatchBtn);
        Settle();
        Click($"{Choice}/Card1");
        // Plays the other device: the request goes to the server directly and its reply is
        // ignored, so the open panel still takes the task for free.
        var request = new MysteryDispatchReqData(MysteryLevelHandler.LevelType, 1, [(int)CharacterEnum.LILI], 0);
        NetWorkManager.Instance.Send<MysteryDispatchData>(NetMessageId.MYSTERY_DISPATCH, request, _ => { }, SendOptions.Silent);
        Settle();

        // The server refuses this second dispatch. Confirming the dialog must leave the task shown
        // as done, though this panel never sent it with success.
        Click($"{Choice}/DispatchBtn", "YesBtnObj");
        Settle();
        Assert.Equal(1, Done);
    }

    [Theory]
    [InlineData(GoodsType.Charactor_UpLevel, true)]
    [InlineData(GoodsType.Charactor_UpStar, false)]
    public void TheWayToMaterialOpensTheTabThatHasIt(GoodsType material, bool isForLevels)
    {
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.MysteryAll, true, false);
        Ui.ShowUIWithInputData(GameState.CharacterHowToGetNeedGoodsDialog, UIGroup.SECOND, material);
        var ways = Panel<CharacterHowToGetNeedGoodsDialog>(GameState.CharacterHowToGetNeedGoodsDialog);
        if (isForLevels) ways.OnGoToMysteryExp();
        else ways.OnGoToMysteryStarUp();
        Settle();
        // Only one of the two lists is active at a time, so an inactive level list stands for the
        // star tab.
        Assert.Equal(isForLevels, Panel<MysteryPanel>(GameState.MysteryPanel).LevelList.Owner.ActiveSelf);
    }

    /// <summary>
    /// Brings the player to MyWorld with exploring unlocked and no other panel open, which is where
    /// the guide is started from.
    /// </summary>
    private void StartGuide()
    {
        Unlock(FunctionIdType.Explore);
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MyWorld);
        Settle();
        Mystery.ShowMysteryGuide();
        Settle();
    }

    private void TakeResult()
    {
        // The wait lets the reward panel appear before the tap, and the second one lets it close
        // before the caller looks on.
        Settle(3);
        Game.Hand.Click("MysteryDispatchResultRewardPanel/Viewport");
        Settle(3);
    }

    private void Open()
    {
        Ui.ShowUIWithInputData(GameState.MysteryPanel, UIGroup.SECOND, MysteryPanelFromType.Level);
        Settle(2);
    }
}
