namespace Brenvale.Engine;

/// <summary>The rows of a <see cref="RecyclingList"/>.</summary>
public interface IListRows
{
    int Count { get; }

    /// <summary>The template of a row. It hangs from the top of the list, and its height is the row's.</summary>
    SceneObject TemplateOf(int index);

    /// <summary>Identifies a row across changes of the list, so that it keeps its object.</summary>
    long KeyOf(int index) => index;

    /// <summary>Fills a row's object, which may have shown another row before.</summary>
    void Bind(SceneObject row, int index);
}
