using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The hits of a level search as rows of a list.</summary>
internal sealed class SearchLevelRows(List<SearchLevelNodeData> hits) : IListRows
{
    private readonly SceneObject template = Resources.Load<SceneObject>("prefab/UI/SearchLevelPanel/SearchLevelNode")!;

    public int Count => hits.Count;

    public SceneObject TemplateOf(int index) => template;

    public void Bind(SceneObject row, int index) => row.Get<SearchLevelNodeScript>()!.SetData(hits[index]);
}
