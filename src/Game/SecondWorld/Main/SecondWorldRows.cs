using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>The rows of the second world: each city's header, its levels in pairs, and the way to cities to come.</summary>
internal sealed class SecondWorldRows(Action<City> onCityClick) : IListRows
{
    private const string Folder = "prefab/UI/SecondWorld/Main/";

    private readonly SceneObject header = Resources.Load<SceneObject>($"{Folder}SecondWorldCityItemProxy")!;
    private readonly SceneObject levels = Resources.Load<SceneObject>($"{Folder}SecondWorldLevelItemProxy")!;
    private readonly SceneObject mirroredLevels = Resources.Load<SceneObject>($"{Folder}SecondWorldLevelItemProxy2")!;
    private readonly SceneObject end = Resources.Load<SceneObject>($"{Folder}SecondWorldComingSoonItem")!;
    private readonly List<CityAndLevelsId> rows = SecondWorldManager.Instance.GetCityAndLevelList2();

    public int Count => rows.Count + 1;

    /// <summary>The header of the last city that is open; the first row when there is none.</summary>
    public int LastOpenCity => Math.Max(0, rows.FindLastIndex(row =>
        row.LevelCityId > 0 && SecondWorldManager.Instance.GetCityLockStatue(row.LevelCityId) == CityLockStatue.UnLock));

    /// <summary>The row of a city's header, or -1.</summary>
    public int IndexOfCity(int city) => rows.FindIndex(row => row.LevelCityId == city);

    /// <summary>The row with a level's card, or -1.</summary>
    public int IndexOfLevel(int level) => rows.FindIndex(row => row.LevelId1 == level || row.LevelId2 == level);

    public SceneObject TemplateOf(int index)
    {
        if (index == rows.Count) return end;
        if (rows[index].LevelCityId > 0) return header;
        return rows[index].PosType1 ? levels : mirroredLevels;
    }

    public long KeyOf(int index)
    {
        if (index == rows.Count) return 0;
        return rows[index].LevelCityId > 0 ? -rows[index].LevelCityId : rows[index].LevelId1;
    }

    public void Bind(SceneObject row, int index)
    {
        if (index == rows.Count) return;
        row.Get<SecondWorldCityItemProxy>().OrNone()?.Show(rows[index].LevelCityId, onCityClick);
        row.Get<SecondWorldLevelItemProxy>().OrNone()?.SetItemData(rows[index]);
    }
}
