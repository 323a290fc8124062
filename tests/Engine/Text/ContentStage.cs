/*
 * Runs an App on the repository's own content folder, with one canvas to which tests add
 * components of a given size and a Hand that plays the player. Tests create it first and dispose
 * of it last, which closes the App.
 */
using System.Runtime.CompilerServices;

namespace Brenvale.Engine.Tests.Texts;

/// <summary>An application with the game's own fonts and one canvas of 720 x 1280 units.</summary>
public sealed class ContentStage : IDisposable
{
    private readonly Canvas canvas;

    public ContentStage()
    {
        App = new App(new AppOptions { ContentFolder = FindContent(), Width = 720, Height = 1280 });
        App.Log.ThrowsErrors = true;
        canvas = new SceneObject("Canvas").Add<Canvas>();
        Hand = new Hand(App);
    }

    public App App { get; }

    public Hand Hand { get; }

    public T Add<T>(string name, float width, float height, SceneObject? below = null) where T : Component, new()
    {
        var item = new SceneObject(name, below ?? canvas.Owner).Add<T>();
        item.Rect!.Size = new System.Numerics.Vector2(width, height);
        return item;
    }

    public void Dispose() => App.Dispose();

    /// <summary>
    /// The compiler fills in this source file's path, so the folder is found from any working
    /// directory.
    /// </summary>
    private static string FindContent([CallerFilePath] string thisFile = "") =>
        Path.GetFullPath(Path.Combine(Path.GetDirectoryName(thisFile)!, "../../../content"));
}
