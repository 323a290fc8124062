/*
 * Rebuilds its rows from a prefab on each Show and hides its own object when there are none;
 * IsEmpty lets the caller react to that.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>A column with one row for each way.</summary>
public sealed class HowToGetList : Component
{
    public SceneObject HowToGetItemPrefab = null!;

    private readonly List<SceneObject> rows = [];

    public bool IsEmpty => rows.Count == 0;

    public void Show(IEnumerable<CharacterWay> ways, CharacterData data, WayOrigin origin)
    {
        // The list holds only copies, so the prefab survives the clearing.
        rows.ForEach(row => row.DestroyNow());
        rows.Clear();
        foreach (var way in ways)
        {
            var row = HowToGetItemPrefab.Copy(Owner);
            row.SetActive(true);
            var item = row.Get<CharacterHowToGetItem>()!;
            item.Init(way, data, origin);
            // The count before the row is added is its zero-based index. Init must come first, as
            // the shade depends on the origin.
            item.SetBgColor(rows.Count);
            rows.Add(row);
        }

        Owner.SetActive(!IsEmpty);
    }
}
