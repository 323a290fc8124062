using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Puzzle;

/// <summary>Changes scenes by way of an empty one, so that the old scene's memory is free before the new one comes.</summary>
public sealed class SceneLoadManager : InnerSingleton<SceneLoadManager>
{
    // The old scene has left its screen, the empty one is there for two frames, and the new one opens its screen a frame after it has come.
    // In one more frame the painter finds what it still has to read for that screen.
    private const int FramesOfChange = 5;

    /// <summary>The scene that is loading, or was loaded last.</summary>
    public string SwitchSceneStr = "";

    /// <summary>Raised with the name of a state or scene that the game turns to.</summary>
    public Signal<string> SceneSwitching { get; } = new();
    public Signal SceneLoaded { get; } = new();

    /// <summary>Raised after <see cref="SceneLoaded"/>, with the scene's name.</summary>
    public Signal<string> NamedSceneLoaded { get; } = new();

    /// <summary>Incremented by every load and cancellation, so that a waiting caller can tell that its load is stale.</summary>
    public int NewestLoad { get; private set; }

    public void Init()
    {
    }

    /// <summary>Ends the load that is under way, so that its scene can't replace one that is loaded by other means.</summary>
    public void CancelLoad() => NewestLoad++;

    /// <summary>A routine. A load that a later one supersedes ends without events.</summary>
    public IEnumerator LoadScene(string sceneName, string bgMusic)
    {
        var (load, scenes, music) = (++NewestLoad, App.Current.Get<Scenes>(), SpecificLevelMusic(sceneName, bgMusic));
        SwitchSceneStr = sceneName;
        Resources.UnloadUnused();
        Painter.Current.HideFrames(FramesOfChange);
        LevelSounds.Manager.OrNone()?.PrepareSoundBg(music);
        yield return scenes.Load("Loading");
        if (load != NewestLoad) yield break;
        if (IsNeedReleaseResource()) ReleaseResources();

        // In the background: a full blocking collection would be most of the time that a level takes to open.
        GC.Collect(2, GCCollectionMode.Optimized, blocking: false);
        yield return scenes.Load(sceneName);
        if (load != NewestLoad) yield break;

        if (music != "") LevelSounds.Manager.OrNone()?.PlaySoundBg(music);
        SceneLoaded.Raise();
        NamedSceneLoaded.Raise(sceneName);
    }

    public string SpecificLevelMusic(string sceneName, string bgMusic) => sceneName switch
    {
        "LevelChanganCityGrandSuite" => "bg12",
        "LevelTroyBigMap" => "bg19",
        "LevelDionosaurEmpireBigMap" => "bg20",
        "LevelChristmasFactoryBigMap" => "overallactivity_track",
        _ => bgMusic,
    };

    /// <summary>Short trips away from the home screens, and the ways back, keep pools and cached resources.</summary>
    public bool IsNeedReleaseResource()
    {
        if (SceneKind.State != StateName.SelectLevelState) return !IsShortTrip(SceneKind.State);
        var last = (StateName)(GameApp.State.LastState?.GetName() ?? (int)StateName.None);
        return !IsShortTrip(last) && last is not (StateName.SelectLevelState or StateName.PuzzleLevelState or StateName.PetHomeState);
    }

    private static bool IsShortTrip(StateName state) => state is StateName.OtherPlayerInfoLevelState or StateName.CharactorShowState
        or StateName.ArenaBattleState or StateName.ChangeLevelState or StateName.GetCharactorState;

    private static void ReleaseResources()
    {
        GameManager.Instance?.PoolManager.OrNone()?.ReleasePoolByTag(PoolTag.CLEARE_ON_SWITCH_SCENE);
        ResourcesManager.UnloadResourceByTag(ResourceTag.RELEASE_ON_SWITCH_SCENE);
    }
}
