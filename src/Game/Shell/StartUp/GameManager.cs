using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Shell;

/// <summary>
/// The root component of the game. It comes with the first scene, starts everything in two stages, hands every frame to
/// <see cref="GameApp"/> and decides where the player lands.
/// </summary>
public sealed partial class GameManager : Component
{
    private const string LevelTimeSwitchSign = "LevelTimeSwitchSign";
    private static readonly AppLocal<GameManager?> instance = new();

    public GameApp GameApp = null!;

    /// <summary>The canvas of the ordinary screens.</summary>
    public Canvas? Canvas;

    public SoundManager? SoundManager;

    /// <summary>The pools of scene objects, from the second stage on.</summary>
    [NotStored]
    public PoolManager? Pools;

    /// <summary>The install source, if attribution has reported one.</summary>
    [NotStored]
    public string AfSource = "";

    /// <summary>Raised by features to make the main screens refresh their red dots.</summary>
    public Signal UpdateMainRedDot { get; } = new();

    /// <summary>The one that came first; null before the first scene and when it is gone.</summary>
    public static GameManager? Instance => instance.Value.OrNone();

    public PoolManager? PoolManager => Pools;

    /// <summary>Whether levels show their time.</summary>
    public bool LevelTimeSwitch { get; private set; } = true;

    /// <summary>The player has landed once.</summary>
    public bool Inited { get; private set; }

    public void SetLevelTimeSwitch(bool newValue)
    {
        LevelTimeSwitch = newValue;
        UserDataManager.Instance.SetBoolean(LevelTimeSwitchSign, newValue, KeyStore.Device);
    }

    public PlatFormType GetPlatFormType()
    {
        var channel = CNChannelTools.Instance;
        if (!channel.IsHardCodeChannel()) return PlatFormType.Android_CN;
        return channel.IsHuaWeiOverSeas() ? PlatFormType.Android_EN_HuaWei : PlatFormType.Android_CN_HardCore;
    }

    /// <summary>The player's A/B test group.</summary>
    public int GetAbTest() => PellixNativeUtil.Instance.getABTestType();

    /// <summary>Loads a scene behind the loading screen. A level without music of its own gets one.</summary>
    public void SwitchScene(string sceneName, string? bgMusicName)
    {
        SceneLoadManager.Instance.SceneSwitching.Raise(sceneName);
        var music = string.IsNullOrEmpty(bgMusicName) && GameApp.State.CurrentState is PuzzleLevelState
            ? MusicOfLevel(sceneName)
            : bgMusicName;
        StartRoutine(SceneLoadManager.Instance.LoadScene(sceneName, music ?? ""));
    }

    protected override void OnCreated()
    {
        if (instance.Value != null)
        {
            Owner.Destroy();
            return;
        }

        instance.Value = this;
        Owner.IsKept = true;
        PoolManager.ParkingRoot = Owner;
    }

    protected override void OnStart()
    {
        if (instance.Value == this) RunFirstStage();
    }

    protected override void OnFrame() => GameApp.OnUpdate();

    protected override void OnPause(bool isPaused) => PayMgr.Instance.OnApplicationPause(isPaused);

    protected override void OnQuit() => PuzzleManager.Instance.Loading.StopListening();

    protected override void OnDestroyed()
    {
        PlayerDataManager.Instance.DataLoaded.Remove(OnPlayerDataLoadFinish);
        AchievementDataManager.Instance.CityCompleted.Remove(OnCityAchieveComplete);
    }

    /// <summary>
    /// Numbers and dates have one form in every save, whatever the system's locale is and whichever thread starts the game.
    /// </summary>
    private static void SetDefaultCulture() =>
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo("en-US");

    private static string MusicOfLevel(string sceneName) => sceneName switch
    {
        "LevelChristmasNew" => "overallactivity_track",
        "LevelWindmill" => "bg5",
        _ => PuzzleSoundSetting.MusicOf(PuzzleManager.Instance.CurrentLevel)
            ?? PlayerDataManager.Instance.GetMusicPathById(PuzzleManager.Instance.Track),
    };
}
