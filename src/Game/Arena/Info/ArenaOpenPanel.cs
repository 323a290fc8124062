using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Arena;

/// <summary>Announces the arena, once, and leads to its place on the explore tab.</summary>
public sealed class ArenaOpenPanel : Component
{
    protected override void OnStart() => ArenaManager.Instance.RecordOpenArenaPanelHadOpened();

    private void SureBtnHandle()
    {
        HomeUi.Close(GameState.ArenaOpenPanel, GameState.MyWorld, GameState.MainUI);
        HomeUi.Open<ExplorePanel>(GameState.ExplorePanel).OrNone()?.HandleFromGuide(GuideIdType.ArenaEntrance);
    }
}
