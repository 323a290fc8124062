using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>The loading indicator of network requests.</summary>
public sealed class NetLoadingPanel : DataPanelBase
{
    public SceneObject? bg;
    public SceneObject Notice = null!;

    /// <param name="data">False leaves what lies behind bright.</param>
    public override void Init(object? data)
    {
        if (data is false && bg != null) bg.LocalScale = Vector3.Zero;
    }

    public override void Reset()
    {
    }

    // The loading panel says the same.
    protected override void OnFrame() => Notice.SetActive(!UIManager.Instance.IsContainSomeUi(GameState.Loading));
}
