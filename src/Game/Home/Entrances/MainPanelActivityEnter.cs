using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The entrances of the city list. They stand on a shelf below it, which takes room only while one of them is shown.</summary>
public sealed class MainPanelActivityEnter : EntranceColumn
{
    public UiRect Cities = null!;
    public SceneObject Shelf = null!;

    // Entrances also show and hide themselves, when a countdown ends or a reply comes.
    protected override void OnLateFrame()
    {
        var isNeeded = HasEntrance();
        if (isNeeded == Shelf.ActiveSelf) return;
        Shelf.SetActive(isNeeded);
        Cities.OffsetMin = Cities.OffsetMin with { Y = isNeeded ? Shelf.Rect!.Height : 0 };
    }

    private bool HasEntrance()
    {
        for (var i = 0; i < Owner.Children.Count; i++)
        {
            if (Owner.Children[i].ActiveSelf) return true;
        }

        return false;
    }
}
