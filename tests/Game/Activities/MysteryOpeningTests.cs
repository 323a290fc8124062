/*
 * Checks the conditions under which the expeditions open, and which guide is due for the kinds of
 * tasks that are open. The opening test lifts one condition after another on the same player and
 * reads the state after each step. The guide tests go through OpenTasks, which initialises the
 * guides, stores the expeditions as open and rewrites the unlock conditions of the task rows. The
 * managers are static, so each case relies on its own PanelStage to start from a known state.
 */
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>When the expeditions open, and which of their guides is due.</summary>
public sealed class MysteryOpeningTests : IDisposable
{
    private readonly PanelStage stage = new();

    private static MysteryManager Mystery => MysteryManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheExpeditionsOpenWithTheirCityAndItsModelAndStayOpen()
    {
        var player = PlayerDataManager.Instance;
        var conditions = LocalModelManager.Instance.SecretLevel_SecretOpenVersion.GetAllBeans().Single();
        // The test keeps the new entry in a variable, because it unlocks and locks this same
        // object further down.
        var city = player.CityLockState[(City)conditions.CityId] = new();
        AssertState(MysteryOpenState.REMOTE_NOTOPNE);
        // Each step from here lifts only the condition that was reported last. The states
        // therefore also show the order of the checks: the remote state first, then the city, then
        // its model.
        OverallActivityManager.Instance.SetActivityLocalOpenState(
            ActivityOpenStateType.Mystery, conditions.Id, (int)ActivityOpenStateEnum.Started);
        AssertState(MysteryOpenState.NOT_UNLOCKCITY);
        city.IsUnlocked = true;
        AssertState(MysteryOpenState.NOT_UNFINISH_LEVEL);
        player.LevelDataDic[(PuzzleName)conditions.LevelId] = new() { IsFinish = true };
        AssertState(MysteryOpenState.OPEN);
        // Locking the city again must not close the expeditions, since a state that was OPEN once
        // is kept.
        city.IsUnlocked = false;
        AssertState(MysteryOpenState.OPEN);

        static void AssertState(MysteryOpenState state) => Assert.Equal(state, Mystery.GetMysteryOpenState());
    }

    /// <param name="done">The guide that the player has followed already, or nothing.</param>
    [Theory]
    [InlineData(false, false, "", MysteryGuideType.None)]
    [InlineData(true, false, "", MysteryGuideType.level)]
    [InlineData(false, true, "", MysteryGuideType.Star)]
    [InlineData(true, true, "", MysteryGuideType.All)]
    [InlineData(true, true, GuideModuleKeys.MysteryLevel, MysteryGuideType.Star)]
    [InlineData(true, true, GuideModuleKeys.MysteryStar, MysteryGuideType.level)]
    [InlineData(true, true, GuideModuleKeys.MysteryAll, MysteryGuideType.None)]
    [InlineData(true, false, GuideModuleKeys.MysteryLevel, MysteryGuideType.None)]
    public void TheGuideExplainsTheKindsOfTasksThatAreOpenAndNew(bool hasLevels, bool hasStars, string done, MysteryGuideType due)
    {
        OpenTasks(hasLevels, hasStars);
        // The guide is finished only after OpenTasks, which calls Init on the guide manager first.
        if (done != "") GuideMgr.Instance.ForceFinishModule(done, true, false);
        // A tuple is evaluated from left to right, so the call has set type before type is read as
        // the second element. With both kinds open and MysteryLevel done, the pair is (true,
        // Star); with MysteryAll done, it is (false, None).
        Assert.Equal((due != MysteryGuideType.None, due), (Mystery.IsMysteryGuideCanShowAndGetType(out var type), type));
    }

    /// <param name="text">What the guide says first.</param>
    [Theory]
    [InlineData(false, TextId.MysteryGuideStars)]
    [InlineData(true, TextId.MysteryGuideStart)]
    public void TheGuideGreetsWithTheKindOfTasksThatAreOpen(bool hasLevels, int text)
    {
        // Star tasks are open in both cases, so only the level tasks decide between the two
        // greetings.
        OpenTasks(hasLevels, hasStars: true);
        stage.Panels.ShowUI(GameState.MysteryGuidePanel);
        stage.App.Run(1.5f);
        Assert.Equal(Texts.Get(text), stage.App.World.FindComponent<GuideDialog>()!.Msg.Text);
    }

    /// <param name="version">The least version of the game.</param>
    [Theory]
    [InlineData(2010, MysteryOpenState.OPEN)]
    [InlineData(2011, MysteryOpenState.CLIENT_VERSION_ISTOOLOW)]
    public void AnOlderGameIsAskedToUpdate(int version, MysteryOpenState state)
    {
        var record = new OverAllActivityOpenStateRetDataConfig
        {
            activityType = (int)ActivityOpenStateType.Mystery,
            openState = (int)ActivityOpenStateEnum.Started,
            secretOpenVersion = version,
        };
        OverallActivityManager.Instance.ApplyOpenStates([JsonSerializer.SerializeToElement(record, WireJson.Options)]);
        Assert.Equal(state, Mystery.GetMysteryOpenState());
        Assert.Equal(state == MysteryOpenState.OPEN ? "" : Texts.Get(TextId.DailyDrawUpdate), Mystery.GetOpenConditionDesc(state));
        Assert.Equal(Texts.Get(TextId.ComingSoon), Mystery.GetOpenConditionDesc(MysteryOpenState.REMOTE_NOTOPNE));
    }

    /// <summary>Opens all tasks of a kind, or none: those that ask for levels, and those that ask for stars.</summary>
    private static void OpenTasks(bool hasLevels, bool hasStars)
    {
        GuideMgr.Instance.Init();
        UserDataManager.Instance.SetInt("Mystery_CurrentState_DataKey_2", (int)MysteryOpenState.OPEN);
        foreach (var task in Mystery.Tasks.All)
        {
            // Level and city are set to 0 and ask for nothing, so the number of characters alone
            // decides. OpenTasks(true, false) gives level tasks 0, which anybody meets, and star
            // tasks 99, which is more than the player has.
            var isOpen = task.Type == MysteryLevelHandler.LevelType ? hasLevels : hasStars;
            (task.Row.unlockLevel, task.Row.unlockCity, task.Row.unlockRoleCount) = (0, 0, isOpen ? 0 : 99);
        }
    }
}
