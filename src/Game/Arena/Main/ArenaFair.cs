using Brenvale.Engine;

namespace Brenvale.Game.Arena;

/// <summary>The fair behind the arena's screens, decorated for the running season.</summary>
public sealed class ArenaFair : Component
{
    private const string Picture = "TextureUI/Arena/ArenaMainPanel/Other/Arena_Bg";

    public List<Image> Pictures = [];

    protected override void OnStart()
    {
        var name = ArenaManager.Instance.IsNextSeasonKitOpen() ? Picture + "_Next_Season" : Picture;
        foreach (var picture in Pictures) picture.Sprite = Resources.Load<Sprite>(name);
    }
}
