using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Puzzle;

/// <summary>Loads scenes behind the loading screen.</summary>
[Pending("puzzle play")]
public sealed class SceneLoadManager : InnerSingleton<SceneLoadManager>
{
    /// <summary>Raised with the name of a state or scene that the game turns to.</summary>
    public Action<string>? switchSceneStart;

    /// <summary>Raised with the name of a scene that has loaded.</summary>
    public Action<string>? refreshSceneLoadFinishToName;

    public void Init()
    {
    }

    public void DestroyCallBack()
    {
    }

    public IEnumerator LoadScene(string sceneName, string bgMusic)
    {
        yield return App.Current.Get<Scenes>().Load(sceneName);
        refreshSceneLoadFinishToName?.Invoke(sceneName);
    }
}
