using System.Numerics;

namespace Brenvale.Engine.Tests.Ui;

/// <summary>An application with one empty canvas of 720 x 1280 units, and short ways to fill it.</summary>
public sealed class Stage : IDisposable
{
    public Stage(int width = 720, int height = 1280)
    {
        App = new App(new AppOptions { Width = width, Height = height });
        App.Log.ThrowsErrors = true;
        Canvas = new SceneObject("Canvas").Add<Canvas>();
        Hand = new Hand(App);
    }

    public Hand Hand { get; }

    public App App { get; }

    public Canvas Canvas { get; }

    public ScreenOrder Order => App.Get<ScreenOrder>();

    /// <summary>The names of all that is seen, from back to front.</summary>
    public string Seen
    {
        get
        {
            Order.Refresh();
            return string.Join(' ', Order.Items.ToArray().Select(item => item.Source.Name));
        }
    }

    /// <summary>An object with a component and a rectangle around a point, measured from the parent's middle.</summary>
    public T Add<T>(string name, float x = 0, float y = 0, float width = 100, float height = 100, SceneObject? below = null)
        where T : Component, new()
    {
        var item = new SceneObject(name, below ?? Canvas.Owner);
        var rect = item.Add<UiRect>();
        rect.Size = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(x, y);
        return item.Add<T>();
    }

    public void Dispose() => App.Dispose();
}
