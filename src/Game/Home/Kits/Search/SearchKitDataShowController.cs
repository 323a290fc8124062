using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The rows of the kit search and of the recent kits.</summary>
public sealed class SearchKitDataShowController : Component, IListRows
{
    private const int MostKitsAboveShelf = 2;

    public RecyclingList List = null!;
    public SceneObject EmptyState = null!;

    /// <summary>Decorates the wall below a short list.</summary>
    public SceneObject Shelf = null!;

    /// <summary>The panel that a tap on a row closes.</summary>
    public GameState Panel;

    private List<SearchLevelNodeData> levelDatas = [];

    public int Count => levelDatas.Count;

    public void SetData(List<SearchLevelNodeData> hits)
    {
        levelDatas = hits;
        EmptyState.SetActive(hits.Count == 0);
        Shelf.SetActive(hits.Count <= MostKitsAboveShelf);
        List.Show(this);
        List.Offset = 0;
    }

    public SceneObject TemplateOf(int index) => Resources.Load<SceneObject>("prefab/UI/SearchKit/KitOnShelf")!;

    public void Bind(SceneObject row, int index) => row.Get<SearchKitNodeController>()!.SetData(levelDatas[index], Panel);
}
