using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop;

/// <summary>Tells a player who opens the game twice that the first window is the one that plays.</summary>
internal static class SecondStart
{
    public static int Run(App app, bool hasWindow)
    {
        GameStart.Prepare(app);
        var text = Texts.Get(TextId.AlreadyOpen);
        Console.Error.WriteLine(text);
        if (!hasWindow) return 1;

        using var window = new WindowHost(app, new WindowOptions { FitsMonitor = true, HasSound = false }, () => Show(text));
        window.Run();
        return 1;
    }

    private static void Show(string text)
    {
        Resources.Load<SceneObject>("prefab/UI/UIManager")!.Copy();
        UIManager.Instance.ShowDialogOnLogin(new(text) { OnYes = App.Current.Quit, ClosesOnBack = false });
    }
}
