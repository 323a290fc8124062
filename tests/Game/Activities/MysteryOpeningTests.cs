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
        var city = player.CityLockState[(City)conditions.CityId] = new();
        AssertState(MysteryOpenState.REMOTE_NOTOPNE);
        OverallActivityManager.Instance.SetActivityLocalOpenState(
            ActivityOpenStateType.Mystery, conditions.Id, (int)ActivityOpenStateEnum.Started);
        AssertState(MysteryOpenState.NOT_UNLOCKCITY);
        city.IsUnlocked = true;
        AssertState(MysteryOpenState.NOT_UNFINISH_LEVEL);
        player.LevelDataDic[(PuzzleName)conditions.LevelId] = new() { IsFinish = true };
        AssertState(MysteryOpenState.OPEN);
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
        GuideMgr.Instance.Init();
        UserDataManager.Instance.SetInt("Mystery_CurrentState_DataKey_2", (int)MysteryOpenState.OPEN);
        foreach (var task in Mystery.Tasks.All)
        {
            var isOpen = task.Type == MysteryLevelHandler.LevelType ? hasLevels : hasStars;
            (task.Row.unlockLevel, task.Row.unlockCity, task.Row.unlockRoleCount) = (0, 0, isOpen ? 0 : 99);
        }

        if (done != "") GuideMgr.Instance.ForceFinishModule(done, true, false);
        Assert.Equal((due != MysteryGuideType.None, due), (Mystery.IsMysteryGuideCanShowAndGetType(out var type), type));
    }
}
