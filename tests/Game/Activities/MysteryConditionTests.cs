/*
 * Checks what the expeditions tell a player who falls short, in stars or in the version of the
 * game, and how the guide greets. Each case gets its own PanelStage, created before the static
 * manager instances are used and disposed afterwards. The tests put state in directly, as a server
 * record, a stored setting or changed task rows, and compare the outcome with Texts.Get for the
 * expected text id.
 */
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What the expeditions say to players who lack something for them.</summary>
public sealed class MysteryConditionTests : IDisposable
{
    private readonly PanelStage stage = new();

    private static MysteryManager Mystery => MysteryManager.Instance;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("2_0", TextId.MysteryWholeStarsTooFew, 2, 0)]
    [InlineData("0_4", TextId.MysterySparksTooFew, 4, 0)]
    [InlineData("2_4", TextId.MysteryStarsTooFew, 2, 4)]
    public void ACharacterWithTooFewStarsIsToldHowManyItNeeds(string stars, int text, int first, int second) =>
        Assert.Equal(Texts.Get(text, first, second), MysteryWords.StarsMissingFor(new() { dispatchRoleStar = stars }));

    /// <param name="version">The least version of the game.</param>
    [Theory]
    [InlineData(2010, MysteryOpenState.OPEN)]
    [InlineData(2011, MysteryOpenState.CLIENT_VERSION_ISTOOLOW)]
    public void AnOlderGameIsAskedToUpdate(int version, MysteryOpenState state)
    {
        // 2010 still opens and 2011 does not, so the two rows mark the exact limit for the version
        // that the stage runs. The activity itself is Started in both, which leaves the version as
        // the only difference.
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

    /// <param name="text">What the guide says first.</param>
    [Theory]
    [InlineData(true, TextId.MysteryGuideStars)]
    [InlineData(false, TextId.MysteryGuideStart)]
    public void TheGuideGreetsWithTheKindOfTasksThatAreOpen(bool hasStarsOnly, int text)
    {
        GuideMgr.Instance.Init();
        UserDataManager.Instance.SetInt("Mystery_CurrentState_DataKey_2", (int)MysteryOpenState.OPEN);
        foreach (var task in Mystery.Tasks.All)
        {
            // The star tasks are open in both cases. With hasStarsOnly the others ask for 99
            // characters and stay closed, which changes the greeting from MysteryGuideStart to
            // MysteryGuideStars.
            var isOpen = task.Type == MysteryLevelHandler.StarType || !hasStarsOnly;
            (task.Row.unlockLevel, task.Row.unlockCity, task.Row.unlockRoleCount) = (0, 0, isOpen ? 0 : 99);
        }

        stage.Panels.ShowUI(GameState.MysteryGuidePanel);
        // The dialog needs some running time to appear. Were it looked up at once, FindComponent
        // could find none and the test would fail there.
        stage.App.Run(1.5f);
        Assert.Equal(Texts.Get(text), stage.App.World.FindComponent<GuideDialog>()!.Msg.Text);
    }
}
