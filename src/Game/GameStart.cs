using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game;

/// <summary>The entry point by which a host, with or without a window, starts the game in an application.</summary>
public static class GameStart
{
    private const string FirstScene = "Start";

    /// <summary>True from the first frame on, unless the first scene is damaged.</summary>
    public static bool IsRunning => GameManager.Instance != null;

    /// <summary>Opens the first scene with the next frame; everything else follows from there.</summary>
    public static void Open(App app)
    {
        Prepare(app);
        app.Get<Scenes>().Load(FirstScene);

        // Read ahead of the first frame, which has to wait for the server.
        Resources.Load<SceneObject>("scenes/" + FirstScene);
        if (app.Options.Debug) DebugConsole.Open(Implementations.Create<IDebugOptions>());
    }

    /// <summary>Opens the files of changes that the server lacks, once its address is known; throws where they can't be written.</summary>
    public static void OpenCloudSave(App app) => app.Get<ServerSdk>();

    /// <summary>Prepares for a single panel or scene without the game, whose start-up would look for a notch.</summary>
    public static void PrepareAlone(App app)
    {
        Prepare(app);
        NotchScreenManager.Instance.GetNotchInfo();
        SafeAreaController.Instance.Inits();
    }

    /// <summary>Gives the engine what the game has for it.</summary>
    public static void Prepare(App app)
    {
        EnumNames.Load();
        // The language depends on the release channel.
        app.Get<DesktopKits>();
        app.Get<Translations>().Source = LanguageManager.Instance;
        app.Get<AssetStore>().Register<UAtlasData>(new AtlasLoader());
    }
}
