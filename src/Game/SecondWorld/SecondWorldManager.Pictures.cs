using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.SecondWorld;

/// <summary>The cache of small pictures that have a bundle each. They stay loaded until the game ends.</summary>
public sealed partial class SecondWorldManager
{
    private readonly HashSet<string> loadingSprites = [];

    public readonly Dictionary<string, Sprite> LevelSpDic = [];

    /// <summary>The picture of that name is in <see cref="LevelSpDic"/>.</summary>
    public Signal<string> PictureLoaded { get; } = new();

    /// <summary>Announces a cached picture at once, another when it is loaded. After a failure the next call tries again.</summary>
    public void SetCitySpList(string imageName)
    {
        if (LevelSpDic.ContainsKey(imageName)) PictureLoaded.Raise(imageName);
        else if (loadingSprites.Add(imageName)) BrenAssetBundleManager.GetAsset<Sprite>(imageName, sprite => Cache(imageName, sprite));
    }

    private void Cache(string imageName, Sprite? sprite)
    {
        loadingSprites.Remove(imageName);
        if (sprite == null) return;

        LevelSpDic[imageName] = sprite;
        PictureLoaded.Raise(imageName);
    }
}
