/*
 * Marks one head of the config table as new and follows its red dot through HeadLooks until the
 * head is tapped.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Profile;

/// <summary>Heads that come with a new version of the game.</summary>
public sealed class NewLookTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ANewHeadHasADotUntilItIsTapped()
    {
        // The flag has to be set before Init, so that the manager takes it in. The row at index 3
        // is also the head with id 3.
        LocalModelManager.Instance.PlayerHead_PlayerIcon.GetAllBeans()[3].IsNew = 1;
        PlayerHeadManager.Instance.Init();
        LookKeys.HeadsSeen.Value = 1;
        var heads = new HeadLooks();
        Assert.Equal([3], Dots());
        heads.MarkSeen(heads.List().First());
        // Tapping another head must not clear the dot.
        Assert.Equal([3], Dots());
        heads.MarkSeen(heads.List().ElementAt(3));
        Assert.Empty(Dots());
        Assert.True(PlayerHeadManager.Instance.IsCurVerHeadNumMax());

        // Evaluated anew at each call, so every check sees the current state.
        IEnumerable<int> Dots() => heads.List().Where(heads.HasRedDot).Select(look => look.Id);
    }
}
