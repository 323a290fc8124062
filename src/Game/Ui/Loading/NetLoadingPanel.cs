using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>The loading indicator of network requests.</summary>
public sealed class NetLoadingPanel : DataPanelBase
{
    public SceneObject? Bg;
    public SceneObject Notice = null!;

    /// <param name="data">False leaves what lies behind bright.</param>
    public override void Init(object? data)
    {
        if (data is false && Bg != null) Bg.LocalScale = Vector3.Zero;
    }

    public override void Reset()
    {
    }

    // The loading panel says the same.
    protected override void OnFrame() => Notice.SetActive(!UIManager.Instance.IsShown(GameState.Loading));
}
